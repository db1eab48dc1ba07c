namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Slide;

/// <summary>
/// Whoever rides in the flume cannot see what lies below it: arrows on its rim point over it where one may leave it. Whoever turns away in the
/// air has an arrow beside his leaf that shows the way back, and over the leg that can still catch him as soon as that is in sight.
/// </summary>
public sealed class ShortCut : Component
{
    /// <summary>So many units before the first arrow it is spoken of.</summary>
    private const float Notice = 24;

    /// <summary>From so far away the arrows on the rim are shown.</summary>
    private const float Seen = 40;

    /// <summary>The arrows on the rim, in units down the flume and above it.</summary>
    private const float ArrowsApart = 5.5f, OverRim = 1.1f, OnRim = 1.6f;

    /// <summary>Nearer than that it would hide him.</summary>
    private const float Passed = 3;
    private const int Arrows = 3;

    private const float OverGoal = 3.8f, BesideLeaf = 1.8f, BeyondLeaf = 1.1f, BesideFlyer = 1;

    /// <summary>A flyer's goal: how far down the flume from where he left it, how much higher and lower than his way it may lie, and how fast he
    /// turns.</summary>
    private const float NearestGoal = 25, FarthestGoal = 170, GoalStep = 3, Above = .5f, Below = 5, TurnsASecond = .5f, LeastFlight = 1;

    /// <summary>Of two goals the one ahead: so many units count as much as half a turn.</summary>
    private const float HalfTurn = 40;

    /// <summary>The size over the goal for each unit that it is away, so that it never hides who flies there.</summary>
    private const float InAir = .17f;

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

    private readonly List<(Transform Sign, float At, int Side)> signs = [];
    private float away, size;
    private int side;
    private LandingAim aim = null!;

    /// <summary>The arrows on the rim are near.</summary>
    public bool IsAhead { get; private set; }

    /// <summary>As he flies, no flume would catch him, and one still can.</summary>
    public bool AsksToTurn { get; private set; }

    /// <summary>Where somebody who flies comes down, and how far down the flume that is.</summary>
    public float Leg { get; private set; }
    public Vector3 Goal => Flume.Way.At(Leg).Place;

    /// <summary>The arrows on the rim: they face those who come.</summary>
    private void BuildSigns()
    {
        foreach (var exit in Flume.Exits)
            for (int i = 0; i < Arrows; i++)
            {
                float at = exit.From + 1 + i * ArrowsApart;
                var way = Flume.Way.At(at);
                var place = new Transform
                {
                    LocalPosition = Flume.Way.Point(at, exit.Side * Flume.HalfWidth) + Vector3.UnitY * OverRim,
                    LocalRotation = Angles3.Look(way.Right * exit.Side, -way.Forward), LocalScale = default,
                };
                signs.Add((place, at, exit.Side));
                Object.Scene!.Add(new SceneObject("Sign", place) { Arrow.Airy() });
            }
    }

    /// <summary>Out of a bend one would see some on the other side of the picture than that to which they point.</summary>
    private void ShowSigns()
    {
        float his = (float)Rider.follower.Percent * Flume.Way.Length;
        foreach (var (sign, at, side) in signs)
        {
            bool isSeen = !Rider.flying && at - his is > Passed and < Seen
                && (Stage.Current.ScreenPoint(sign.Position).X - GameView.Width / 2) * side > 0;
            sign.LocalScale = new(sign.LocalScale.X.Nearing(isSeen ? OnRim : 0, Soft));
        }
    }

    protected override void OnStarted()
    {
        aim = Object.Require<LandingAim>();
        BuildSigns();
        Object.Scene!.Add(sign);
    }

    protected override void OnLateUpdate()
    {
        ShowSigns();
        IsAhead = !Rider.flying && LooksAhead();
        AsksToTurn = Rider.flying && !aim.HasFound && (IsInReach(Leg, out _) || FindsAnother());
        bool isSeen = Rider.active && AsksToTurn && !RedWood.Hides(Rider.Transform.Position), isBefore = isSeen && IsBeforeHim();
        size = size.Nearing(!isSeen ? 0 : isBefore ? away * InAir : BesideFlyer, Soft);
        sign.Transform.LocalScale = size < .05f ? default : new Vector3(size);
        if (isSeen) Point(isBefore);
    }

    private bool LooksAhead()
    {
        float at = (float)Rider.follower.Percent * Flume.Way.Length;
        foreach (var exit in Flume.Exits)
        {
            if (at < exit.From - Notice || at > exit.To) continue;
            Leg = exit.Leg;
            return true;
        }

        return false;
    }

    /// <summary>Who turned late has another leg before him now.</summary>
    private bool FindsAnother()
    {
        float left = (float)Rider.follower.Percent * Flume.Way.Length, least = float.MaxValue;
        for (float s = left + NearestGoal; s < MathF.Min(left + FarthestGoal, Flume.Way.Length); s += GoalStep)
            if (IsInReach(s, out float effort) && effort < least) (least, Leg) = (effort, s);
        return least < float.MaxValue;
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
    private bool IsBeforeHim()
    {
        var way = (Goal - Rider.Transform.Position) with { Y = 0 };
        (away, side) = (way.Length(), Vector3.Dot(way, Rider.Transform.Right) < 0 ? -1 : 1);
        return Vector3.Dot(way, Rider.Transform.Forward) > away * InSight;
    }

    private void Point(bool isBefore)
    {
        var (place, way, up) = isBefore ? OverTheGoal() : BesideHisLeaf();
        sign.Transform.Position = place + way * (Swing * size * MathF.Sin(Clock.Time * SwingsPerSecond * MathF.Tau));
        sign.Transform.Rotation = Angles3.Look(way, up);
    }

    private (Vector3 Place, Vector3 Way, Vector3 Up) OverTheGoal()
    {
        var place = Goal + Vector3.UnitY * OverGoal;
        return (place, -Vector3.UnitY, Stage.Current.Camera.Position - place);
    }

    /// <summary>It shows where to drag, also to him who flies towards us.</summary>
    private (Vector3 Place, Vector3 Way, Vector3 Up) BesideHisLeaf()
    {
        var right = Stage.Current.Camera.Right;
        var ahead = Vector3.Cross(right, Vector3.UnitY);
        return (Rider.Transform.Position + right * (side * BesideLeaf) + ahead * BeyondLeaf, right * side, Vector3.UnitY);
    }
}
