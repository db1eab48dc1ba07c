namespace Hexa;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A tree, a rock or a vein of gems: gives a piece with each blow, shrinks, and hops away when nothing is left.</summary>
public sealed class Harvestable : Entity
{
    private const int Chips = 10;
    private const float Used = .4f, ShrinkSeconds = .3f, Hop = 4, HopSeconds = .7f, SpinSeconds = .69f, HopFar = 3;

    private static readonly Vector3 Lean = new(40, 0, 0);

    public required Particles damageParticles;
    public required Template<WorldResource> resourceTemplate;

    private Transform? model;

    public override Nature Kind => Nature.Harvestable;

    public override void TakeDamage(float amount, Transform? attacker)
    {
        if (dead) return;
        if (attacker is not null) TurnFrom(attacker.Position);
        damageParticles.Emit(Chips);
        if (model is not null)
        {
            model.CompleteTweens();
            model.TweenPunchRotation(Lean, .7f, vibrato: 4, elasticity: .4f);
        }

        SpawnResource();
        base.TakeDamage(amount, attacker);
        model?.TweenScale(MathF.Max(health, 0) / originalHealth * (1 - Used) + Used, ShrinkSeconds);
    }

    public override void Die()
    {
        Transform.TweenRotate(Dice.Rotation(), SpinSeconds);
        Transform.TweenScale(0, SpinSeconds);
        Transform.TweenJump(Nearby(), Hop, HopSeconds).OnComplete(Object.Destroy);
    }

    public void SpawnResource()
    {
        var resource = resourceTemplate.Create(Transform.Position, Quaternion.Identity);
        resource.col.Enabled = false;
        resource.Transform.TweenRotate(Dice.Rotation(), SpinSeconds);
        resource.Transform.TweenJump(Nearby(), Hop, HopSeconds).OnComplete(() => resource.col.Enabled = true);
    }

    protected override void OnStarted()
    {
        originalHealth = health;
        model = Quandrel.Legacy.Utilities.RecursiveFindChild(Transform, "Model");
    }

    /// <summary>Nobody who aims at it is told: it is gone with the next look around.</summary>
    protected override void OnDisabled() { }

    /// <summary>So that it leans away from the blow, while its look stays as it is.</summary>
    private void TurnFrom(Vector3 attacker)
    {
        var away = (Transform.Position - attacker) with { Y = 0 };
        if (model is null || away.LengthSquared() < 1e-6f
            || Quandrel.Legacy.Utilities.RecursiveFindChild(Transform, "Model Rotator") is not { } rotator) return;
        rotator.Object.SetParent(null);
        Transform.Rotation = Angles3.Look(away);
        rotator.Object.SetParent(model.Object);
    }

    private Vector3 Nearby()
    {
        var (place, way) = (Transform.Position, Dice.InSphere() * HopFar);
        return place + way with { Y = 0 };
    }
}
