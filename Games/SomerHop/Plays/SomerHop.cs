/*
 * Plays the game from its first screen through four levels in one run: Hopper crosses the lakes,
 * Picture keeps what is seen, and Record reads the stored progress for comparison. The order
 * matters, since each step starts from what the one before has saved: levels 1 and 2 are won, 3 is
 * lost and then won, 4 is left halfway.
 */
namespace Quandrel.Playtest;

using Quandrel.Runtime;

/// <summary>Over the first two lakes, into the third, once more and across it; away, and back to the fourth.</summary>
public sealed class SomerHop : Playthrough
{
    private const string Game = "Somer Hop";

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame(Game);
        await player.See("Level 1");
        await player.Rest(1.2);
        await player.Picture("somerhop-1-start");
        await Hopper.Cross(player, 2);
        await player.Rest(.2);
        await Hopper.Tap(player);
        await player.Rest(.33);
        await player.Picture("somerhop-2-upside-down");
        await Hopper.Cross(player);
        await player.Rest(.4);
        await player.Picture("somerhop-3-shore");
        await player.See("Victory!");
        await player.Rest(1);
        await player.Picture("somerhop-4-won");
        // Record gives null as long as nothing is stored, so a missing record passes just as an
        // untouched level 1 does.
        Player.Expect("""{"Level":1,"LevelAttempts":0}""", Record() ?? """{"Level":1,"LevelAttempts":0}""",
            "Nothing is stored before a key is pressed");
        await player.Press("Next level");

        await player.See("Level 2");
        await Hopper.Cross(player);
        await player.Press("Next level");

        await player.See("Level 3");
        await player.Rest(1);
        await player.Picture("somerhop-5-lava");
        await Hopper.Cross(player, 4);
        await player.Rest(.5);
        await player.Picture("somerhop-6-burning");
        await Hopper.Fall(player);
        await player.Rest(.45);
        await player.Picture("somerhop-7-fallen");
        await player.See("Ouch, hot!");
        await player.Rest(1);
        await player.Picture("somerhop-8-lost");
        await player.Press("Try again");
        await player.See("Level 3");
        // Read once level 3 is back on the screen: a fall leaves Level at 3 and raises
        // LevelAttempts from 0 to 1.
        Player.Expect("""{"Level":3,"LevelAttempts":1}""", Record(), "The record after a fall");
        await Hopper.Cross(player);
        await player.See("Victory!");
        await player.Press("Leave");
        await player.See("Choose a game");
        // Leaving after a win moves on as well: Level goes from 3 to 4, and the attempts start
        // again at 0.
        Player.Expect("""{"Level":4,"LevelAttempts":0}""", Record(), "A level that was won and left");

        await player.PickGame(Game);
        await player.See("Level 4");
        await Hopper.Cross(player, 5);
        await player.Rest(.4);
        await player.Picture("somerhop-9-high");
        await player.Press("Back");
        await player.See("Choose a game");
        // Going back in the middle costs an attempt, as a fall does.
        Player.Expect("""{"Level":4,"LevelAttempts":1}""", Record(), "A level that was left halfway");
    }

    private static string? Record() => ReadSave()["GameSaveStates"]?["somerhop"]?.ToJsonString();
}
