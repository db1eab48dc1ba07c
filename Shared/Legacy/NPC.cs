using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>
/// Walks about near the player. A companion helps him: he goes for enemies and for what can be gathered. An enemy hunts him and his
/// companions. The blows come from the clip that he plays, which calls <see cref="Attack"/>.
/// </summary>
public sealed class NPC : Entity
{
    private const float LookRate = .25f, DefaultDistance = 100, Near = 2, Regroup = 2, WanderDistance = .5f, Room = 1.15f, Depth = .3f, Beside = 1.1f,
        Running = 1, Standing = .1f, TurnRate = 5;
    /// <summary>So near to the line from us to the player, and so far behind him, a friend hides or is hidden.</summary>
    private const float Covering = .9f, Behind = 1.2f;

    /// <summary>Of the picture's width: nearer to its edge he is not seen whole.</summary>
    private const float Edge = .11f;

    private const int MostFound = 128, LooksPerSearch = 4;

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

    /// <summary>Within a radius, rather beside the player as we see him than before or behind him, and not where he stands himself.</summary>
    internal static Vector3 FindPlaceBeside(Transform player, float radius)
    {
        var any = Dice.InSphere() * radius;
        return PlaceBeside(player, MathF.CopySign(MathF.Max(Room, MathF.Abs(any.X)), any.X), any.Z * Depth);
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
            MoveToTarget(FindOwnPlace(player.Transform), run: false, WanderDistance);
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
        for (int looks = 1; ;)
        {
            await Wait.Seconds(LookRate, ct);
            if (looks++ % LooksPerSearch == 0 && target == null && !dead) CheckForTargets();
            if (type == Type.Companion && !dead && target == null && !agent.HasPath && PlayerController.Exists(out var player)
                && (Hides(player.Transform.Position) || StandsOnWrongSide(player.Transform)))
                MoveToTarget(FindOwnPlace(player.Transform), run: false, WanderDistance);
        }
    }

    private static Vector3 PlaceBeside(Transform player, float aside, float ahead)
    {
        var camera = Stage.Current.Camera;
        return player.Position + (camera.Right with { Y = 0 }).Direction() * aside + (camera.Forward with { Y = 0 }).Direction() * ahead;
    }

    private static bool IsCutOff(Vector3 place)
    {
        float room = GameView.Beside - GameView.Width * Edge, seen = Stage.Current.CurvedScreenPoint(place).X;
        return seen < -room || seen > GameView.Width + room;
    }

    private float SideOf(Transform player) => Vector3.Dot(Transform.Position - player.Position, Stage.Current.Camera.Right) < 0 ? -1 : 1;

    /// <summary>At the edge of the picture, while there is room beyond the player.</summary>
    private bool StandsOnWrongSide(Transform player)
    {
        float side = SideOf(player);
        return IsCutOff(PlaceBeside(player, side * Beside, 0)) && !IsCutOff(PlaceBeside(player, -side * Beside, 0));
    }

    /// <summary>
    /// At the player's side, where he is seen whole: on the side on which he is if there is room, behind those who were there before him.
    /// </summary>
    private Vector3 FindOwnPlace(Transform player)
    {
        var right = Stage.Current.Camera.Right;
        float side = StandsOnWrongSide(player) ? -SideOf(player) : SideOf(player);
        int before = 0;
        foreach (var other in Scenes.FindAll<NPC>())
        {
            if (other == this) break;
            if (other.type == Type.Companion && Vector3.Dot(other.Transform.Position - player.Position, right) * side > 0) before++;
        }

        return PlaceBeside(player, side * Beside * (1 + before * .75f), before * Depth);
    }

    /// <summary>A friend who stands between the player and us, or peeps out from behind him.</summary>
    private bool Hides(Vector3 player)
    {
        var (camera, way) = (Stage.Current.Camera, Transform.Position - player);
        return MathF.Abs(Vector3.Dot(way, camera.Right)) < Covering && Vector3.Dot(way, camera.Forward) is < Behind and > -Regroup;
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
            MoveToTarget(type == Type.Companion ? FindOwnPlace(player.Transform) : FindPlaceBeside(player.Transform, wanderRadius), run: false,
                WanderDistance);
        busy = false;
    }
}
