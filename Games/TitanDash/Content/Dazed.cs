namespace Quandrel.TitanDash.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// As soon as the titan has come to rest he sits there dizzily, and stars circle over him. It is a likeness: his body lies as it fell, which is
/// nothing to look at.
/// </summary>
internal sealed class Dazed : Component
{
    private const float Slow = 2, ToUs = 176, Bounce = .22f, BounceSeconds = .4f;

    private SceneObject? likeness;
    private float lastZ;

    public required TitanDashLevelVisuals Level { get; init; }

    /// <summary>What the titan wears.</summary>
    public required Outfit Outfit { get; init; }

    protected override void OnLateUpdate()
    {
        if (!Level.KickFlyFollowCamera.IsLive) return;
        var titan = Level.BossAnimator.MainRigidBody.Transform.Position;
        float speed = MathF.Abs(titan.Z - lastZ) / MathF.Max(Clock.Delta, float.Epsilon);
        lastZ = titan.Z;
        if (likeness == null)
        {
            if (speed > Slow || !Level.AnyDistancePieceReached) return;
            SitUp();
        }

        likeness!.Transform.Position = titan with { Y = 0 };
    }

    private void SitUp()
    {
        foreach (var part in Level.BossAnimator.Object.GetAllInChildren<MeshRenderer>()) part.Enabled = false;
        Object.Add(likeness = TitanFighters.Dizzy(Outfit));
        (likeness.Transform.LocalScale, likeness.Transform.Angles) = (Level.BossAnimator.Transform.Scale, new(0, ToUs, 0));
        likeness.Transform.TweenPunchScale(likeness.Transform.LocalScale * Bounce, BounceSeconds);
    }
}
