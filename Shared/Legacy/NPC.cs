using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>
/// Walks about near the player. A companion helps him: he goes for enemies and for what can be gathered. An enemy hunts him and his
/// companions. The blows come from the clip that he plays, which calls <see cref="Attack"/>.
/// </summary>
public sealed class NPC : Entity
{
    private const float LookRate = 1, DefaultDistance = 100, Near = 2, Regroup = 2, WanderDistance = .5f, Room = 1.4f, Running = 1,
        Standing = .1f, TurnRate = 5;
    private const int MostFound = 128;

    /// <summary>On whose side he is.</summary>
    public enum Type
    {
        Companion = 0,
        Enemy = 1,
    }

    public Type type;
    public required Animator animator;

    /// <summary>Attacks, rests and dies beside the other one.</summary>
    public Animator? generalAnimator;
    public required WalkAgent agent;
    public Vector3 moveTarget;
    public float defaultStoppingDistance = 2;
    public float maxDistanceFromPlayer = 6;

    /// <summary>How far he sees; a companion sees from where the player is.</summary>
    public float harvestableDiscoverDistance = 8;
    public float attackDistance = 2;
    public Entity? target;
    public float attackPower = 2;
    public float moveSpeed = 5, runSpeed = 10;

    /// <summary>His clips are asked for by triggers, not by switches.</summary>
    public bool animTriggers;
    public float wanderRadius = 4;

    private bool busy, moving;

    private CreatureMoves Moves => new(animator, generalAnimator, animTriggers);

    /// <summary>One blow, at the moment at which the clip hits.</summary>
    public void Attack()
    {
        if (target != null && !target.dead && Vector3.Distance(Transform.Position, target.Transform.Position) < attackDistance)
        {
            target.TakeDamage(attackPower, Transform);
            Moves.EndAttack();
        }
        else
        {
            target = null;
            Moves.Rest();
        }

        if (target != null && target.dead) target = null;
    }

    /// <summary>Anywhere within a radius on the player's ground, but not where he stands himself.</summary>
    internal static Vector3 FindPlaceBeside(Transform player, float radius)
    {
        var aside = (Dice.InSphere() * radius) with { Y = 0 };
        float distance = aside.Length();
        if (distance < Room) aside = (distance > 0 ? aside / distance : Vector3.UnitX) * Room;
        return player.Position + aside;
    }

    public void Destroy() => Object.Destroy();

    /// <summary>He flinches also when it is his last blow.</summary>
    public override void TakeDamage(float amount, Transform? attacker)
    {
        if (dead) return;
        base.TakeDamage(amount, attacker);
        Moves.Flinch();
    }

    public override void Die() => Moves.Die();

    protected override void OnEnabled() => LookAround(DisableToken).Forget();

    protected override void OnUpdate()
    {
        if (dead || agent.IsFindingWay || agent.RemainingDistance > agent.StoppingDistance) return;
        bool isAtTarget = target != null && Vector3.Distance(Transform.Position, target.Transform.Position) <= Near;
        if (!isAtTarget && agent.HasPath && agent.Velocity.LengthSquared() > Running) return;
        agent.Destination = null;

        var player = PlayerController.Instance;
        if (type == Type.Companion && player != null && Vector3.Distance(Transform.Position, player.Transform.Position) > maxDistanceFromPlayer)
        {
            target = null;
            MoveToTarget(FindPlaceBeside(player.Transform, Regroup), run: false);
        }
        else if (target != null)
        {
            Moves.Attack();
            Face(target.Transform.Position);
        }
        else if (moving && agent.Velocity.LengthSquared() < Standing)
        {
            Moves.Rest();
            moving = false;
        }

        if (!busy) Wander(DisableToken).Forget();
    }

    protected override void OnDisabled()
    {
        busy = false;
        base.OnDisabled();
    }

    private async Task LookAround(CancellationToken ct)
    {
        while (true)
        {
            await Wait.Seconds(LookRate, ct);
            if (target == null && !dead) CheckForTargets();
        }
    }

    private void CheckForTargets()
    {
        var from = type == Type.Companion && PlayerController.Exists(out var player) ? player.Transform.Position : Transform.Position;
        var found = new Collider[MostFound];
        int count = Physics.OverlapSphere(from, harvestableDiscoverDistance, found, triggers: true);
        Entity? harvestable = null;
        foreach (var collider in found.Take(count).OrderBy(collider => Vector3.DistanceSquared(from, collider.Transform.Position)))
        {
            if (!collider.IsTrigger || !collider.Object.TryGet<Entity>(out var entity) || entity.dead) continue;
            if (type == Type.Enemy && entity.Kind == Nature.Player || entity is NPC other && other.type != type)
            {
                Hunt(entity);
                return;
            }

            if (type == Type.Companion && entity.Kind == Nature.Harvestable) harvestable = entity;
        }

        if (harvestable != null) Hunt(harvestable);
    }

    private void Hunt(Entity prey)
    {
        target = prey;
        MoveToTarget(prey.Transform.Position, run: true);
    }

    /// <param name="stoppingDistance">100 stands for his own.</param>
    private void MoveToTarget(Vector3 destination, bool run, float stoppingDistance = DefaultDistance)
    {
        (busy, moving, moveTarget) = (false, true, destination);
        agent.StoppingDistance = stoppingDistance == DefaultDistance ? defaultStoppingDistance : stoppingDistance;
        agent.Speed = run ? runSpeed : moveSpeed;
        Moves.Move(run);
        agent.Destination = destination;
    }

    private void Face(Vector3 place) => Transform.TurnTo(place, Clock.Share(TurnRate));

    private async Task Wander(CancellationToken ct)
    {
        busy = true;
        await Wait.Seconds(Dice.Range(1, 6), ct);
        if (!agent.HasPath && target == null && !dead && PlayerController.Exists(out var player))
            MoveToTarget(FindPlaceBeside(player.Transform, wanderRadius), run: false, WanderDistance);
        busy = false;
    }
}
