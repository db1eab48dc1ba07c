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

    /// <summary>Beyond it an arm would be out of the picture.</summary>
    private const float Edge = 1.5f;

    private const float Pace = 4, Eager = 3, SharkWide = 2.1f, SharkHigh = 3.8f;

    /// <summary>From so far above he can still change sides: nobody passes before a face.</summary>
    private const float FarOff = 1.9f, Aside = .25f;

    /// <summary>Down the ice: from so far above the player on, and from right below him, but not from beside him: the race goes on.</summary>
    private const float Slide = 1.7f, Above = 2.9f, Below = 2.3f, Column = 1.025f;

    private Shark? shark;
    private global::ClimberEngine? engine;

    public required global::Climber Climber { get; init; }

    protected override void OnStarted() => (shark, engine) = (Scenes.Find<Shark>(), Scenes.Find<global::ClimberEngine>());

    protected override void OnUpdate()
    {
        if (engine == null || Climber.Dead || !Climber.Active) return;
        var place = Climber.Character.Position;
        float push = 0;
        bool isRight = place.X > 0, slipsDown = false;
        if (engine.Player != null && !engine.Player.Dead)
        {
            var player = engine.Player.Character.Position;
            isRight = HasRoomOnRight(place, player);
            slipsDown = SlipsDown(place - player);
            push = Push(place, player, Wide, HighForPlayer, isRight);
        }

        foreach (var rival in engine.Rivals)
        {
            if (rival == null || rival == Climber || rival.Dead) continue;
            var there = rival.Character.Position;
            push += Push(place, there, Wide, High, place.X > there.X);
        }

        if (shark != null) push += Push(place, shark.Transform.Position, SharkWide, SharkHigh, isRight);
        push = (MathF.Abs(place.X) > Edge ? MathF.CopySign(Edge, place.X) - place.X : push) * Eager;
        Climber._pivotPoint.Position += new Vector3(Math.Clamp(push, -1, 1) * Pace, slipsDown ? -Slide : 0, 0) * Clock.Delta;
    }

    private static bool SlipsDown(Vector3 off) => off.Y > Above || off.Y is < 0 and > -Below && MathF.Abs(off.X) < Column;

    /// <summary>The side where he is, or in time the one where there is more room. The shark waits below the player: the same holds for it.</summary>
    private static bool HasRoomOnRight(Vector3 place, Vector3 player) =>
        place.Y - player.Y > FarOff && MathF.Abs(player.X) > Aside ? player.X < 0 : place.X > player.X;

    private static float Push(Vector3 place, Vector3 other, float wide, float high, bool isRight)
    {
        var off = place - other;
        float near = MathF.Min(1 - MathF.Abs(off.X) / wide, (1 - MathF.Abs(off.Y) / high) * 2);
        return near <= 0 ? 0 : isRight ? near : -near;
    }
}
