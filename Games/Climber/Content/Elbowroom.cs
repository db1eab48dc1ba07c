namespace Quandrel.Climbing;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// A rival slips aside along the ice from whoever hangs there too, and down from right below the player's feet or from the edge of the picture:
/// every face is seen, and the player's column is his own.
/// </summary>
public sealed class Elbowroom : Component
{
    /// <summary>Between two bodies, arms and all.</summary>
    private const float Wide = 2.3f, High = 2.4f;

    /// <summary>Whoever is still far above makes way in time: the player comes quickly.</summary>
    private const float HighForPlayer = 4;

    /// <summary>Beyond it an arm would be out of the picture; beside the shark, which is broad, better an arm than the face.</summary>
    private const float Edge = 1.45f, EdgeAtShark = 1.7f;

    private const float Pace = 4, Eager = 3, SharkWide = 2.1f, SharkHigh = 3.8f;

    /// <summary>From so far above or below he can still change sides: nobody passes before a face.</summary>
    private const float FarOff = 1.9f, Aside = .25f;

    /// <summary>Down the ice: from so far above the player on, and from below him as far as his arms reach.</summary>
    private const float Slide = 1.7f, Above = 2.9f, Below = 2.3f;

    private Shark? shark;

    public required global::Climber Climber { get; init; }

    protected override void OnStarted() => shark = Scenes.Find<Shark>();

    protected override void OnUpdate()
    {
        if (Climber.Dead || !Climber.Active) return;
        var place = Climber.Character.Position;
        float push = 0;
        foreach (var other in Everybody.Climbing)
            if (other != Climber) push += Push(place, other.Character.Position, Wide, other.IsPlayer ? HighForPlayer : High);
        float fromShark = shark == null ? 0 : Push(place, shark.Transform.Position, SharkWide, SharkHigh), edge = fromShark == 0 ? Edge : EdgeAtShark;
        push = (push + fromShark) * Eager;
        if (MathF.Abs(place.X) > edge) push = (MathF.CopySign(edge, place.X) - place.X) * Eager;
        Climber._pivotPoint.Position += new Vector3(Math.Clamp(push, -1, 1) * Pace, SlipsDown(place) ? -Slide : 0, 0) * Clock.Delta;
    }

    private static bool SlipsDown(Vector3 place)
    {
        var engine = Scenes.Find<global::ClimberEngine>();
        if (engine == null || engine.Player == null || engine.Player.Dead) return false;
        var off = place - engine.Player.Character.Position;
        return off.Y > Above || off.Y is < 0 and > -Below && MathF.Abs(off.X) < Wide;
    }

    /// <summary>To the side where he is, or in time to the one where there is more room.</summary>
    private static float Push(Vector3 place, Vector3 other, float wide, float high)
    {
        var off = place - other;
        float near = MathF.Min(1 - MathF.Abs(off.X) / wide, (1 - MathF.Abs(off.Y) / high) * 2);
        if (near <= 0) return 0;
        bool isRight = MathF.Abs(off.Y) > FarOff && MathF.Abs(other.X) > Aside ? other.X < 0 : off.X > 0;
        return isRight ? near : -near;
    }
}
