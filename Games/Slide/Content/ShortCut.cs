namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Slide;

/// <summary>
/// Whoever rides in the flume cannot see what lies below it. An arrow on its wall points over the rim as long as another leg can be reached from
/// there. In the air it lies beside his leaf and shows which way to turn, and hangs over that leg as soon as that is in sight.
/// </summary>
public sealed class ShortCut : Component
{
    /// <summary>How far down the flume the other leg begins and ends, and how far away it is.</summary>
    private const float First = 25, Last = 150, Nearest = 11, Farthest = 20;

    /// <summary>Units ahead for each that a flyer sinks, and how much lower than that the leg may lie.</summary>
    private const float Glide = 3, LeastSpare = .7f, MostSpare = 3.2f, LeastAhead = 3;

    /// <summary>On the wall it lies ahead of him, where he hides none of it, and farther for each unit that he has come towards it.</summary>
    private const float AheadOfRider = 3.4f, FartherAhead = 2, UpTheWall = 1.8f, OverPlanks = .13f, OnWall = 1.7f;

    private const float OverGoal = 3.8f, BesideLeaf = 1.8f, BeyondLeaf = 1.1f, BesideFlyer = 1;

    /// <summary>A flyer's goal: how far down the flume from where he left it, how much higher and lower than his way it may lie, and how fast he
    /// turns.</summary>
    private const float FarthestGoal = 170, GoalStep = 3, Above = .5f, Below = 5, TurnsASecond = .5f, LeastFlight = 1;

    /// <summary>Of two goals the one ahead: so many units count as much as half a turn.</summary>
    private const float HalfTurn = 40;

    /// <summary>The size over the goal for each unit that it is away, so that it never hides who flies there.</summary>
    private const float InAir = .17f;

    /// <summary>So many units early: nobody is over the rim at once.</summary>
    private const float Notice = 4;

    /// <summary>The cosine from which on somebody who flies has the goal before his eyes.</summary>
    private const float InSight = .93f;

    private const float Soft = 11, Swing = .22f, SwingsPerSecond = 1.7f;

    /// <summary>Flat, on a white one that is a little larger.</summary>
    private static readonly MeshRecipe Arrow = new("Short Cut Arrow", 60, static () => new Shape(
        Kit.Plate([new(-.20f, -.57f), new(.20f, -.57f), new(.20f, -.07f), new(.50f, -.07f), new(0, .62f), new(-.50f, -.07f), new(-.20f, -.07f)], .06f)
            .TurnX(90).Paint(Palette.White).Glow(.6f), Play.Arrow.Shape()))
    { Tint = Palette.Yellow };

    public required SlidePlayerController Rider { get; init; }

    private readonly SceneObject sign = new("Short Cut", new Transform { LocalScale = default }) { Arrow.Airy() };

    private float goal, away, size;
    private int side;
    private bool wasFlying;
    private RiderFeel feel = null!;

    /// <summary>Somebody who leaves the flume now can be caught again.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>Where somebody who flies can still come down, and how far down the flume that is.</summary>
    public float Leg => goal;
    public Vector3 Goal => Flume.Way.At(goal).Place;

    /// <summary>Looks for a leg that lies as far below as one sinks on the way to it.</summary>
    /// <param name="from">Units down the flume.</param>
    /// <param name="side">1: over the right rim, -1: over the left one.</param>
    /// <returns>Where it is, in units down the flume.</returns>
    public static float? Find(float from, out int side)
    {
        var here = Flume.Way.At(from);
        for (float s = from + First; s < MathF.Min(from + Last, Flume.Way.Length); s += 2)
        {
            var way = Flume.Way.At(s).Place - here.Place;
            float far = new Vector2(way.X, way.Z).Length(), spare = -way.Y - far / Glide;
            if (far is < Nearest or > Farthest || spare is < LeastSpare or > MostSpare || Vector3.Dot(way, here.Forward) < LeastAhead) continue;
            side = Vector3.Dot(way, here.Right) < 0 ? -1 : 1;
            return s;
        }

        side = 0;
        return null;
    }

    protected override void OnStarted()
    {
        feel = Object.Require<RiderFeel>();
        Object.Scene!.Add(sign);
    }

