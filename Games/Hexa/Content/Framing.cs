namespace Quandrel.HexIsland;

using System.Numerics;
using Hexa;
using Quandrel.Runtime;

/// <summary>
/// The picture leans to where the player builds: he and the land that rises next stand in it whole, and what he builds towards as long as that fits
/// in with them. Within these bounds it shows as much of the island as it can, and not the open sea.
/// </summary>
public sealed class Framing : Component
{
    /// <summary>Between the middle of a place and what lies beside it, and how much the picture has room for.</summary>
    private const float Half = 1.25f, Room = 7.4f;

    /// <summary>A goal that is farther from him would push the island out of the picture.</summary>
    private const float RoomForGoal = 5.2f, Farthest = 7.5f;

    /// <summary>From the middle of the picture: how far he may stand before or behind it, and where a place is still clear of the words.</summary>
    private const float MostBefore = 2.4f, MostBehind = .8f, LowestPlace = 5.8f;

    /// <summary>Land farther away from him is out of the picture anyhow.</summary>
    private const float Around = 8;

    private const float Pace = 2.6f, AtPrice = 2.4f, BetweenLooks = .3f;

    private Vector3 lean, island;
    private float nextLook;

    public required GridManager Grid { get; init; }
    public required VirtualCamera Camera { get; init; }
    public required Transform Player { get; init; }
    public required Promises Promises { get; init; }

    protected override void OnUpdate()
    {
        if (Clock.Time >= nextLook) (island, nextLook) = (MiddleOfLand(), Clock.Time + BetweenLooks);
        float left = -Half, right = Half, near = 0;
        Include(PaidPlace(), Room);
        Include(Promises.Next?.Place, RoomForGoal);
        var (before, land) = (lean, island - Player.Position);
        lean = lean.Nearing(new(Math.Clamp(land.X, right - Room / 2, left + Room / 2), 0,
            MathF.Min(Math.Clamp(land.Z, -MostBehind, MostBefore), near + LowestPlace)), Pace);
        Camera.FollowOffset += lean - before;

        void Include(Vector3? place, float room)
        {
            if (place is not { } at) return;
            var way = at - Player.Position;
            float farLeft = MathF.Min(left, way.X - Half), farRight = MathF.Max(right, way.X + Half);
            if (farRight - farLeft > room || way.Z < -Farthest) return;
            (left, right, near) = (farLeft, farRight, MathF.Min(near, way.Z));
        }
    }

    private Vector3 MiddleOfLand()
    {
        var (sum, count) = (Vector3.Zero, 0);
        foreach (var cell in Grid.cells)
            if (cell.ground != null && Vector3.Distance(cell.Transform.Position, Player.Position) < Around)
                (sum, count) = (sum + cell.Transform.Position, count + 1);
        return count > 0 ? sum / count : Player.Position;
    }

    /// <summary>The place whose price he stands at.</summary>
    private Vector3? PaidPlace()
    {
        var cell = GameManager.Exists(out var game) ? game.activeCell : null;
        if (cell == null || cell.cellUI == null || game!.DistanceFromPlayer(cell.depositPoint.Position) > AtPrice) return null;
        return cell.cellUI.worldPos;
    }
}
