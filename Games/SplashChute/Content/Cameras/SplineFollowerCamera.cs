namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Runs down the chute behind a racer and looks over the rim to the next bends. The faster he is, the nearer, lower and wider it gets; it
/// leans into bends, and when he climbs a wall it looks back over the rim, into the chute: he and all others are seen in it, and not the sea. In a
/// bend it keeps to the chute, too, instead of standing straight behind him.
/// </summary>
internal sealed class SplineFollowerCamera : Component
{
    /// <summary>How far it stays back.</summary>
    public const float Behind = 9.4f;

    private const float Above = 4.9f, NearerWhenFast = 1.9f, LowerWhenFast = 1;
    private const float LookAhead = 15, Aside = 1.1f, Inwards = .35f, RisePerUnit = .3f, LeanPerUnit = 2.6f, LeanInBends = 9;
    private const float Calm = 27, Fastest = 62, Narrow = 53, Wider = 13;

    /// <summary>
    /// So far from the middle of the chute it may stand. Of what is beyond, it yields so much, and for each unit that it yields the lens widens
    /// by so many degrees: as much of the way ahead is seen as from there.
    /// </summary>
    private const float OverChute = 4.7f, Yields = .5f, WiderInBends = 3;

    private const float Quick = 9, Slow = 3.2f, ShadowReach = 19;

    public required Slider Racer { get; init; }
    public required VirtualCamera Shot { get; init; }

    private float haste, aside, lean;
    private Vector3 ahead = Vector3.UnitZ;
    private bool wasSliding;

    protected override void OnLateUpdate()
    {
        bool begins = !wasSliding;
        wasSliding = Racer.IsSliding;
        if (Racer._follower.Spline is not { } way || !wasSliding) return;
        float share = (float)Racer.GetCachedFollowerPercent(), delta = begins ? 1 : Clock.Delta;
        SplineSample here = way.At(share), there = way.At(share + LookAhead / way.Length);
        Near(ref haste, Math.Clamp((Racer.Speed - Calm) / (Fastest - Calm), 0, 1), Racer.Speed > Calm ? Quick : Slow, delta);
        Near(ref aside, Racer._character.LocalPosition.X, Quick, delta);
        var right = Vector3.Transform(Vector3.UnitX, here.Rotation);
        var forward = Vector3.Normalize(there.Position - here.Position);
        float bend = Vector3.Dot(Vector3.Transform(Vector3.UnitZ, there.Rotation), right);
        Near(ref lean, aside * LeanPerUnit + bend * LeanInBends, Slow, delta);
        ahead = Vector3.Normalize(Vector3.Lerp(forward, ahead, MathF.Exp(-Quick * delta)));
        var flat = Vector3.Normalize(ahead with { Y = 0 });
        var middle = here.Position + Vector3.UnitY * (Racer._character.LocalPosition.Y * .5f);
        float height = Above - haste * LowerWhenFast + MathF.Abs(aside) * RisePerUnit;
        var eye = middle + right * aside * Aside - flat * (Behind - haste * NearerWhenFast) + Vector3.UnitY * height;
        var inwards = BackOverChute(way.At(share - Behind / way.Length), eye);
        Transform.Position = eye + inwards;
        float round = MathF.Max(0, bend * MathF.Sign(aside));      // from the inner wall it looks further round the bend
        var target = middle + right * aside * (Inwards + round) + ahead * LookAhead * .6f;
        Transform.Rotation = Angles3.Look(target - Transform.Position) * Angles3.ToRotation(0, 0, lean);
        Shot.FieldOfView = Narrow + haste * Wider + inwards.Length() * WiderInBends;
        Shade(Racer.CharacterWorldPosition + ahead * 9);
    }

    /// <summary>From a place beside the chute towards the nearest one from which the chute, and not what lies below it, fills the picture.</summary>
    private static Vector3 BackOverChute(in SplineSample chute, Vector3 eye)
    {
        var right = Vector3.Normalize(Vector3.Transform(Vector3.UnitX, chute.Rotation) with { Y = 0 });
        float beside = Vector3.Dot(eye - chute.Position, right);
        return right * (Math.Clamp(beside, -OverChute, OverChute) - beside) * Yields;
    }

    /// <summary>Shadows are sharp around the one whom all look at.</summary>
    internal static void Shade(Vector3 place)
    {
        var air = Stage.Current.Mood;
        (air.ShadowCentre, air.ShadowReach) = (place, ShadowReach);
    }

    private static void Near(ref float value, float goal, float pace, float seconds) => value = float.Lerp(goal, value, MathF.Exp(-pace * seconds));
}
