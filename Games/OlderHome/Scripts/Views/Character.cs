/*
 * Sends a walk agent to a point and keeps the walking animation in step with it. MoveToTarget
 * starts agent, animator and visuals; OnUpdate stops the latter two once the agent has arrived.
 * The visuals come from the Manager, at once on enabling or after a short wait, so cv may be null
 * and is checked before use.
 */
namespace Home;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Walks through the home to where one taps. The player's look follows him meanwhile.</summary>
public sealed class Character : Component
{
    /// <summary>As a stopping distance: his own.</summary>
    public const float UsualDistance = 100;

    private const float ReferenceDelay = .01f, TurnRate = 5;
    private const string Moving = "moving";

    public required WalkAgent agent;
    public Animator? animator;

    /// <summary>Turned by <see cref="FaceTarget"/>.</summary>
    public required Transform rotator;
    public Vector3 moveTarget;
    public float defaultStoppingDistance = 2;
    public CharacterVisuals? cv;

    public void MoveToTarget(Vector3 target, float stoppingDistance)
    {
        // UsualDistance is a mark, not a length: with the defaults, 100 becomes 2, while 99 stays
        // 99.
        agent.StoppingDistance = stoppingDistance == UsualDistance ? defaultStoppingDistance : stoppingDistance;
        if (animator != null) animator.Set(Moving, true);
        if (cv != null) cv.AnimMove();
        moveTarget = target;
        agent.Destination = target;
    }

    public void FaceTarget(Vector3 target) => rotator.TurnTo(target, Clock.Share(TurnRate));

    public void FaceTargetImmediate(Vector3 target) => rotator.TurnTo(target);

    protected override void OnEnabled()
    {
        if (Manager.Exists(out _)) SetReferences();
        else SetReferencesSoon(DisableToken).Forget();
    }

    protected override void OnUpdate()
    {
        if (agent.IsFindingWay || agent.RemainingDistance > agent.StoppingDistance) return;
        // Compares squares, so the limit is a speed of 1: who is near enough but still faster goes
        // on walking.
        if (agent.HasPath && agent.Velocity.LengthSquared() > 1) return;
        if (animator != null) animator.Set(Moving, false);
        if (cv != null) cv.AnimStopMove();
    }

    private async Task SetReferencesSoon(CancellationToken ct)
    {
        // Disabling cancels the wait, so that no references are set afterwards.
        await Wait.Seconds(ReferenceDelay, ct);
        SetReferences();
    }

    private void SetReferences()
    {
        if (!Manager.Exists(out var manager) || manager.characterVisuals == null) return;
        cv = manager.characterVisuals;
        cv.SetTrackingPoint(Transform);
    }
}
