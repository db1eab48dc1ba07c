/*
 * Checks that hint lines take turns with each other and with whatever else stands at the foot of
 * the screen. The tests steer the hints through captured variables, and Read gives each change 60
 * frames before it takes down the visible text. As the whole text is compared, two lines at once
 * would fail as well.
 */
namespace Quandrel.Tests.Shared.Hints;

using Quandrel.Application.Content;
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
        // Both conditions are open at the start, so the hint that was added first has to win.
        Scenes.Active.Add(HintLine.Until(() => hasMoved, "Drag to move", taps: true));
        Scenes.Active.Add(HintLine.Until(() => hasEaten, "Eat what shines!"));
        Assert.Equal("\"Drag to move\"", Read());
        hasMoved = true;
        Assert.Equal("\"Eat what shines!\"", Read());
        (hasMoved, hasEaten) = (false, true);
        // hasMoved is false again, yet its hint stays away: Until is done for good once its
        // condition has been met.
        Assert.Equal("no text", Read());
    }

    [Theory, InlineData(540, 960), InlineData(720, 960)]
    public void On_a_screen_of_any_shape_it_is_in_the_picture(int width, int height)
    {
        GameView.Resize(width, height);
        // Here the hint sits inside a canvas of the scene; elsewhere it is added to the scene by
        // itself.
        Scenes.Active.Add(new SceneObject("Screen", Canvas.NewRect()) { new Canvas(), HintLine.While(static () => "Drag to move") });
        Assert.Equal("\"Drag to move\"", Read());
    }

    /// <summary>What a present had brought was told below the sign that one can carry no more.</summary>
    [Fact]
    public void A_sign_at_the_foot_makes_room_for_it()
    {
        GameView.Resize(540, 960);
        // While asks for its text again and again, and an empty one means there is nothing to say.
        string hint = "";
        Scenes.Active.Add(HintLine.While(() => hint));
        Scenes.Active.Add(new SceneObject("Screen", Canvas.NewRect())
        {
            new Canvas(), BesideHints.Around(new("Sign", RectTransform.At(Anchor.Bottom, 0, 86, 550, 100)) { new Label("Full!", TextStyle.Plain(50, Rgba.White)) }),
        });
        Assert.Equal("\"Full!\"", Read());
        hint = "Now you chop harder!";
        Assert.Equal("\"Now you chop harder!\"", Read());
        hint = "";
        // The sign was only hidden: it returns by itself when the hint falls silent.
        Assert.Equal("\"Full!\"", Read());
    }

    /// <summary>The bar came up over what was just being said.</summary>
    [Fact]
    public void It_waits_until_the_chest_bar_at_the_foot_is_gone()
    {
        GameView.Resize(540, 960);
        // Registers the content before the bar is instantiated by its path below.
        new ChestProgressContent().Register();
        Scenes.Active.Add(HintLine.While(static () => "Through the gate!"));
        // The bar lives only for this statement; disposing it at the end is what lets the hint
        // through in the next Read.
        using (Assets.Instantiate("Application/ChestProgressUI")) Assert.Equal("no text", Read());
        Assert.Equal("\"Through the gate!\"", Read());
    }

    private string Read()
    {
        world.Step(60);
        return Sight.Describe();
    }
}
