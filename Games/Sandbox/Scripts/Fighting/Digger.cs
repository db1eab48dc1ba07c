namespace SandBox;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>The player's axe: it swings by itself as long as there is something to dig within reach.</summary>
public sealed class Digger : SingletonBehaviour<Digger>, IStriker
{
    private const string Harvesting = "harvesting", AxeVisible = "Axe Visible", AttackSpeed = "AttackSpeed";
    private const float FirstLook = 1, LookPause = .3f, Lookout = 2;
    private const int MostSeen = 1024;

    private readonly Collider[] seen = new Collider[MostSeen];
    private readonly List<Block> near = [];
    private CharacterVisuals? cv;

    /// <summary>On the player; distances count from there.</summary>
    public required Transform digPoint;
    public float attackPower = 1;
    public float attackDistance = 2;

    /// <summary>So many blocks are hit at once.</summary>
    public int maxTargets = 1;
    public float speed = 1;

    /// <summary>The player digs.</summary>
    public bool active = true;

    /// <summary>What was found at the last look, the nearest first.</summary>
    public List<Block> targets { get; } = [];

    /// <summary>The nearest one within reach; none while nobody digs.</summary>
    public Block? Target => active && TargetsInAttackDistance() is [var first, ..] ? first : null;

    /// <summary>The blow falls.</summary>
    public void Attack()
    {
        foreach (var block in TargetsInAttackDistance().ToArray()) block.TakeDamage(attackPower, Transform, collect: true);
    }

    public void SetDigSpeed(float change)
    {
        speed += change;
        if (cv != null && cv.animator != null) cv.animator.Set(AttackSpeed, speed);
    }

    public void CheckForTargets()
    {
        if (!active) return;
        targets.Clear();
        var from = digPoint.Position;
        int count = Physics.OverlapSphere(from, attackDistance + Lookout, seen, Layers.Mask(Layers.Blocks));
        foreach (var collider in seen.AsSpan(0, count))
            if (collider.Object.Get<Block>() is { indestructible: false } block) targets.Add(block);
        Array.Clear(seen, 0, count);
        SortByDistance(targets, from);
        Mine();
    }

    /// <summary>The list is used again at the next call.</summary>
    public List<Block> TargetsInAttackDistance()
    {
        near.Clear();
        foreach (var block in targets)
        {
            if (near.Count == maxTargets) break;
            if (block != null && !block.dead && Vector3.Distance(block.Transform.Position, digPoint.Position) < attackDistance) near.Add(block);
        }

        return near;
    }

    public void Mine()
    {
        if (TargetsInAttackDistance().Count > 0) Swing(true);
        else if (cv != null && cv.animator != null && cv.animator.IsOn(Harvesting)) Swing(false);
    }

    /// <summary>Puts the axe away.</summary>
    public void Rest() => Swing(false);

    protected override void OnStarted()
    {
        if (PlayerController.Exists(out var player)) cv = player.cv;
        SetDigSpeed(0);
        Look(DestroyToken).Forget();
    }

    private async Task Look(CancellationToken ct)
    {
        await Wait.Seconds(FirstLook, ct);
        while (true)
        {
            CheckForTargets();
            await Wait.Seconds(LookPause, ct);
        }
    }

    private void Swing(bool isSwinging)
    {
        if (cv == null || cv.animator == null) return;
        cv.animator.Set(Harvesting, isSwinging);
        cv.animator.Set(AxeVisible, isSwinging);
    }

    /// <summary>By insertion, so that equally near ones keep their order.</summary>
    internal static void SortByDistance(List<Block> blocks, Vector3 from)
    {
        for (int i = 1; i < blocks.Count; i++)
        {
            var block = blocks[i];
            float distance = Distance(block);
            int to = i;
            for (; to > 0 && Distance(blocks[to - 1]) > distance; to--) blocks[to] = blocks[to - 1];
            blocks[to] = block;
        }

        float Distance(Block block) => Vector3.DistanceSquared(block.Transform.Position, from);
    }
}
