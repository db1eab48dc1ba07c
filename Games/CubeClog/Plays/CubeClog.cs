/*
 * Plays a whole round through the interface and checks the outcome. Play waits for a full board,
 * then loops: Choose picks a block worth tapping, Find turns it into a screen point, and a short
 * rest follows. Choose ranks the blocks of the current car's colour by WayOut, a cheapest-path
 * search over the engine's cells. No state is kept between rounds: each decision reads the live
 * engine through Rink, and a round without a good tap just waits.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.CubeClog;
using Quandrel.Runtime;

/// <summary>Sends a crowd home: first those whose car is there, else those who can wait, and at last whoever stands in the way. Then once more, and
/// out.</summary>
public sealed class CubeClog : Playthrough
{
    private static CubeClogEngine Rink => Scenes.Find<CubeClogEngine>()!;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("Arcade");
        await player.PickFromList("Cube Clog");
        await player.Until(static () => Scenes.Find<CubeClogEngine>() is var rink && rink != null && rink.Blocks.Count == 64, "the crowd");
        await player.Rest(1);
        await player.Picture("cubeclog-1-crowd");
        for (int taps = 0; !Rink.IsOver; taps++)
        {
            if (taps == 12) await player.Picture("cubeclog-2-going");
            if (taps == 30) await player.Picture("cubeclog-3-half");
            if (Rink.Tally.Home == 3) Player.Expect(0, Rink.Tally.Gone, "Nobody is lost before the first car has left");
            if (Choose() is { } chosen) await player.Tap(Find(chosen));
            await player.Rest(.35);
            // Rounds in which nobody was tapped count too, so this is a limit of time: 600 rests
            // of .35 seconds make 210 seconds.
            if (taps > 600) throw new PlayException($"The crowd does not get home: {Rink.Blocks.Count} are left, {Rink.Tally}");
        }

        Player.Note("Home and gone", Rink.Tally.ToString());
        Player.Expect(true, Rink.Tally.Home >= 18, "At least six cars were filled");
        await player.Rest(1.5);
        await player.Picture("cubeclog-4-end");
        await player.Press("Begin Again", 5);
        await player.Until(static () => Rink.Blocks.Count == 64 && !Rink.IsOver, "a new crowd");
        await player.Rest(1);
        await player.Press("Back");
        await ArcadeDoor.ReachTree(player);
    }

    /// <summary>None: it is better to wait for the next car.</summary>
    private static Block? Choose()
    {
        var car = Rink.CurrentVehicle;
        if (car == null) return null;
        var colour = car.Type;
        int free = car.BlockSlots.Count(static seat => seat.Object.Children.Count == 0);
        // Walkers hold no seat yet, so they are set against the free ones: with two seats free and
        // two walking, 2 <= 2, and nobody else is sent.
        if (free <= Scenes.FindAll<Block>().Count(block => block.Type == colour && IsOnHisWay(block))) return null;
        return Rink.Blocks.Where(block => block.Type == colour).Select(WayOut).OrderBy(static way => way.InTheWay).FirstOrDefault().First;
    }

    /// <summary>
    /// A tapped block keeps its MyCell while that cell has already let go of it; this mismatch
    /// marks a walker.
    /// </summary>
    private static bool IsOnHisWay(Block block) => block.MyCell != null && block.MyCell.MyBlock != block;

    /// <summary>Who has to leave before he can, and who of them is the first. Those whom the next car takes along hardly count.</summary>
    private static (int InTheWay, Block? First) WayOut(Block block)
    {
        var ways = new PriorityQueue<(Cell At, Block? First), int>();
        HashSet<Cell> seen = [];
        ways.Enqueue((block.MyCell!, block), 0);
        while (ways.TryDequeue(out var way, out int count))
        {
            // Several neighbours may queue the same cell; as no cost is negative, its first turn
            // is the cheapest.
            if (!seen.Add(way.At)) continue;
            if (way.At.Coordinates.Y == 0) return (count, way.First);
            for (int i = 0; i < CellDirections.COUNT; i++)
            {
                var step = ((CellDirection)i).ToVector2Int();
                var next = Rink.GetCell(new(way.At.Coordinates.X + step.X, way.At.Coordinates.Y + step.Y));
                if (next == null) continue;
                var other = next.MyBlock;
                // The last occupant met replaces the earlier ones, so at row 0 First is the one
                // with only empty cells before him.
                ways.Enqueue((next, other == null ? way.First : other), count + Cost(other));
            }
        }

        return (int.MaxValue, null);
    }

    /// <summary>
    /// Two of the next car's colour (8) are a better way than one of a third colour (10).
    /// </summary>
    private static int Cost(Block? waiting)
    {
        if (waiting == null) return 0;
        if (waiting.Type == Rink.CurrentVehicle!.Type) return 1;
        return Rink.NextVehicle != null && Rink.NextVehicle.Type == waiting.Type ? 4 : 10;
    }

    private static Vector2 Find(Block block)
    {
        var seen = Stage.Current.ScreenPoint(block.Transform.Position + new Vector3(0, .55f, 0));
        return new(seen.X, seen.Y);
    }
}
