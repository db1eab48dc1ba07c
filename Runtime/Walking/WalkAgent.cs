namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// Walks its object over the ground to where it is told, around what stands there, and gives way to others. Switched off, it leaves
/// its object alone. Where there is no ground, it walks straight.
/// </summary>
public sealed partial class WalkAgent : Component
{
    private const float Close = .12f, TurnRate = 12, BrakeDistance = .9f, SlowestBrake = .15f, ClimbRate = 6, Patience = 1, Stubborn = 2;

    private readonly List<Vector3> way = [];
    private WalkSystem system = null!;
    private Vector3? destination;
    private int next, version;
    private bool isWaiting;

    /// <summary>The frame in which it last looked for a way around something.</summary>
    internal long SearchedIn = long.MinValue / 2;

    private float best, sinceBest;

    /// <summary>Seconds for which it gives way to nobody.</summary>
    private float stubborn;

    /// <summary>None stops it where it is. What cannot be reached leads to the nearest place that can.</summary>
    public Vector3? Destination
    {
        get => destination;
        set
        {
            if (value == destination && (HasPath || isWaiting)) return;
            destination = value;
            isWaiting = value is not null;
            (best, sinceBest) = (float.MaxValue, 0);
            if (value is null) Arrive();
        }
    }

    /// <summary>0 is a pause, not an arrival.</summary>
    public float Speed { get; set; } = 3.5f;

    /// <summary>How far from its destination it stops.</summary>
    public float StoppingDistance { get; set; }

    public float Radius { get; set; } = .35f;

    /// <summary>The lower number goes first; the others walk around it.</summary>
    public int Priority { get; set; } = 50;

    public bool TurnsToItsWay { get; set; } = true;
    public bool BrakesAtEnd { get; set; }
    public Vector3 Velocity { get; private set; }
    public bool HasPath => next < way.Count;

    /// <summary>It has been told to go somewhere and does not know the way yet.</summary>
    public bool IsFindingWay => isWaiting;
    public bool IsOnGround =>
        IsRunning && system.FindGround(Transform.Position) is { } ground && ground.Grid.HeightAt(Transform.Position) is not null;

    /// <summary>Along the way; the straight distance until that is known. 0 once it has arrived.</summary>
    public float RemainingDistance
    {
        get
        {
            if (isWaiting) return Flat(destination!.Value - Transform.Position).Length();
            float distance = 0;
            var at = Transform.Position;
            for (int i = next; i < way.Count; i++)
            {
                distance += Flat(way[i] - at).Length();
                at = way[i];
            }

            return distance;
        }
    }

    /// <summary>Puts it somewhere else; from there it goes on to its destination.</summary>
    public void Warp(Vector3 to)
    {
        Transform.Position = to;
        isWaiting = destination is not null;
    }

    /// <summary>Moves it aside, whatever it is about to do. It stays on the ground that it stands on.</summary>
    public void Push(Vector3 by)
    {
        var ground = system.FindGround(Transform.Position);
        Place(ground, Slide(ground, Transform.Position, Transform.Position + by));
    }

    protected override void OnEnabled()
    {
        system = Object.World!.Get<WalkSystem>();
        system.Agents.Add(this);
        isWaiting = destination is not null;
    }

    protected override void OnDisabled()
    {
        system.Agents.Remove(this);
        Arrive();
    }

    protected override void OnUpdate()
    {
        var ground = system.FindGround(Transform.Position);
        if (isWaiting || (HasPath && ground != null && ground.Version != version)) FindWay(ground);
        if (!HasPath)
        {
            Velocity = default;
            if (MakesRoom) MakeRoom(ground);
            return;
        }

        float left = RemainingDistance;
        if (left <= StoppingDistance)
        {
            Arrive();
            if (MakesRoom) MakeRoom(ground);
            return;
        }

        if (Speed > 0) Go(ground, left);
        else Velocity = default;
    }

    private void FindWay(WalkGround? ground)
    {
        if (destination is not { } goal) return;
        if (ground == null)
        {
            way.Clear();
            way.Add(goal);
        }
        else if (!system.TryFindWay(this, ground, Transform.Position, goal, way)) return;
        else version = ground.Version;
        (next, isWaiting) = (0, false);
    }

    private void Go(WalkGround? ground, float left)
    {
        var at = Transform.Position;
        float speed = BrakesAtEnd && left < BrakeDistance ? Speed * MathF.Max(left / BrakeDistance, SlowestBrake) : Speed, step = speed * Clock.Delta;
        while (next < way.Count - 1 && Flat(way[next] - at).Length() < MathF.Max(step, Close)) next++;
        var ahead = Flat(way[next] - at);
        float distance = ahead.Length();
        if (next == way.Count - 1 && distance <= step)
        {
            Place(ground, way[next]);
            Arrive();
            return;
        }

        stubborn -= Clock.Delta;
        var direction = left < Yielding || stubborn > 0 ? ahead / distance : GiveWay(at, ahead / distance);
        var to = Slide(ground, at, at + direction * step);
        Velocity = Flat(to - at) / MathF.Max(Clock.Delta, 1e-5f);
        Place(ground, to);
        if (TurnsToItsWay)
            Transform.Rotation = Quaternion.Slerp(Transform.Rotation, Angles3.Look(direction), 1 - MathF.Exp(-TurnRate * Clock.Delta));
        LookAgain(left);
    }

    /// <summary>
    /// Whoever gets no nearer has been pushed off his way. People who stand about would push him off it again, back behind the same corner:
    /// for a while he goes straight through them.
    /// </summary>
    private void LookAgain(float left)
    {
        sinceBest += Clock.Delta;
        if (left < best - Close) (best, sinceBest) = (left, 0);
        else if (sinceBest > Patience) (best, sinceBest, isWaiting, stubborn) = (float.MaxValue, 0, true, Stubborn);
    }

    private void Place(WalkGround? ground, Vector3 to)
    {
        float height = Transform.Position.Y;
        if (ground != null && ground.Grid.HeightAt(to) is { } floor)
            height += Math.Clamp(floor - height, -ClimbRate * Clock.Delta, ClimbRate * Clock.Delta);
        Transform.Position = to with { Y = height };
    }

    private void Arrive()
    {
        way.Clear();
        (next, isWaiting, Velocity) = (0, false, default);
    }

    private static Vector3 Flat(Vector3 v) => v with { Y = 0 };
}
