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
    public void A_key_that_comes_late_is_named_when_it_is_there()
    {
        GameView.Resize(540, 960);
        bool isRiding = true;
        var keys = HandsFull.Over(new SceneObject("Fist", RectTransform.At(Anchor.Centre, 0, 0, 144, 144))
        {
            FirstSight.Of("Chop harder", RectTransform.At(Anchor.Centre, 0, 100, 320, 60)),
        });
        keys.Require<HandsFull>().IsAtWork = () => isRiding;
        Scenes.Active.Add(new SceneObject("Screen", Canvas.NewRect()) { new Canvas(), keys });
        world.Step(300);
        Assert.Equal("no text", Sight.Describe());
        isRiding = false;
        world.Step(60);
        Assert.Equal("\"Chop harder\"", Sight.Describe());
        world.Step(180);
        Assert.Equal("no text", Sight.Describe());
    }

    [Fact]
    public void Counters_that_are_new_together_are_named_one_after_another()
    {
        GameView.Resize(540, 960);
        Scenes.Active.Add(new SceneObject("Screen", Canvas.NewRect())
        {
            new Canvas(), Counter("For your home"), Counter("For chests"),
        });
        world.Step(60);
        Assert.Equal("\"For your home\"", Sight.Describe());
        world.Step(90);
        Assert.Equal("\"For chests\"", Sight.Describe());
        world.Step(90);
        Assert.Equal("no text", Sight.Describe());
    }

    private static SceneObject Counter(string use) => new(use, RectTransform.At(Anchor.Centre, 0, 0, 280, 92)) { FirstSight.Below(use) };
}
