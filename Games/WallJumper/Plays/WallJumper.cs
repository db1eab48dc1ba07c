/*
 * Drives the running application through a Player, which presses and awaits the texts on the
 * screen, while Leaper picks the moments to tap. Remember and ReadBelongings are read while one
 * chooses a game, and again there at the end. Both readings belong to that same screen, since the
 * names of the loaded scenes are compared too.
 */
namespace Quandrel.Playtest;

using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>
/// Out of the arcade and up an alley: eighteen walls, a sting, the same once more from the beach, and back. The application is as it was.
/// </summary>
public sealed class WallJumper : Playthrough
{
    private const string Game = "Wall Jumper";

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.See("Choose a game");
        var before = Remember();
        string save = ReadBelongings();
        await player.PickGame("Arcade");
        await player.Rest(1);
        await player.Picture("walljumper-1-tree");
        await player.Press(Game);
        await player.See("Tap to leap!");
        await player.Rest(1);
        await player.Picture("walljumper-2-beach");
        // Nine leaps, one that is pictured in the air, and eight more make eighteen. The one in
        // between needs no wait of its own, as Climb begins by waiting until he clings.
        await Leaper.Climb(player, 9);
        await Leaper.Leap(player);
        await player.Rest(.1);
        await player.Picture("walljumper-3-leap");
        await Leaper.Climb(player, 8);
        float height = Leaper.Jumper.Transform.Position.Y;
        Player.Expect(true, height > 15, $"So many walls lead high up, not to {height:0.0}");
        // Returns only once he is hit. Fall rests .6 seconds after each tap, so the picture shows
        // him a moment after the sting.
        await Leaper.Fall(player);
        await player.Picture("walljumper-4-stung");
        await player.See("Begin Again");
        await player.Rest(.6);
        await player.Picture("walljumper-5-over");
        await player.Press("Begin Again");
        await player.See("Tap to leap!");
        await player.Rest(.5);
        // He had been above 15 before, so a height below 2 shows that the climb itself was reset,
        // not just the text on the screen.
        Player.Expect(true, Leaper.Jumper.Transform.Position.Y < 2, "Begins again at the beach");
        Player.Expect(true, Leaper.Jumper.IsAlive, "and alive");
        // This time the game is left while he is alive and on his way, and then entered anew: one
        // more leap shows that it still plays after that.
        await Leaper.Climb(player, 6);
        await player.Press("Back");
        await player.Press(Game);
        await player.See("Tap to leap!");
        await Leaper.Climb(player, 1);
        await player.Press("Back");
        await ArcadeDoor.ReachTree(player);
        await player.Press("Back");
        await player.See("Choose a game");
        await player.Rest(1);
        Player.Expect(before, Remember(), "The application");
        Player.Expect(save, ReadBelongings(), "What the player has");
    }

    /// <summary>All that is stored but where the player has been.</summary>
    private static string ReadBelongings()
    {
        // These two entries may differ after a visit, so they are dropped before the rest is
        // compared as text.
        var save = ReadSave().AsObject();
        save.Remove("VisitedGames");
        save.Remove("StatsSaveState");
        return save.ToJsonString();
    }

    /// <summary>What a game could have changed for all.</summary>
    private static (float, int, CurvedWorld, System.Numerics.Vector3, string, string?) Remember() => (
        World.Current.Clock.Scale, World.Current.Clock.ScaleRequests.Count, CurvedWorld.Current, Physics.Gravity,
        string.Join(", ", Scenes.Loaded.Select(static scene => scene.Name)), ArcadeVisit.Current.Scene);
}
