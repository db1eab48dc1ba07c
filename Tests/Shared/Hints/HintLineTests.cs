namespace Quandrel.Tests.Shared.Hints;

using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Xunit;

public sealed class HintLineTests : IDisposable
{
    private readonly World world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void Hints_that_are_due_together_come_one_after_another_and_none_comes_back()
    {
        GameView.Resize(540, 960);
        bool hasMoved = false, hasEaten = false;
        Scenes.Active.Add(HintLine.Until(() => hasMoved, "Drag to move", taps: true));
        Scenes.Active.Add(HintLine.Until(() => hasEaten, "Eat what shines!"));
        Assert.Equal("\"Drag to move\"", Read());
        hasMoved = true;
        Assert.Equal("\"Eat what shines!\"", Read());
        (hasMoved, hasEaten) = (false, true);
        Assert.Equal("no text", Read());
    }

    [Theory, InlineData(540, 960), InlineData(720, 960)]
    public void On_a_screen_of_any_shape_it_is_in_the_picture(int width, int height)
    {
        GameView.Resize(width, height);
        Scenes.Active.Add(new SceneObject("Screen", Canvas.NewRect()) { new Canvas(), HintLine.While(static () => "Drag to move") });
        Assert.Equal("\"Drag to move\"", Read());
    }

    private string Read()
    {
        world.Step(60);
        return Sight.Describe();
    }
}
