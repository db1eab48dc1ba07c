namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// The train is seen from the side, and comes a little towards us: nobody on it hides behind the driver. The gap before it and the piece that belongs
/// there are in the picture, which is as near as it can be with all of them in it. It stands still as long as a block is held.
/// </summary>
internal sealed class RideView : Component
{
    private const float TowardsUs = 180, Inner = .8f, Pace = 4, TurnPace = 1.8f, Nearest = 8.2f, Farthest = 17;

    /// <summary>Down on a train that is near, whose crew one looks in the face, and on a board that one has to read.</summary>
    private const float Pitch = 29, PitchFromAfar = 38;

    /// <summary>Degrees between the way of the train and where it is seen from; from afar one looks along its board.</summary>
    private const float FromAhead = 62, ShareFromAfar = .34f;

    /// <summary>So many degrees beside the length of its board it still goes straight on.</summary>
    private const float Straight = 20;

    /// <summary>At full speed the picture doesn't swing at each curve: from here one sees every way from the side.</summary>
    private const float AtFullSpeed = 38;

    /// <summary>Of half the picture: counters and praise lie above that, and words below.</summary>
    private const float Above = .62f, Below = .84f, Beside = .94f;

    /// <summary>How far the picture is ahead of a train at full speed; all the way it would swing at every curve.</summary>
    private const float Lead = .5f;

    private const int CarsInView = 2;
    private const float TrainReach = 1.15f, TrainHigh = 1.9f, CarReach = .6f, CarHigh = .8f, BlockReach = .7f, WayAhead = 1.8f;

    private readonly List<(Vector3 Foot, float Reach, float High)> seen = [];
    private float turn, far = 1;
    private int side;
    private Vector3 place;

    public required GameManager Manager { get; init; }
    public required OutputCamera Camera { get; init; }

    protected override void OnLateUpdate()
    {
        var train = Manager.train;
        if (train.grid.cells.Length == 0 || train.grid.activeBlock != null) return;
        bool begins = side == 0;
        side = InnerSide(train);
        float beside = TurnFor(train) * float.Lerp(1, ShareFromAfar, far);
        turn = begins ? beside : turn.Nearing(beside, TurnPace);
        Gather(train);
        var rotation = Angles3.ToRotation(float.Lerp(Pitch, PitchFromAfar, far), TowardsUs + turn, 0);
        var goal = Fit(rotation, train.Transform.Position);
        place = KeepInside(begins ? goal : place.Nearing(goal, Pace), rotation, train.Transform.Position);
        (Transform.Position, Transform.Rotation) = (place, rotation);
        float distance = Vector3.Dot(train.Transform.Position - place, Transform.Forward);
        far = far.Nearing(Math.Clamp((distance - Nearest) / (Farthest - Nearest), 0, 1), TurnPace);
    }

    private float TurnFor(Train train)
    {
        if (train.boosting) return AtFullSpeed * side;
        var way = train.Transform.Forward;
        float heading = MathF.Atan2(way.X, MathF.Abs(way.Z)) * 180 / MathF.PI;
        return heading - FromAhead * (MathF.Abs(heading) < Straight ? -side : MathF.Sign(heading));
    }

    /// <summary>From the middle of the board one sees land before the train, and no bare cliff; in the station the house stands behind it.</summary>
    private int InnerSide(Train train)
    {
        float x = train.Transform.Position.X;
        var goal = train.boosting ? Manager.grids[^1] : train.grid;
        if (goal.levelName == CellGrid.STATION) return 1;
        return side != 0 && (train.boosting || MathF.Abs(x) <= Inner) ? side : x > 0 ? -1 : 1;
    }

    private void Gather(Train train)
    {
        seen.Clear();
        var ahead = train.Transform.Position + train.Transform.Forward * (train.IsMoving ? Manager.trainSpeed * Lead / Pace : 0);
        seen.Add((ahead, TrainReach, TrainHigh));
        for (int i = 0; i < Math.Min(Manager.TrainCars.Count, CarsInView); i++)
            seen.Add((Manager.TrainCars[i].Transform.Position, CarReach, CarHigh));
        seen.Add((ahead + new Vector3(0, 0, WayAhead), 0, 0));
        if (train.boosting || train.grid.levelName == CellGrid.STATION) return;
        if (NextGap.Find(Manager, out var fits, out _) is not { } gap) return;
        seen.Add((gap.Transform.Position, BlockReach, BlockReach));
        if (fits != null) seen.Add((fits.Transform.Position, BlockReach, BlockReach));
    }

    /// <summary>However suddenly it turns, the engine never leaves the picture.</summary>
    private Vector3 KeepInside(Vector3 from, Quaternion rotation, Vector3 train)
    {
        var (right, up, forward) = Axes(rotation);
        var way = train - from;
        float depth = Vector3.Dot(way, forward), x = Vector3.Dot(way, right), y = Vector3.Dot(way, up), most = Wide * depth - TrainReach;
        return from + right * (x - Math.Clamp(x, -most, most))
            + up * (y - Math.Clamp(y, TrainReach - Half * Below * depth, Half * Above * depth - TrainHigh));
    }

    /// <summary>The place from which everything that counts just fits between the edges.</summary>
    private Vector3 Fit(Quaternion rotation, Vector3 train)
    {
        var (right, up, forward) = Axes(rotation);
        float above = Half * Above, below = Half * Below, wide = Wide;
        float mostRight = float.MinValue, mostLeft = float.MinValue, highest = float.MinValue, lowest = float.MinValue;
        foreach (var (foot, reach, high) in seen)
        {
            float x = Vector3.Dot(foot, right), y = Vector3.Dot(foot, up), depth = Vector3.Dot(foot, forward);
            (mostRight, mostLeft) = (MathF.Max(mostRight, reach + x - wide * depth), MathF.Max(mostLeft, reach - x - wide * depth));
            (highest, lowest) = (MathF.Max(highest, high + y - above * depth), MathF.Max(lowest, reach - y - below * depth));
        }

        float own = Vector3.Dot(train, forward), fits = MathF.Min(-(mostRight + mostLeft) / 2 / wide, -(highest + lowest) / (above + below));
        float away = Math.Clamp(fits, own - Farthest, own - Nearest);
        return right * (mostRight - mostLeft) / 2 + up * (highest - lowest + (above - below) * away) / 2 + forward * away;
    }

    private static (Vector3 Right, Vector3 Up, Vector3 Forward) Axes(Quaternion rotation) => (Vector3.Transform(Vector3.UnitX, rotation),
        Vector3.Transform(Vector3.UnitY, rotation), Vector3.Transform(Vector3.UnitZ, rotation));

    /// <summary>What one sees at a distance of 1, from the middle of the picture to an edge.</summary>
    private float Half => MathF.Tan(Camera.FieldOfView * MathF.PI / 360);

    private float Wide => Half * Beside * GameView.Width / GameView.Height;
}
