/*
 * Drives the console through two runs that share one save. Play opens it over a running tower,
 * changes coins, logs an error, visits the pages and adds a remote value. PlayAgain comes after a
 * restart and looks for that value, first in the console and then in where the game sends the
 * player. The key Q both opens and closes the console, so its presses must stay paired.
 */
namespace Quandrel.Playtest;

using Quandrel.Runtime;

/// <summary>
/// Somebody who works on the games opens the console in the middle of one, gives himself coins, reads an error and sets a remote value.
/// At the next start that is still there, and the game goes by it.
/// </summary>
public sealed class DeveloperConsole : Playthrough, IReturning
{
    /// <summary>
    /// Flag is typed in the first run and looked for in the second; Failure is announced, logged
    /// and then sought on the page.
    /// </summary>
    private const string Flag = "game_hub", Failure = "The tower has lost a ring";

    protected override string Save => """{ "SessionCount": 2, "SoftCurrency": 500, "HasGainedSoftCurrency": true }""";

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.Press("Pile Delve");
        await player.See("Hold: your ball falls!");
        await player.Hold(Key.Q, .1f);
        await player.See("Pages");
        await player.Rest(.5);
        await player.Picture("console-1-open");
        await player.Press("Pages");
        await player.Rest(.5);
        await player.Picture("console-2-pages");
        await player.Press("Coins");
        await player.Press("+100");
        await player.Press("+10");
        await player.Rest(.3);
        await player.Picture("console-3-coins");
        // Starts from 500, so +100 and +10 must give 610. The save is polled until it holds that
        // sum.
        await player.Until(static () => (int)ReadSave()["SoftCurrency"]! == 610, "the coins in the save");

        player.Announce(Failure);
        Log.Error(new InvalidDataException("ring 7"), Failure);
        await Choose(player, "Log");
        // The page joins message, exception type and exception text, so all three are checked.
        await player.See($"{Failure}: InvalidDataException: ring 7");
        await player.Rest(.3);
        await player.Picture("console-4-log");

        foreach (string page in (string[])["Gems", "Shop", "Pets", "Items", "Chests", "Daily rewards", "Sounds", "Notifications", "Ads"])
        {
            await Choose(player, page);
            await player.Rest(.3);
            await player.Picture($"console-page-{page}");
        }

        await Choose(player, "Remote config");
        await player.Type("New key", Flag);
        await player.Press("Dropdown");
        await player.Press("Flag");
        await player.Press("Switch");
        await player.Press("Add");
        await player.See("only here");
        await player.Rest(.3);
        await player.Picture("console-5-remote");
        // Closes the console again, and the missing "Pages" proves it before the run ends.
        await player.Hold(Key.Q, .1f);
        await player.Miss("Pages");
    }

    public async Task PlayAgain(Player player)
    {
        await player.See("Choose a game");
        await player.Hold(Key.Q, .1f);
        await Choose(player, "Remote config");
        await player.See(Flag);
        await player.Hold(Key.Q, .1f);
        await player.Miss("Pages");

        // With a hub in the house, so much money leads there.
        await player.Press("Pile Delve");
        // Leaves time for the game to open, as the absence checked below would prove nothing too
        // early.
        await player.Rest(4);
        await player.Picture("console-6-sent-home");
        Player.Expect(null, Sight.Find("Hold: your ball falls!"), "the way into the tower");
        await player.Press("Return Home Button");
        await player.See("Choose a game");
        await player.Press("Home");
        await player.See("UNLOCK YOUR FIRST GAME ROOM");
    }

    /// <summary>
    /// Needs an open console: the list is opened anew for every page.
    /// </summary>
    private static async Task Choose(Player player, string page)
    {
        await player.Press("Pages");
        await player.Press(page);
    }
}
