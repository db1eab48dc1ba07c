/*
 * Plays the three example games through their visible texts and keys, and checks what is left in
 * the save. Start offers the three as guests, Play goes through each of them, and PlayAgain
 * expects the levels and counts that Play left behind. A change to the steps of Play therefore
 * changes the numbers that PlayAgain must see.
 */
namespace Quandrel.Playtest;

using Quandrel.Desktop;
using Quandrel.ExampleGame;
using Quandrel.ExamplePrototype2;
using Quandrel.Runtime;

/// <summary>
/// What prototypes are built from: a level is won, the next one lost and left, and found again with its attempts, also after the window was
/// closed. The other template shows its ends, and the third game counts its starts.
/// </summary>
public sealed class ExamplePrototype : Playthrough, IReturning
{
    private const string First = "Example Prototype", Second = "Example Prototype2", Game = "Example Game";

    public override Task Start(CancellationToken ct)
    {
        // Set before the base starts, so that the games are there when the start begins.
        GameManifest.Guests =
        [
            GameManifest.Game<Quandrel.ExamplePrototype.ExamplePrototypeContext>("Gem"), GameManifest.Game<ExamplePrototype2Context>("Heart"),
            GameManifest.Game<ExampleGameContext>("Star"),
        ];
        return base.Start(ct);
    }

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame(First);
        await player.See("Level: 1\nAttempts: 0");
        await player.Rest(1);
        await player.Picture("prototype-1-level");
        await player.Press("Lose");
        // A loss keeps the level and adds an attempt; the win after it leads to level 2 and sets
        // the attempts back to 0.
        await player.See("Level: 1\nAttempts: 1");
        await player.Press("Win");
        await player.See("Level: 2\nAttempts: 0");
        await player.Press("Lose");
        await player.See("Level: 2\nAttempts: 1");
        await player.Press("Back");
        await player.See("Choose a game");
        // The screen showed one attempt, yet two are saved: leaving ends the level as not
        // completed and so counts as another.
        Player.Expect("""{"Level":2,"LevelAttempts":2}""", Record("exampleprototype"), "The record after leaving");

        await player.PickGame(Second);
        await player.Press("Win");
        await player.Rest(2);
        await player.Picture("prototype-2-won");
        await player.Press("Next level");
        await player.See("Level: 2\nAttempts: 0");
        await player.Press("Lose");
        await player.Rest(2);
        await player.Picture("prototype-3-lost");
        await player.Hold(Key.Enter, .1f);      // tries again
        await player.See("Level: 2\nAttempts: 1");
        await player.Press("Win");
        await player.See("Leave");
        await player.Rest(1);
        await player.Hold(Key.Escape, .1f);     // leaves with the victory
        await player.See("Choose a game");
        // Leaving from the victory keeps the win: level 2 is done, so 3 is saved, and no attempt
        // is added.
        Player.Expect("""{"Level":3,"LevelAttempts":0}""", Record("exampleprototype2"), "A level that was won and left");

        await player.PickGame(Game);
        await player.See("You have started the game 1 times.");
        await player.Rest(1);
        await player.Picture("prototype-4-game");
    }

    public async Task PlayAgain(Player player)
    {
        await player.PickGame(First);
        // The same two attempts as in the record that Play checked.
        await player.See("Level: 2\nAttempts: 2");
        await player.Rest(1);
        await player.Hold(Key.Escape, .1f);
        await player.See("Choose a game");
        await player.PickGame(Game);
        // The second start of this game in the same save, hence 2.
        await player.See("You have started the game 2 times.");
    }

    /// <summary>
    /// Gives the record as compact JSON text, so the names and order of its fields matter to the
    /// comparison. A game without a record throws here.
    /// </summary>
    private static string Record(string game) => ReadSave()["GameSaveStates"]![game]!.ToJsonString();
}
