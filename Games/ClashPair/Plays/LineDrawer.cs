/*
 * Finds a good line for the side whose turn it is and draws it with simulated touches. Draw waits
 * for IsDrawing, takes the best line from FindBest, then presses on its first cell, moves over the
 * others and lets go. The search has to follow the same rules of colour and stars as
 * GridManager.Drag, or the board would refuse part of the line.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.ClashPair;
using Quandrel.Runtime;

/// <summary>Looks for the longest line from any of the side's own, best through a star, and draws it with a finger.</summary>
public static class LineDrawer
{
    private const int MostSearched = 9000;

    public static GridManager Board => GridManager.instance!;

    public static bool IsDrawing => GridManager.instance != null && !Board.busy && Board.gameState != GridManager.State.play;

    public static async Task Draw(Player player)
    {
        await player.Until(static () => IsDrawing, "a turn", 60);
        await player.Rest(.3);
        var line = FindBest();
        if (line.Count < 2) throw new PlayException("Nobody can go anywhere");
        Input.Hands.Press(At(line[0]));
        await player.Rest(.06);
        foreach (var cell in line.Skip(1))
        {
            Input.Hands.Move(At(cell));
            await player.Rest(.05);
        }

        Input.Hands.Release();
        // With simultaneousMode the other side may draw at once, so IsDrawing can stay true and
        // must not be waited on.
        await player.Until(static () => !IsDrawing || Board.simultaneousMode, "them to go", 5);
    }

    private static Vector2 At(Cell cell)
    {
        var seen = Stage.Current.ScreenPoint(cell.Transform.Position);
        return new(seen.X, seen.Y);
    }

    private static List<Cell> FindBest()
    {
        var side = Board.gameState == GridManager.State.playerATurn ? Prop.Team.playerA : Prop.Team.playerB;
        List<Cell> best = [];
        int bestWorth = -1;
        foreach (var walker in Board.characters.Where(character => character.team == side && !character.dead && !character.dying))
        {
            int searched = 0;
            Search([walker.cell!], Block.Type.joker, 0, ref searched);
        }

        return best;

        void Search(List<Cell> line, Block.Type colour, int stars, ref int searched)
        {
            // The walker's own cell counts too, so 11 cells mean ten steps, enough for a new orb:
            // 11 + 20 = 31. Two cells with a star give 30 + 2 = 32 and win.
            int worth = stars * 30 + line.Count + (line.Count > Board.orbRequirement ? 20 : 0);
            // A copy is kept, because the search goes on adding to and removing from the same
            // list.
            if (worth > bestWorth) (best, bestWorth) = ([.. line], worth);
            // The limit holds for each walker separately.
            if (++searched > MostSearched) return;
            foreach (var next in Board.GetNeighboursAllDirections(line[^1]))
            {
                var prop = next.prop;
                if (line.Contains(next) || next.block == null || prop == null) continue;
                bool isStar = prop.orb;
                if (isStar ? !prop.active : prop.team != Prop.Team.enemy || (colour != Block.Type.joker && next.block.type != colour)) continue;
                line.Add(next);
                Search(line, isStar ? Block.Type.joker : next.block.type, stars + (isStar ? 1 : 0), ref searched);
                line.RemoveAt(line.Count - 1);
            }
        }
    }
}
