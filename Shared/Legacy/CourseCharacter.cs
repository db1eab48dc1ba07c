/*
 * Walks by agent until it touches something tagged Obstacle, which stops the agent and leaves the
 * body to physics. Once that collider is left, Recover waits and then starts the walk again
 * through Go.
 */
using Quandrel.Runtime;

/// <summary>Walks to its target, is knocked over by whatever is an obstacle, and goes on when it has recovered.</summary>
public sealed class CourseCharacter : Component, ICollisionEnter, ICollisionExit
{
    private const string Moving = "moving", TakeDamage = "Take Damage", ObstacleTag = "Obstacle";
    private const float RecoverySeconds = 3, Abyss = -.4f;

    public required Animator animator;
    public required WalkAgent agent;
    public Transform? target;

    private Collider? lastCollision;
    private Routine? recovery;

    public void OnCollisionEnter(in Impact impact)
    {
        var other = impact.Other;
        Log.Info("collided with " + other.Object);
        if (other.Object.Tag != ObstacleTag) return;
        Log.Info("collided with obtacle " + other.Object);
        agent.Enabled = false;
        lastCollision = other;
        animator.Set(Moving, false);
        animator.Trigger(TakeDamage);
        Object.Require<Body>().IsKinematic = false;
    }

    public void OnCollisionExit(Collider other)
    {
        // Only the obstacle hit last counts: after touching A and then B, leaving A starts
        // nothing.
        if (!ReferenceEquals(other, lastCollision)) return;
        recovery ??= new(this);
        recovery.Start(Recover);
    }

    protected override void OnStarted() => Go();

    private async Task Recover(CancellationToken ct)
    {
        await Wait.Seconds(RecoverySeconds, ct);
        // Whoever has fallen below the course, say to -0.5, stays down with the agent off.
        if (Transform.Position.Y < Abyss) return;
        agent.Enabled = true;
        Go();
    }

    private void Go()
    {
        if (target is null) return;
        // The position is taken once, so a target that moves later is not followed before the next
        // Go.
        agent.Destination = target.Position;
        animator.Set(Moving, true);
    }
}
