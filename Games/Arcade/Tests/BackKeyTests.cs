/*
 * Plays one visit in two parts: first Back is pressed twice in quick succession from inside a
 * game, then once more from the tree.
 */
namespace Quandrel.Tests.Games.Arcade;

using Quandrel.Playtest;
using Quandrel.Shared.Legacy;
using Xunit;

public sealed class BackKeyTests
{
    [Fact]
    public void Pressing_twice_leads_out_of_a_game_but_not_out_of_the_tree()
    {
        using var visit = new Visit("""{"SessionCount":3}""");
        visit.Play(static async player =>
        {
            await player.PickGame("Arcade");
            await player.PickFromList("Jumper");
            await player.Rest(2);
            await player.Press("Back");
            await player.Until(static () => ArcadeVisit.Current.Game.CurrentValue is null, "the tree");
            // Falls within the .8 seconds after the game has gone, so ArcadeGameUIRoot.Leave
            // ignores it.
            await player.Press("Back");
            await player.Rest(2);
        });
        Assert.False(ArcadeVisit.Current.IsLeaving);
        visit.Play(static async player =>
        {
            // The two seconds of rest before have outlasted that span, so this press counts.
            await player.Press("Back");
            await player.See("Choose a game");
        });
    }
}
