namespace Quandrel.Playtest;

using Quandrel.Desktop;
using Quandrel.Runtime;

/// <summary>
/// The game that new ones are copied from: entered, won and so unlocked, entered again, left, and the window is closed in the middle of it. The next
/// start asks for nothing, and all that was played is still there.
/// </summary>
public sealed class TheBell : Playthrough, IReturning
{
    private const string Name = "The Bell";

    public override Task Start(CancellationToken ct)
    {
        GameManifest.Guests = [GameManifest.Game<BellContext>("Bell")];
        return base.Start(ct);
    }

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame(Name);
        await Ring(player, 1);
        await player.Picture("bell-1-rung");
        await Ring(player, 2);
        await Ring(player, 3);
        await player.Picture("bell-2-won");
        await player.See("Game unlocked!");
        await player.Press("Continue");
        await player.See("Choose a game");
        Player.Expect(10, (int)ReadSave()["SoftCurrency"]!, "Coins");
        await player.PickGame(Name);
        await Ring(player, 4);
        await player.Press("Return Home Button");
        await player.See("Choose a game");
        await player.PickGame(Name);
        await Ring(player, 5);
    }

    public async Task PlayAgain(Player player)
    {
        await player.See("Choose a game");
        await player.PickGame(Name);
        await player.See("5");
        await player.Press("Return Home Button");
        await player.See("Choose a game");
    }

    /// <summary>Touches the game once nothing covers it, and sees it counted.</summary>
    private static async Task Ring(Player player, int times)
    {
        await player.See($"{times - 1}");
        await player.Rest(1);
        await player.Tap(Player.At(.5f, .5f));
        await player.See($"{times}");
    }
}
