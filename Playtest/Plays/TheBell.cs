namespace Quandrel.Playtest;

using Quandrel.Desktop;

/// <summary>
/// A game that nobody else registers is entered from the selection, left, entered again, and the window is closed in the middle of it.
/// The next start asks for nothing, and all that was played is still there.
/// </summary>
public sealed class TheBell : Playthrough, IReturning
{
    private const string Bell = "The Bell";

    public override Task Start(CancellationToken ct)
    {
        GameManifest.Guests = [GameManifest.Game<BellContext>("Bell")];
        return base.Start(ct);
    }

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.Press(Bell);
        await Ring(player, 1);
        await Ring(player, 2);
        await player.Picture("bell-1-rung");
        await player.Press("Leave");
        await player.See("Choose a game");
        await player.Picture("bell-2-left");
        await player.Press(Bell);
        await Ring(player, 3);
    }

    public async Task PlayAgain(Player player)
    {
        await player.See("Choose a game");
        await player.Press(Bell);
        await player.See("Rung: 3");
        await player.Press("Leave");
        await player.See("Choose a game");
    }

    private static async Task Ring(Player player, int times)
    {
        await player.Press("Bell");
        await player.See($"Rung: {times}");
    }
}
