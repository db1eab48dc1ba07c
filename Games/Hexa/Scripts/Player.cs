/*
 * Finds and harvests what is near in two rhythms. A loop that runs while the component is enabled
 * replaces targets every .3 seconds from a sphere wider than his reach, and OnUpdate asks each
 * frame whether any of them is alive and within attackDistance, which turns the harvesting
 * animation on or off. Attack then deals damage to those same targets in reach. Between two looks,
 * entities that leave are taken out through the Left event.
 */
namespace Hexa;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Harvests all that grows within reach, by himself.</summary>
public sealed class Player : Entity, IStriker
{
    private const float FirstLook = 1, LookRate = .3f, LookBeyond = 2, LeastWay = 1e-5f;
    private const int MostFound = 128;
    private const string Harvesting = "harvesting";

    private readonly Collider[] found = new Collider[MostFound];

    public static Player? instance => Scenes.Find<Player>();

    public float attackPower = 1;
    public float attackDistance = 2;

    /// <summary>What can be harvested nearby, the nearest first.</summary>
    public List<Entity> targets { get; private set; } = [];
    public CharacterVisuals? cv { get; private set; }

    public override Nature Kind => Nature.Player;

    /// <summary>The moment at which his tool hits.</summary>
    public void Attack()
    {
        // FindAll gives a new list, so targets may lose entries through Forget while the blows
        // fall.
        foreach (var target in TargetsInAttackDistance()) target.TakeDamage(attackPower, Transform);
    }

    public List<Entity> TargetsInAttackDistance() => targets.FindAll(IsInReach);

    public void FaceTarget(Vector3 target)
    {
        var way = target - Transform.Position;
        // Height is dropped after normalising, so a target straight above or below gives no
        // direction, like one at his own place, and he keeps his rotation.
        way = way.Length() > LeastWay ? Vector3.Normalize(way) with { Y = 0 } : default;
        if (way != default) Transform.LocalRotation = Angles3.Look(way);
    }

    public override void TakeDamage(float amount, Transform? attacker)
    {
        if (dead) return;
        base.TakeDamage(amount, attacker);
        if (attacker is not null) FaceTarget(attacker.Position);
        if (cv != null && cv.animator != null) cv.animator.Trigger("Take Damage");
    }

    public override void Die()
    {
        if (cv != null && cv.animator != null) cv.animator.Set(CharacterVisuals.ANIM_BOOL_DEAD, true);
        if (Object.TryGet<PlayerController>(out var mover)) mover.Enabled = false;
    }

    protected override void OnEnabled()
    {
        if (Manager.Exists(out var manager)) cv = manager.characterVisuals;
        Left += Forget;
        CheckForTargets(DisableToken).Forget();
    }

    protected override void OnDisabled()
    {
        Left -= Forget;
        Harvest(false);     // his look goes along into other games
        base.OnDisabled();
    }

    protected override void OnUpdate() => Harvest(!dead && targets.Exists(IsInReach));

    private void Forget(Entity entity) => targets.Remove(entity);

    private bool IsInReach(Entity target) =>
        target != null && !target.dead && Vector3.Distance(target.Transform.Position, Transform.Position) < attackDistance;

    private void Harvest(bool on)
    {
        // Writes the flag only when it differs from what the animator holds, as OnUpdate calls
        // this every frame.
        if (cv == null || cv.animator == null || cv.animator.IsOn(Harvesting) == on) return;
        cv.animator.Set(Harvesting, on);
    }

    private async Task CheckForTargets(CancellationToken ct)
    {
        await Wait.Seconds(FirstLook, ct);
        while (true)
        {
            targets = LookAround();
            await Wait.Seconds(LookRate, ct);
        }
    }

    private List<Entity> LookAround()
    {
        var place = Transform.Position;
        // Looks 2 beyond his reach, so what he walks up to between two looks is already known. The
        // buffer is reused, so only the first count entries belong to this look.
        int count = Physics.OverlapSphere(place, attackDistance + LookBeyond, found, triggers: true);
        var seen = new List<Entity>();
        foreach (var collider in found.Take(count).OrderBy(collider => Vector3.DistanceSquared(collider.Transform.Position, place)))
        {
            // Only triggers with an Entity on the same object count; his own colliders are left
            // out, and companions in the next step.
            if (!collider.IsTrigger || ReferenceEquals(collider.Object, Object) || !collider.Object.TryGet<Entity>(out var entity)) continue;
            if (entity is not NPC { type: NPC.Type.Companion }) seen.Add(entity);
        }

        return seen;
    }
}
