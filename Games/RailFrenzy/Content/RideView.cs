namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// The train comes towards us, a little from the side, over a board that lies there like a map: the gap before it and the piece that belongs there
/// are in the picture, which is as near as it can be with all of them in it. It stands still as long as a block is held.
/// </summary>
internal sealed class RideView : Component
{
    private const float TowardsUs = 180, Pace = 5, TurnPace = 2.6f, Nearest = 8.2f, Farthest = 23.5f;

    /// <summary>Down on a train that is near, whose crew one looks in the face, and on a board that one has to read.</summary>
    private const float Pitch = 29, PitchFromAfar = 38;

    /// <summary>Degrees beside the length of the board. At a station one sees all who ride along; the view turns while the train leaves it.</summary>
    private const float AtStation = 62, AtFullSpeed = 30, OverBoard = 18;

    /// <summary>Of half the picture: counters and praise lie above that, and words below.</summary>
    private const float Above = .62f, AboveWords = .84f, AboveKeys = .7f, Beside = .94f;

    /// <summary>How far the picture is ahead of a train at full speed; all the way it would swing at every curve.</summary>
    private const float Lead = .5f;

    private const int CarsInView = 2;
    private const float TrainReach = 1.15f, TrainHigh = 1.9f, CarReach = .6f, CarHigh = 1.7f, BlockReach = .7f, WayAhead = 1.8f, Loom = 1.4f;

    private readonly List<(Vector3 Foot, float Reach, float High)> seen = [];
    private float turn, far = 1;
    private bool isRunning;
    private Vector3 place;

    public required GameManager Manager { get; init; }
    public required OutputCamera Camera { get; init; }

    protected override void OnLateUpdate()
    {
        var train = Manager.train;
        if (train.grid.cells.Length == 0 || train.grid.activeBlock != null) return;
        float beside = TurnFor(train);
        turn = isRunning ? turn.Nearing(beside, TurnPace) : beside;
        Gather(train);
        var rotation = Angles3.ToRotation(float.Lerp(Pitch, PitchFromAfar, far), TowardsUs + turn, 0);
        var goal = Fit(rotation, train.Transform.Position);
        place = KeepInside(isRunning ? place.Nearing(goal, Pace) : goal, rotation);
        isRunning = true;
        (Transform.Position, Transform.Rotation) = (place, rotation);
        float distance = Vector3.Dot(train.Transform.Position - place, Transform.Forward);
        far = far.Nearing(Math.Clamp((distance - Nearest) / (Farthest - Nearest), 0, 1), TurnPace);
    }

    private float TurnFor(Train train)
    {
        if (train.grid.levelName != CellGrid.STATION) return train.boosting ? AtFullSpeed : OverBoard;
        float left = (train.Transform.Position.Z - train.grid.Transform.Position.Z) / (train.grid.gridSize.Y * .5f);
        return float.Lerp(AtStation, OverBoard, Math.Clamp(left, 0, 1));
    }

    private void Gather(Train train)
    {
        seen.Clear();
        var ahead = train.Transform.Position + train.Transform.Forward * (train.IsMoving ? Manager.trainSpeed * Lead / Pace : 0);
        seen.Add((ahead, EngineReach, TrainHigh));
        for (int i = 0; i < Math.Min(Manager.TrainCars.Count, CarsInView); i++)
            seen.Add((Manager.TrainCars[i].Transform.Position, CarReach, CarHigh));
        seen.Add((ahead + new Vector3(0, 0, WayAhead), 0, 0));
        if (train.boosting || train.grid.levelName == CellGrid.STATION) return;
        if (NextGap.Find(Manager, out var fits, out _) is not { } gap) return;
        seen.Add((gap.Transform.Position, BlockReach, BlockReach));
        if (fits != null) seen.Add((fits.Transform.Position, BlockReach, BlockReach));
    }

    /// <summary>However suddenly it turns, the train never leaves the picture: its cars if there is room, the engine always.</summary>
    private Vector3 KeepInside(Vector3 from, Quaternion rotation)
    {
        for (int i = Math.Min(Manager.TrainCars.Count, CarsInView) - 1; i >= 0; i--)
            from = KeepInside(from, rotation, Manager.TrainCars[i].Transform.Position, CarReach, CarHigh);
        return KeepInside(from, rotation, Manager.train.Transform.Position, EngineReach, TrainHigh);
    }

    private Vector3 KeepInside(Vector3 from, Quaternion rotation, Vector3 foot, float reach, float high)
    {
        var (right, up, forward) = Axes(rotation);
        var way = foot - from;
        float depth = Vector3.Dot(way, forward), x = Vector3.Dot(way, right), y = Vector3.Dot(way, up), most = Wide * depth - reach;
        if (depth < Nearest / 2) return from;
        return from + right * (x - Math.Clamp(x, -most, most)) + up * (y - Math.Clamp(y, reach - Half * Below * depth, Half * Above * depth - high));
    }

    /// <summary>The place from which everything that counts just fits between the edges, as near to the board's middle line as it allows.</summary>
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
        float from = mostRight + wide * away, to = -mostLeft - wide * away;
        float beside = from > to ? (from + to) / 2 : Math.Clamp(Vector3.Dot(train with { X = 0 }, right), from, to);
        return right * beside + up * (highest - lowest + (above - below) * away) / 2 + forward * away;
    }

    /// <summary>Whoever still mends the way at the end reaches the piece for it.</summary>
    private float Below => Manager.stuck ? AboveKeys : AboveWords;

    /// <summary>From afar the engine is drawn larger.</summary>
    private float EngineReach => TrainReach * float.Lerp(1, Loom, far);

    private static (Vector3 Right, Vector3 Up, Vector3 Forward) Axes(Quaternion rotation) => (Vector3.Transform(Vector3.UnitX, rotation),
        Vector3.Transform(Vector3.UnitY, rotation), Vector3.Transform(Vector3.UnitZ, rotation));

    /// <summary>What one sees at a distance of 1, from the middle of the picture to an edge.</summary>
    private float Half => MathF.Tan(Camera.FieldOfView * MathF.PI / 360);

    private float Wide => Half * Beside * GameView.Width / GameView.Height;
}
