namespace SandBox;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>
/// A creature that walks over the land of blocks. It runs to what all of them want, and chews its way through where none leads there; where there
/// is no such thing it strolls around the player.
/// </summary>
public sealed class NPC : Entity, ITriggerEnter
{
    private const float Usual = 100, ToTheEnd = .1f, WanderNear = .5f, Slack = .1f, Running = 1, Resting = .1f, TurnRate = 5;
    private const int LeastWait = 1, MostWait = 6;

    public enum Type { Companion, Enemy }

    public Type type;
    public required Animator animator;

    /// <summary>For those who are moved by triggers.</summary>
    public Animator? generalAnimator;
    public required WalkAgent agent;
    public float defaultStoppingDistance = 2;
    public float attackDistance = 2;
    public float attackPower = 2;
    public float moveSpeed = 5;
    public float runSpeed = 10;

    /// <summary>Its animators know triggers; else switches.</summary>
    public bool animTriggers;
    public float wanderRadius = 4;

    private bool busy, moving;

    /// <summary>What it attacks.</summary>
    public Block? target { get; private set; }

    /// <summary>What it wants.</summary>
    public Block? goal { get; private set; }

    /// <summary>What it has met on its way.</summary>
    public List<Block> blockTargets { get; } = [];

    /// <summary>It was hit; the last time, it is dead.</summary>
    public event Action? Hurt;

    private CreatureMoves Moves => new(animator, generalAnimator, animTriggers);

    public override void TakeDamage(float amount, Transform? attacker)
    {
        if (dead) return;
        base.TakeDamage(amount, attacker);
        Moves.Flinch();
        Hurt?.Invoke();
    }

    /// <summary>It lies there until its last clip calls <see cref="Destroy"/>.</summary>
    public override void Die()
    {
        agent.Destination = null;
        Moves.Die();
    }

    public void Destroy() => Object.Destroy();

    /// <param name="stoppingDistance">Exactly 100 stands for the usual one.</param>
    public void MoveToTarget(Vector3 target, bool run, float stoppingDistance)
    {
        (busy, moving) = (false, true);
        agent.StoppingDistance = stoppingDistance == Usual ? defaultStoppingDistance : stoppingDistance;
        agent.Speed = run ? runSpeed : moveSpeed;
        Moves.Move(run);
        agent.Destination = target;
    }

    /// <summary>A way leads all along.</summary>
    public bool CanReachPosition(Vector3 position) =>
        GridManager.Exists(out var grid) && grid.surface != null && grid.surface.CanReach(Transform.Position, position);

    public void FaceTarget(Vector3 target) => Transform.TurnTo(target, Clock.Share(TurnRate));

    /// <summary>A block that comes within its reach is worth a bite, if nothing better can be reached.</summary>
    public void OnTriggerEnter(Collider other)
    {
        if (dead || other.Object.Get<Block>() is not { indestructible: false } block || !IsWithin(block, attackDistance)
            || blockTargets.Contains(block)) return;
        blockTargets.Add(block);
        if (!busy) AttackNearestTarget();
    }

    /// <summary>Its bite, when the clip says so.</summary>
    public void Attack()
    {
        if (dead) return;
        if (target != null && !target.dead && IsWithin(target, attackDistance))
        {
            target.TakeDamage(attackPower, Transform, collect: false);
            Moves.EndAttack();
        }
        else
        {
            target = null;
            Moves.Rest();
        }

        if (target != null && target.dead)
        {
            blockTargets.Remove(target);
            target = null;
        }

        AttackNearestTarget();
    }

    protected override void OnStarted()
    {
        originalHealth = health;
        if (!GridManager.Exists(out var grid)) return;
        grid.GroundChanged += TryAgain;
        grid.Placed += Notice;
        foreach (var block in grid.blocks) Notice(block);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        busy = false;       // whatever it waited for has ended
    }

    protected override void OnDestroyed()
    {
        if (!GridManager.Exists(out var grid)) return;
        grid.GroundChanged -= TryAgain;
        grid.Placed -= Notice;
    }

    protected override void OnUpdate()
    {
        if (dead || agent.IsFindingWay || agent.RemainingDistance > agent.StoppingDistance) return;
        float speed = agent.Velocity.LengthSquared();
        if ((target == null || !IsWithin(target, defaultStoppingDistance)) && agent.HasPath && speed > Running) return;
        if (target != null && IsWithin(target, attackDistance))
        {
            Moves.Attack();
            FaceTarget(target.Transform.Position);
        }
        else if (!busy && moving && speed < Resting)
        {
            Moves.Rest(stopsAttack: false);
            moving = false;
        }
        else if (goal == null && !busy)
        {
            busy = true;
            Wander().Forget();
        }
    }

    /// <summary>It wants the first such thing that it sees, and when that is gone, the next.</summary>
    private void Notice(Block block)
    {
        if (dead || !block.enemyGoal || block.dead || goal != null && !goal.dead) return;
        goal = block;
        CheckNextTask();
    }

    private void CheckNextTask()
    {
        if (goal != null && !goal.dead) SetAndMoveToTarget(goal);
    }

    /// <summary>New ground may have a way where there was none.</summary>
    private void TryAgain()
    {
        if (!dead && goal != null && target == goal && !agent.HasPath && !IsWithin(goal, attackDistance)) CheckNextTask();
    }

    /// <summary>What can be reached is worth more than whatever stands around.</summary>
    private void AttackNearestTarget()
    {
        if (goal != null && !goal.dead && CanReachPosition(goal.Transform.Position))
        {
            CheckNextTask();
            return;
        }

        busy = true;
        agent.Destination = null;
        blockTargets.RemoveAll(block => block == null || block.dead || !IsWithin(block, attackDistance + Slack, orAt: true));
        if (blockTargets.Count > 0)
        {
            Digger.SortByDistance(blockTargets, Transform.Position);
            SetAndMoveToTarget(blockTargets[0]);
            FaceTarget(blockTargets[0].Transform.Position);
            Moves.Attack();
            return;
        }

        Log.Info("No targets to attack");
        busy = false;
        CheckNextTask();
    }

    /// <summary>Where no way leads all along, it runs right up to what stands between.</summary>
    private void SetAndMoveToTarget(Block block)
    {
        target = block;
        var place = block.Transform.Position;
        MoveToTarget(place, run: true, CanReachPosition(place) ? Usual : ToTheEnd);
    }

    private async Task Wander()
    {
        await Wait.Seconds(Dice.Range(LeastWait, MostWait), DisableToken);
        if (!agent.HasPath && target == null && !dead && PlayerController.Exists(out var player))
            MoveToTarget(player.Transform.Position + Dice.InSphere() * wanderRadius, run: false, WanderNear);
        busy = false;
    }

    private bool IsWithin(Block block, float distance, bool orAt = false)
    {
        float away = Vector3.Distance(block.Transform.Position, Transform.Position);
        return away < distance || orAt && away == distance;
    }
}
