namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.TitanDash.UI;

/// <summary>
/// Whoever has kicked the titan runs up to him from the side as soon as he comes to rest, and cheers. It is a likeness: the runner himself waits on
/// the ring, where nothing that counts the titan's way can meet him.
/// </summary>
internal sealed class Gloating : Component
{
    private const float Slow = 5, From = 3.2f, Beside = 1.28f, Before = -.1f, Pace = 5, Arrived = .12f, ToUs = 168, ToHim = 90;

    /// <summary>So much farther away the picture is taken for each size of two who stand side by side.</summary>
    private const float PerSize = .21f, Usual = 1;

    private Vector3 offset, aim;
    private SceneObject? likeness;
    private Animator? moves;
    private float lastZ, aside;

    public required TitanDashLevelVisuals Level { get; init; }

    protected override void OnStarted() => (offset, aim) = (Level.KickFlyFollowCamera.FollowOffset, Level.KickFlyFollowCamera.LookAtOffset);

    protected override void OnLateUpdate()
    {
        bool isSeen = Level.KickFlyFollowCamera.IsLive && Scenes.Find<TitanDashWinScreenUiRoot>() == null;
        if (!isSeen)
        {
            if (likeness != null) likeness.SetActive(false);
            return;
        }

        var titan = Level.BossAnimator.MainRigidBody.Transform.Position;
        float speed = MathF.Abs(titan.Z - lastZ) / MathF.Max(Clock.Delta, float.Epsilon);
        lastZ = titan.Z;
        if (likeness == null)
        {
            if (speed > Slow || !Level.AnyDistancePieceReached) return;
            Enter();
        }

        likeness!.SetActive(true);
        aside = aside.Nearing(Beside, Pace);
        bool isThere = aside - Beside < Arrived;
        moves!.Set(FighterClips.Rejoices, isThere);
        moves.Set("moving", !isThere);
        var body = likeness.Transform;
        float size = body.LocalScale.X;
        body.Position = new Vector3(titan.X - aside * size, 0, titan.Z + Before * size);
        float share = Math.Clamp((From - aside) / (From - Beside), 0, 1), back = 1 + share * MathF.Max(0, size - Usual) * PerSize;
        Level.KickFlyFollowCamera.FollowOffset = offset * back;
        Level.KickFlyFollowCamera.LookAtOffset = Vector3.Lerp(aim, aim with { X = -Beside * size / 2 }, share);
        body.Rotation = body.Rotation.Nearing(Angles3.ToRotation(0, isThere ? ToUs : ToHim, 0), Pace * 2);
    }

    private void Enter()
    {
        var runner = Scenes.Find<TitanDashCharacterVisuals>()!;
        likeness = TitanFighters.Likeness(runner.Color);
        moves = likeness.Require<Animator>();
        Object.Add(likeness);
        (likeness.Transform.LocalScale, likeness.Transform.Angles, aside) = (runner.Transform.Scale, new(0, ToHim, 0), From);
    }
}
