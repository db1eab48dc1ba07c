/*
 * Puts one button through the things that can keep it from being pressed and checks the reason
 * Sight gives for each. The lid and the block are taken away before the next hindrance comes, so
 * that each reason is seen by itself.
 */
namespace Quandrel.Tests.Playtest;

using Quandrel.Application.Content;
using Quandrel.Application.UIBlocker;
using Quandrel.Art;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Xunit;

public sealed class SightTests
{
    /// <summary>A script that waits in vain has to say why, or its reader searches for an hour.</summary>
    [Fact]
    public void What_keeps_a_button_from_being_pressed_is_told()
    {
        using var world = new World();
        Content.RegisterAll(typeof(ScreenFrameContent).Assembly);
        var key = Widgets.Key(RectTransform.At(Anchor.Centre, 0, 0, 400, 160), "Play", Theme.Go).Tappable();
        var lid = new SceneObject("Lid", RectTransform.Fill(), active: false) { new InvisibleGraphic() };
        // The lid comes after the key and fills the screen, so once active it covers the key
        // although it draws nothing.
        Scenes.Active.Add(new SceneObject("Screen", Canvas.NewRect()) { new Canvas(), key, lid });
        world.Step();
        Assert.Equal("is nowhere", Sight.WhatHinders("Pause"));
        Assert.NotNull(Sight.FindButton("Play"));

        lid.SetActive(true);
        world.Step();
        Assert.Null(Sight.FindButton("Play"));
        Assert.EndsWith("covered by \"Screen/Lid\"", Sight.WhatHinders("Play"));
        lid.SetActive(false);

        using var blocker = new UIBlockerController();
        blocker.Initialize();
        using (blocker.AddUIBlock(UIBlockType.Blocked))
        {
            world.Step();
            Assert.EndsWith("blocked by SightTests", Sight.WhatHinders("Play"));
        }

        key.Require<Button>().Interactable = false;
        Assert.EndsWith("switched off", Sight.WhatHinders("Play"));
        // The button is still switched off here, so this also shows that being hidden is named
        // first.
        key.SetActive(false);
        Assert.EndsWith("hidden", Sight.WhatHinders("Play"));
    }
}