    protected override void OnLateUpdate()
    {
        if (!Rider.flying || !wasFlying)
        {
            var found = Find((float)Rider.follower.Percent * Flume.Way.Length + (Rider.flying ? 0 : Notice), out int there);
            IsOpen = found is not null || Rider.flying && IsOpen;       // whoever was early keeps his goal
            if (found is { } leg) (goal, side) = (leg, there);
            wasFlying = Rider.flying;
        }
        else if (!IsInReach(goal, out _)) Reconsider();

        bool isSeen = Rider.active && IsOpen && !RedWood.Hides(Rider.Transform.Position), isAhead = Rider.flying && IsAhead();
        size = size.Nearing(!isSeen ? 0 : isAhead ? away * InAir : Rider.flying ? BesideFlyer : OnWall, Soft);
        sign.Transform.LocalScale = size < .05f ? default : new Vector3(size);
        if (isSeen) Point(isAhead);
    }

    /// <summary>Who turned late has another leg before him now.</summary>
    private void Reconsider()
    {
        float left = (float)Rider.follower.Percent * Flume.Way.Length, least = float.MaxValue;
        for (float s = left + First; s < MathF.Min(left + FarthestGoal, Flume.Way.Length); s += GoalStep)
            if (IsInReach(s, out float effort) && effort < least) (least, goal, IsOpen) = (effort, s, true);
    }

    private bool IsInReach(float leg, out float effort)
    {
        var way = Flume.Way.At(leg).Place - Rider.Transform.Position;
        float far = new Vector2(way.X, way.Z).Length();
        float turn = MathF.Acos(Math.Clamp(Vector3.Dot(way, Rider.Transform.Forward) / MathF.Max(far, .01f), -1, 1)) / MathF.PI;
        float seconds = far / Rider.flySpeed + turn / 2 / TurnsASecond;
        effort = far + turn * HalfTurn;
        return seconds > LeastFlight - Rider.time && -way.Y - Rider.fallSpeed * seconds is > -Above and < Below;
    }

    /// <summary>He flies towards the goal; else <see cref="side"/> tells where to turn.</summary>
    private bool IsAhead()
    {
        var way = (Flume.Way.At(goal).Place - Rider.Transform.Position) with { Y = 0 };
        (away, side) = (way.Length(), Vector3.Dot(way, Rider.Transform.Right) < 0 ? -1 : 1);
        return Vector3.Dot(way, Rider.Transform.Forward) > away * InSight;
    }

    private void Point(bool isAhead)
    {
        var (place, way, up) = isAhead ? OverTheGoal() : Rider.flying ? BesideHisLeaf() : OnTheWall();
        sign.Transform.Position = place + way * (Swing * size * MathF.Sin(Clock.Time * SwingsPerSecond * MathF.Tau));
        sign.Transform.Rotation = Angles3.Look(way, up);
    }

    private (Vector3 Place, Vector3 Way, Vector3 Up) OverTheGoal()
    {
        var place = Flume.Way.At(goal).Place + Vector3.UnitY * OverGoal;
        return (place, -Vector3.UnitY, Stage.Current.Camera.Position - place);
    }

    private (Vector3 Place, Vector3 Way, Vector3 Up) OnTheWall()
    {
        float aside = side * UpTheWall + (feel.Aside * side < 0 ? feel.Aside : 0);      // from the other rim one would not see it
        float ahead = AheadOfRider + MathF.Max(0, feel.Aside * side) * FartherAhead;
        var wall = Flume.Way.At((float)Rider.follower.Percent * Flume.Way.Length + ahead, aside);
        return (wall.Place + wall.Up * OverPlanks, wall.Right * side, wall.Up);
    }

    /// <summary>It shows where to drag, also to him who flies towards us.</summary>
    private (Vector3 Place, Vector3 Way, Vector3 Up) BesideHisLeaf()
    {
        var right = Stage.Current.Camera.Right;
        var ahead = Vector3.Cross(right, Vector3.UnitY);
        return (Rider.Transform.Position + right * (side * BesideLeaf) + ahead * BeyondLeaf, right * side, Vector3.UnitY);
    }
}
