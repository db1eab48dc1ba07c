/*
 * Checks when the name of a counter is shown and when it goes again. Each test builds a small
 * canvas, steps the world and compares all that Sight.Describe reads from the picture, so an
 * expected text also proves that no other one is visible.
 */
namespace Quandrel.Tests.Shared.Hints;

using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Xunit;

public sealed class FirstSightTests : IDisposable
{
    private readonly World world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void Counters_that_are_new_together_are_named_one_after_another()
    {
        GameView.Resize(540, 960);
        Scenes.Active.Add(new SceneObject("Screen", Canvas.NewRect())
        {
            new Canvas(), Counter("For your home"), Counter("For chests"),
        });
        // Read after 60, 150 and 240 frames: first name, second name, none. Both showing at once
        // would fail the first check.
        world.Step(60);
        Assert.Equal("\"For your home\"", Sight.Describe());
        world.Step(90);
        Assert.Equal("\"For chests\"", Sight.Describe());
        world.Step(90);
        Assert.Equal("no text", Sight.Describe());
    }

    [Fact]
    public void Who_missed_what_a_counter_is_for_taps_on_it()
    {
        GameView.Resize(540, 960);
        SceneObject counter = new("Coins", RectTransform.At(Anchor.Centre, 0, 0, 280, 92));
        FirstSight.Name(counter, "For your home");
        Scenes.Active.Add(new SceneObject("Screen", Canvas.NewRect()) { new Canvas(), counter });
        world.Step(200);
        Assert.Equal("no text", Sight.Describe());
        // The counter was made without a button, so this one came by way of Name.
        counter.Require<Button>().Click();
        world.Step(60);
        Assert.Equal("\"For your home\"", Sight.Describe());
    }

    [Fact]
    public void An_offer_is_named_when_it_comes_up()
    {
        GameView.Resize(540, 960);
        var offer = Counter("Money for gems");
        // A scale of zero keeps the offer out of sight while its object is already in the scene.
        offer.Transform.LocalScale = default;
        Scenes.Active.Add(new SceneObject("Screen", Canvas.NewRect()) { new Canvas(), offer });
        // Longer than the 200 frames after which a name is gone in the test above, so time spent
        // hidden must not use it up.
        world.Step(300);
        offer.Transform.LocalScale = System.Numerics.Vector3.One;
        world.Step(60);
        Assert.Equal("\"Money for gems\"", Sight.Describe());
    }

    private static SceneObject Counter(string use) => new(use, RectTransform.At(Anchor.Centre, 0, 0, 280, 92)) { FirstSight.Below(use) };
}
