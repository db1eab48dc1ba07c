namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>In the fight both turn their faces a little to whoever looks on, however a blow throws their bodies round.</summary>
internal sealed class Glancing : Component
{
    private const float PerSecond = 6, Most = 78;

    private float turn;

    public required Animator Moves { get; init; }
    public required Transform Neck { get; init; }

    /// <summary>Degrees.</summary>
    public required float Turn { get; init; }

    /// <summary>Rests meanwhile: nobody looks over his shoulder while he is being hit.</summary>
    public GlancesBack? Back { get; init; }

    protected override void OnLateUpdate()
    {
        bool fights = Moves.IsOn("Combat Stance") && Moves.Enabled;
        if (Back != null) Back.Enabled = !fights;
        turn += ((fights ? Turn : 0) - turn) * Clock.Share(PerSecond);
        if (!Moves.Enabled) return;
        float twist = fights ? Heading(Neck.Parent!.Forward) - Heading(Transform.Forward) : 0;
        Neck.LocalAngles = new(0, Math.Clamp(turn - MathF.IEEERemainder(twist, 360), -Most, Most), 0);
    }

    private static float Heading(Vector3 way) => MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;
}
