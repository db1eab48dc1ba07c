/*
 * Steps a World frame by frame until a figure inside a GreetsUs skin is waving, then adds a slider
 * and expects the same figure to be dancing 30 frames later.
 */
namespace Quandrel.Tests.Shared.PlayerCharacter;

using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Xunit;

public sealed class GreetingTests : IDisposable
{
    private const int Gestures = 3;

    private readonly World world = new();

    public void Dispose() => world.Dispose();

    /// <summary>Whoever came to the flume in the middle of a greeting waved until he jumped, and the others danced.</summary>
    [Fact]
    public void Who_was_waving_dances_at_the_top_of_a_chute()
    {
        var figure = Figure.Create(Outfit.Player).Animated();
        var moves = figure.Require<Animator>();
        var skin = new SceneObject("Skin") { new GreetsUs(), figure };
        Scenes.Active.Add(skin);
        // The limit of 120 frames makes a greeting that never begins fail at the assertion below
        // instead of looping forever.
        for (int i = 0; i < 120 && moves.StateOf(Gestures) != GreetsUs.Switch; i++) world.Step(1);
        Assert.Equal(GreetsUs.Switch, moves.StateOf(Gestures));

        Scenes.Active.Add(new SceneObject("Slider") { new Eager { Moves = () => moves } });
        world.Step(30);
        Assert.Equal(GreetsUs.Dances, moves.StateOf(Gestures));
    }
}
