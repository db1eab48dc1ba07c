/*
 * Moves a character about until it is cut. Watch looks at the player's distance every half second
 * and sets the agent's destination, either away from him or, now and then, to a place nearby.
 * Disable ends this for good, and OnUpdate only passes the agent's movement on to the animator.
 */
using System.Numerics;
using Quandrel.Runtime;

/// <summary>Strolls about, and runs as soon as the player comes near; until somebody cuts him.</summary>
public sealed class SlicerNPC : Component
{
    private const string Moving = "moving";
    private const float CheckSeconds = .5f, StrollFrom = .8f, StandingSpeed = .1f, GroundWithin = 5;

    public required Animator animator;
    public required WalkAgent agent;

    /// <summary>From whom he runs.</summary>
    public required Transform player;
    public float avoidDistance = 4;

    /// <summary>How far away the place is to which he runs.</summary>
    public required float multiplyBy;
    public float wanderRadius = 2;

    private WalkGround? ground;

    public bool _disabled { get; private set; }

    public void RunFrom()
    {
        var place = Transform.Position;
        var way = place - player.Position;
        // Standing exactly on the player leaves no direction, and normalizing zero would give NaN,
        // so he runs straight ahead instead.
        var goal = place + (way.LengthSquared() > 0 ? Vector3.Normalize(way) : Transform.Forward) * multiplyBy;
        if (ground != null && ground.FindNearest(goal, GroundWithin, out var found)) agent.Destination = found;
    }

    public void Disable()
    {
        _disabled = true;
        agent.Destination = null;
    }

    protected override void OnStarted()
    {
        ground = Scenes.Find<WalkGround>();
        Watch(DestroyToken).Forget();
    }

    protected override void OnUpdate()
    {
        // The speed is squared, so .1 means he counts as moving from about .32 units per second.
        if (!_disabled) animator.Set(Moving, agent.Velocity.LengthSquared() > StandingSpeed);
    }

    private async Task Watch(CancellationToken ct)
    {
        while (!_disabled)
        {
            await Wait.Seconds(CheckSeconds, ct);
            // He may have been cut during the wait, and a new destination would set him walking
            // again.
            if (!_disabled) CheckIfTooClose();
        }
    }

    private void CheckIfTooClose()
    {
        if (Vector3.Distance(Transform.Position, player.Position) < avoidDistance) RunFrom();
        else if (Dice.Value > StrollFrom) agent.Destination = Transform.Position + Dice.InSphere() * wanderRadius;
    }
}
