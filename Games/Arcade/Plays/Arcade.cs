/*
 * Plays through the arcade as a player would: first by keyboard, then game by game from the list,
 * and at last back to the choice of games. Each round must end at the tree, since the next pick
 * starts there. The checks on the way look for state that a game might leave behind.
 */
namespace Quandrel.Playtest;

using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Climbs to every game of the arcade, looks at it, begins it anew where the arcade offers that, and comes back to the tree.</summary>
public sealed class Arcade : Playthrough
{
    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("Arcade");
        await TakeByKeys(player);
        foreach (var game in ArcadeGame.All)
        {
            await player.PickFromList(game.Name);
            await player.Until(() => ArcadeVisit.Current.Scene == game.Scene, $"\"{game.Name}\" to open");
            await player.Rest(5);
            // A game with its own end is not begun anew here.
            if (!game.HasOwnEnd)
            {
                await player.Press("Again");
                await player.Rest(1);
                // Beginning anew must lead to the same scene, not to the tree or another game.
                Player.Expect<string?>(game.Scene, ArcadeVisit.Current.Scene, "Begun again");
            }

            await player.Press("Back");
            await ArcadeDoor.ReachTree(player);
            // A game that slowed or stopped the clock must have put it back to 1.
            Player.Expect(1, World.Current.Clock.Scale, $"The speed of time after \"{game.Name}\"");
        }

        await player.Press("Back");
        await player.See("Choose a game");
        Player.Expect(default, CurvedWorld.Current, "The horizon after all of them");
    }

    /// <summary>With the keyboard alone: the first one, and back.</summary>
    private static async Task TakeByKeys(Player player)
    {
        await player.See(ArcadeGame.All[0].Name);
        await player.Rest(1.5);
        // Right comes first to choose a game, then Enter opens it.
        await player.Hold(Key.Right, 0);
        await player.Hold(Key.Enter, 0);
        await player.Until(static () => ArcadeVisit.Current.Scene == ArcadeGame.All[0].Scene, "the first game to open");
        await player.Rest(1.5);
        await player.Hold(Key.Escape, 0);
        await ArcadeDoor.ReachTree(player);
    }
}
