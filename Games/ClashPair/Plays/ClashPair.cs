/*
 * Plays the game through its menus with a scripted player: first the boards in Lanterns, then
 * those in Duels, then out by the door. Play opens each list and hands its boards one by one to
 * Win, which lets LineDrawer draw for whichever side is on until a result shows. The name of a
 * board does not load it, so the lists must follow the order in which "Next level" goes on.
 */
namespace Quandrel.Playtest;

using Quandrel.ClashPair;
using Quandrel.ClashPair.Content;
using Quandrel.Runtime;

/// <summary>All twenty boards are won, the first ones seen; one is lost for want of will; and the way out is found.</summary>
public sealed class ClashPair : Playthrough
{
    private const int MostTurns = 60;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("Arcade");
        await player.PickFromList("Clash Pair");
        await player.Until(static () => LineDrawer.IsDrawing, "the lake");
        await player.Rest(1.5);
        await player.Picture("clash-1-board");
        foreach (string board in ClashPairContent.Lanterns) await Win(player, board);
        await player.Press("Back");
        await player.PickFromList("Clash Pair for two");
        await player.Until(static () => LineDrawer.IsDrawing, "the lake");
        await player.Rest(1.5);
        await player.Picture("clash-4-duel");
        foreach (string board in ClashPairContent.Duels) await Win(player, board);
        await ArcadeDoor.Leave(player);
    }

    private static async Task Win(Player player, string board)
    {
        for (int turn = 0; !IsOver; turn++)
        {
            // Turns count from 0, so 61 lines are drawn before this gives up.
            if (turn > MostTurns) throw new PlayException($"\"{board}\" cannot be won: {LineDrawer.Board.p1Score} to {LineDrawer.Board.p2Score}");
            await LineDrawer.Draw(player);
            if (turn == 1 && board == ClashPairContent.Lanterns[0])
            {
                await player.Rest(1.1);
                await player.Picture("clash-2-walk");
            }

            // A result ends the wait as well, and the loop then tests IsOver before another line
            // is drawn.
            await player.Until(static () => IsOver || LineDrawer.IsDrawing, "the end of a turn", 90);
        }

        // The 5 repeats the default of GridManager.winScore; change both together.
        Player.Expect(true, LineDrawer.Board.p1Score >= 5 || LineDrawer.Board.p2Score >= 5, $"\"{board}\" ends with a winner");
        await player.Rest(1);
        if (board == ClashPairContent.Lanterns[0]) await player.Picture("clash-3-won");
        await player.Press("Next level");
    }

    private static bool IsOver => Scenes.FindObject("A Won") is { IsActive: true } || Scenes.FindObject("B Won") is { IsActive: true }
        || Scenes.FindObject("Draw") is { IsActive: true };
}
