namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>In the fight both turn their faces to whoever looks on, from wherever, and hold them level, however a blow throws their bodies.</summary>
internal sealed class Glancing : Component
{
    private const float PerSecond = 6, Level = .85f;

    /// <summary>Degrees by which a face still looks past us, to the other one; and by which a head turns at most.</summary>
    private const float Past = 37, Most = 80;

    private float share;
    private bool fought;

    public required Animator Moves { get; init; }
    public required Transform Neck { get; init; }

    /// <summary>Rests meanwhile, for nobody looks over his shoulder while he is being hit; and while he waits, with his face to us anyhow.</summary>
    public GlancesBack? Back { get; init; }

    protected override void OnLateUpdate()
    {
        bool fights = Moves.IsOn("Combat Stance") && Moves.Enabled;
        if (Back != null) Back.Enabled = !fights && Moves.StateOf() != FighterClips.Waiting;
        if (fights && !fought) Neck.Object.Find("Head")!.Transform.LocalAngles = Figure.HeadTip;      // as he held it when he looked back to us
        fought = fights;
        share += ((fights ? 1 : 0) - share) * Clock.Share(PerSecond);
        if (!Moves.Enabled) return;
        Neck.LocalRotation = Quaternion.Identity;
        if (!fights) return;
        float own = Heading(Transform.Forward), towards = Angles3.Difference(own, Heading(Stage.Current.Camera.Position - Transform.Position));
        float turn = MathF.CopySign(Math.Clamp(MathF.Abs(towards) - Past, 0, Most), towards);
        Neck.Rotation = Quaternion.Slerp(Neck.Rotation, Angles3.ToRotation(0, own + turn, 0), Level * share);
    }

    private static float Heading(Vector3 way) => MathF.Atan2(way.X, way.Z) * 180 / MathF.PI;
}
