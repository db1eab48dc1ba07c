/*
 * Checks which touches and keys a press area reports, above all when it opens, closes or is
 * covered while a finger is already down. A single engine is put in the scene and initialized, and
 * its status changes are collected in a list. Each test opens the area, plays input through the
 * simulated hands, steps the world so that the input is noticed, and compares the list.
 */
namespace Quandrel.Tests.Shared.PressInput;

using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.PressInput;
using Quandrel.Tests.Application.Platform;
using R3;
using Xunit;

public sealed class PressInputTests : IDisposable
{
    private readonly PlayerServices services = new();
    private readonly List<PressStatus> heard = [];
    private readonly PressInputEngine engine = new();

    public PressInputTests()
    {
        Content.RegisterAll(typeof(PressInputContent).Assembly);
        Scenes.Active.Add(new SceneObject("Press") { engine });
        engine.Initialize(services.Get<IUIController>(), default);
        // The status hands over its present value on subscribing. Skipping that one leaves nothing
        // but real changes in the list.
        engine.PressStatus.Skip(1).Subscribe(heard.Add);
    }

    public void Dispose() => services.Dispose();

    [Fact]
    public void Each_press_counts_also_when_the_area_was_closed_under_the_finger()
    {
        var open = engine.OpenPress(false, default);
        services.World.Step(5);
        services.TapAt(new(300, 900));
        Assert.Equal([PressStatus.Down, PressStatus.Up], heard);

        // The finger goes down while the area is open and comes up after it has closed, so the
        // area does not see the press end in the usual way.
        Input.Hands.Press(new(300, 900));
        services.World.Step();
        engine.SetPressEnabled(false);
        services.World.Step(3);
        // Closing the area also completes the task of whoever was waiting for it to open and be
        // pressed.
        Assert.True(open.IsCompletedSuccessfully);
        Input.Hands.Release();
        services.World.Step(3);

        // What was heard while the area closed is not judged here. The list starts afresh to show
        // that the next press is again one Down and one Up, with no leftover from the lost
        // release.
        heard.Clear();
        engine.OpenPress(false, default).Forget();
        services.World.Step(5);
        services.TapAt(new(300, 900));
        Assert.Equal([PressStatus.Down, PressStatus.Up], heard);
    }

    [Theory]
    [InlineData(Key.Space)]
    [InlineData(Key.Enter)]
    [InlineData(Key.Down)]
    public void A_key_presses_like_a_finger_and_no_further(Key key)
    {
        // A graphic that cannot be seen fills the screen in front of the area. A key held
        // meanwhile must not reach through it, just as a finger would not.
        var cover = new SceneObject("Cover", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Screen }, new SceneObject("All", RectTransform.Fill()) { new InvisibleGraphic() },
        };
        Scenes.Active.Add(cover);
        engine.OpenPress(false, default).Forget();
        services.World.Step(5);
        Input.Hands.Hold(key);
        services.World.Step(3);
        Assert.Empty(heard);
        // The key has been down all the while. Once the cover is gone it counts as Down without
        // being pressed again.
        cover.Destroy();
        services.World.Step(3);
        Assert.Equal([PressStatus.Down], heard);
        Input.Hands.Lift(key);
        services.World.Step(2);
        Assert.Equal([PressStatus.Down, PressStatus.Up], heard);
    }

    [Theory]
    [InlineData(900, true)]
    [InlineData(100, false)]        // slid here from something else
    public void A_finger_that_waits_for_the_area_counts_from_the_start(float y, bool isTaken)
    {
        // The cover takes the finger where it first lands, at y = 900. In one case the finger
        // stays and the cover goes away, so the press counts; in the other it slides to y = 100
        // and the cover stays, so nothing is reported even on release.
        var cover = new SceneObject("Cover", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Hud },
            new SceneObject("Top", RectTransform.Fill(0, 400, 0, 0)) { new InvisibleGraphic() },
        };
        Scenes.Active.Add(cover);
        engine.OpenPress(false, default).Forget();
        services.World.Step(5);
        Input.Hands.Press(new(300, 900));
        services.World.Step(5);
        Input.Hands.Move(new(300, y));
        services.World.Step(5);
        // Until here both cases are silent: neither waiting on the cover nor sliding off it is a
        // press.
        Assert.Empty(heard);
        if (isTaken) cover.Destroy();
        services.World.Step(5);
        Input.Hands.Release();
        services.World.Step(2);
        Assert.Equal(isTaken ? [PressStatus.Down, PressStatus.Up] : [], heard);
    }
}
