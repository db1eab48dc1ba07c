/*
 * Checks the movements of single UI elements frame by frame, at 60 frames a second. The fields
 * hold one group and one rectangle, which Place puts on an element together with the components
 * under test. Each test then steps World and reads alpha, position or scale from those two.
 * Components that take them as fields get them before Place is called.
 */
namespace Quandrel.Tests.Application.UI;

using System.Numerics;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Xunit;

public sealed class ScreenTweenTests : IDisposable
{
    private readonly World world = new();
    private readonly CanvasGroup group = new();
    private readonly RectTransform rect = RectTransform.At(Anchor.Centre, 0, 0, 200, 100);

    public void Dispose() => world.Dispose();

    /// <summary>One element in the middle of a canvas.</summary>
    private void Place(params ReadOnlySpan<Component> parts)
    {
        var element = new SceneObject("Element", rect) { group };
        foreach (var part in parts) element.Add(part);
        Scenes.Active.Add(new SceneObject("Screen", Canvas.NewRect()) { new Canvas(), element });
        world.Step();
    }

    [Fact]
    public void Content_hidden_while_it_rises_sinks_from_its_place()
    {
        var content = new TweenedUIContent { _canvasGroup = group, _rectTransform = rect };
        Place(content);
        Assert.Equal((0, -500), (group.Alpha, rect.Position.Y));
        var shown = content.Show(default);
        world.Step(5);
        Assert.InRange(group.Alpha, 0.1f, 0.9f);
        // Hiding first jumps to the end of the rise, with alpha 1 and height 0, and completes its
        // task. Otherwise the way down would start from somewhere in between.
        var hidden = content.Hide(default);
        Assert.Equal((1, 0, true), (group.Alpha, rect.AnchoredPosition.Y, shown.IsCompletedSuccessfully));
        world.Step(18);
        Assert.Equal((0, -1500, true), (group.Alpha, rect.AnchoredPosition.Y, hidden.IsCompletedSuccessfully));
    }

    /// <summary>
    /// The usual wait is 24 frames or 0.4 s, and the custom one of 0.1 s is 6 frames. The task has
    /// to complete on exactly that frame.
    /// </summary>
    [Theory]
    [InlineData(false, 24)]
    [InlineData(true, 6)]
    public void A_screen_waits_for_its_content_or_for_a_time_of_its_own(bool own, int frames)
    {
        var content = new TweenedUIContent
        {
            _canvasGroup = group, _rectTransform = rect, _useCustomDurationForShow = own, _customDurationForShow = 0.1f
        };
        Place(content);
        var shown = content.Show(default);
        world.Step(frames - 1);
        Assert.False(shown.IsCompleted);
        world.Step();
        Assert.True(shown.IsCompletedSuccessfully);
        // Leaves time for a movement that outlasts the shorter wait, so both cases end in place.
        world.Step(24);
        Assert.Equal((1, 0), (group.Alpha, rect.AnchoredPosition.Y));
    }

    [Theory]
    [InlineData(true, 0.97f)]
    [InlineData(false, 1)]
    public void Only_a_button_that_works_gives_way(bool works, float pressed)
    {
        Place(new Button { Interactable = works }, new ButtonAnimation());
        Input.Hands.Press(rect.ScreenRect.Centre);
        world.Step(10);
        Assert.Equal(pressed, rect.LocalScale.X, 4);
        Input.Hands.Release();
        world.Step(20);
        Assert.Equal(1, rect.LocalScale.X, 4);
    }

    [Fact]
    public void A_fade_completed_before_its_start_begins_at_its_end()
    {
        var fade = new FadeInCanvasGroupUITween { _delay = 1, _startScale = 0.2f, _scaleInDuration = 1 };
        // Completed before the element is in a scene. Starting later must not bring back the delay
        // or the scale of 0.2.
        fade.CompleteTween();
        Place(fade);
        Assert.Equal((1, Vector3.One), (group.Alpha, rect.LocalScale));
    }

    /// <summary>
    /// The content is 1000 high in a view of 100, so 900 units are the full way. At 3000 a second
    /// one frame covers 50 units, about 0.056: 0.99 passes 1 and comes out near 0.05. The next
    /// frame goes on from there, with the speed only slightly lower.
    /// </summary>
    [Fact]
    public void An_endless_list_comes_round_with_its_momentum()
    {
        var view = new ScrollView();
        Place(view, new InfiniteScrollRect());
        rect.Object.Add(new SceneObject("Content", RectTransform.At(Anchor.Centre, 0, 0, 200, 1000)));
        view.VerticalPosition = 0.99f;
        view.Velocity = new(0, -3000);
        world.Step();
        Assert.InRange(view.VerticalPosition, 0, 0.1f);
        world.Step();
        Assert.InRange(view.VerticalPosition, 0.02f, 0.2f);
        Assert.InRange(view.Velocity.Y, -3000, -2500);
    }
}
