namespace Quandrel.HexIsland;

using System.Numerics;
using Hexa;
using Quandrel.Runtime;

/// <summary>
/// The picture leans to where the player builds: he and the land that rises next stand in it whole, and what he builds towards as long as that fits
/// in with them.
/// </summary>
public sealed class Framing : Component
{
    /// <summary>Between the middle of a place and what lies beside it, and how much the picture has room for.</summary>
    private const float Half = 1.25f, Room = 6.5f, Farthest = 8;

    private const float MostAside = 1.9f, MostBefore = 3, PerUnit = .4f, Pace = 2.6f, AtPrice = 2.4f;

    private Vector3 lean;

    public required VirtualCamera Camera { get; init; }
    public required Transform Player { get; init; }
    public required Promises Promises { get; init; }
    public required Bud Bud { get; init; }

    protected override void OnUpdate()
    {
        float left = -Half, right = Half, near = 0;
        Include(PaidPlace());
        Include(Bud.Place);
        Include(Promises.Next?.Place);
        var before = lean;
        lean = lean.Nearing(new(Math.Clamp((left + right) / 2, -MostAside, MostAside), 0, MathF.Max(near * PerUnit, -MostBefore)), Pace);
        Camera.FollowOffset += lean - before;

        void Include(Vector3? place)
        {
            if (place is not { } at) return;
            var way = at - Player.Position;
            float farLeft = MathF.Min(left, way.X - Half), farRight = MathF.Max(right, way.X + Half);
            if (farRight - farLeft > Room || way.Z < -Farthest) return;
            (left, right, near) = (farLeft, farRight, MathF.Min(near, way.Z));
        }
    }

    /// <summary>The place whose price he stands at.</summary>
    private Vector3? PaidPlace()
    {
        var cell = GameManager.Exists(out var game) ? game.activeCell : null;
        if (cell == null || cell.cellUI == null || game!.DistanceFromPlayer(cell.depositPoint.Position) > AtPrice) return null;
        return cell.cellUI.worldPos;
    }
}
