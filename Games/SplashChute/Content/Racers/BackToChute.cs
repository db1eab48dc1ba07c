namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>For a glider who would come down in the deep: finds the place at which he can best reach the chute again, if there is one.</summary>
public sealed class BackToChute : Component
{
    private const float Every = .15f, Patience = .3f, Step = .1f, Apart = 7, Clearance = .8f;

    /// <summary>Units of way that a turn of one radian takes, and how much farther down the track a place has to lie to be worth it.</summary>
    private const float TurnCost = 9, TurnWorth = 40;

    /// <summary>To come down across the chute is hard, and who is there too early flies on over it.</summary>
    private const float CrossWorth = 30, EarlyWorth = 3;

    /// <summary>Units that he should have to spare: his hand answers late.</summary>
    private const float Safe = 8;

    /// <summary>Nobody is led to where urchins wait so soon after.</summary>
    private const float BehindUrchins = 4, BeforeUrchins = 40, UrchinsCost = 500;

    private readonly (float Way, float Fall)[] path = new (float, float)[60];
    private List<float>? urchins;
    private float next;

    public required Slider Racer { get; init; }
    internal LandingMark Landing { get; init; } = null!;

    /// <summary>None while he slides, or comes down well, or can't be helped.</summary>
    public Vector3? Place { get; private set; }

    /// <summary>Where he has to go, or comes down well if he flies straight on.</summary>
    public Vector3? Goal => Place ?? (ComesDownWell ? Landing.Place : null);

    private bool ComesDownWell => Landing.Place is { } place && !MeetsUrchins(Track.Nearest(place) * Track.Length);

    private Spline Track => Racer._follower.Spline!;

    protected override void OnUpdate()
    {
        if (!Racer.IsFlying || Landing.Airborne < Patience || ComesDownWell) Place = null;
        else if (Clock.Time >= next)
        {
            next = Clock.Time + Every;
            Place = Find();
        }
    }

    private Vector3? Find()
    {
        Foresee();
        var track = Track;
        Vector3 here = Racer.CharacterWorldPosition, heading = Racer.Heading;
        float best = float.MinValue;
        Vector3? found = null;
        for (float way = 0; way < track.Length; way += Apart)
        {
            var there = track.At(way / track.Length);
            float drop = here.Y - there.Position.Y - Clearance;
            if (drop < 0) continue;
            Vector3 aside = there.Position - here, along = Vector3.Transform(Vector3.UnitZ, there.Rotation);
            float turn = Between(heading, aside), spare = ReachFor(drop) - new Vector2(aside.X, aside.Z).Length() - turn * TurnCost;
            if (spare < 0) continue;
            float worth = (spare < Safe ? (spare - Safe) * 1000 : way - spare * EarlyWorth) - turn * TurnWorth - Between(aside, along) * CrossWorth;
            if (MeetsUrchins(way)) worth -= UrchinsCost;        // still better than the deep
            if (worth > best) (best, found) = (worth, there.Position);
        }

        return found;
    }

    private bool MeetsUrchins(float way)
    {
        urchins ??= Scenes.FindAll<SlideObject>().FindAll(static row => row.ShouldNPCsAvoidObjects)
            .ConvertAll(row => (float)row.SlidePositionPercent * Track.Length);
        foreach (float row in urchins)
            if (row > way - BehindUrchins && row < way + BeforeUrchins) return true;
        return false;
    }

    /// <summary>How far he will have flown and fallen, step by step.</summary>
    private void Foresee()
    {
        float time = Landing.Airborne, way = 0, fall = 0;
        for (int i = 0; i < path.Length; i++, time += Step)
        {
            path[i] = (way, fall);
            way += Racer.Speed * Racer._flySpeedMultiplierOverTime.At(time) * Step;
            fall += Racer._flyFallSpeedOverTime.At(time) * Step;
        }
    }

    private float ReachFor(float drop)
    {
        foreach (var (way, fall) in path)
            if (fall >= drop) return way;
        return path[^1].Way;
    }

    /// <summary>Radians, seen from above.</summary>
    private static float Between(Vector3 one, Vector3 other) =>
        MathF.Abs(MathF.Atan2(one.X * other.Z - one.Z * other.X, one.X * other.X + one.Z * other.Z));
}
