namespace SandBox;

using System.Numerics;
using Quandrel.Runtime;

/// <content>Blows, and what becomes of a block that has taken too many: smaller ones, or loot.</content>
public sealed partial class Block
{
    private const int Chips = 10;
    private const float PunchSeconds = .7f, PunchDegrees = 40, ShrinkSeconds = .3f;
    private const float DeathSeconds = .69f, DeathFlight = .7f, DeathHop = 4, DeathReach = 3, PiecePause = .03f;

    public float health = 1;

    /// <summary>How much of its model is left just before it breaks.</summary>
    public float minDamageScale = .6f;

    /// <summary>Degrees by which it may lie askew, from the start and from the first blow on.</summary>
    public float randomRotation, damageRandomRotation;

    /// <summary>What flies off under a blow.</summary>
    public Template<Particles>? damageParticles;

    /// <summary>It breaks into such blocks, one for each of its cells.</summary>
    public Template<Block>? blockToBreakInto;

    /// <summary>The pieces are loose like sand.</summary>
    public bool breakToCascading;

    /// <summary>The pieces are collected at once, one after the other.</summary>
    public bool breakToDeadBlocks;

    private Particles? chips;
    private Tween? rotTween;
    private Transform? leaning, upright;
    private bool damageRotated;

    public float originalHealth { get; set; }
    public bool dead { get; set; }

    /// <summary>Some block was hit.</summary>
    public static event Action<Block>? Hurt
    {
        add => World.Current.Get<Notices>().Hurt += value;
        remove => World.Current.Get<Notices>().Hurt -= value;
    }

    /// <summary>Some block is gone for good; the player may have it now.</summary>
    public static event Action<Block, bool>? Died
    {
        add => World.Current.Get<Notices>().Died += value;
        remove => World.Current.Get<Notices>().Died -= value;
    }

    /// <param name="collect">What is left of it belongs to the player.</param>
    public void TakeDamage(float amount, Transform? attacker, bool collect)
    {
        if (dead) return;
        health -= amount;
        AnimTakeDamage(attacker, animateScale: true);
        World.Current.Get<Notices>().Hurt?.Invoke(this);
        if (health > 0) return;
        if (blockToBreakInto is not null) BreakIntoSmaller(attacker);
        else Die(collect);
    }

    public void AnimTakeDamage(Transform? attacker, bool animateScale)
    {
        if (damageRandomRotation > 0 && !damageRotated)
        {
            damageRotated = true;
            Transform.LocalAngles = Tilt(damageRandomRotation);
        }

        leaning ??= Object.FindDeep("Model")!.Transform;
        upright ??= leaning.Object.FindDeep("Model Rotator")!.Transform;
        rotTween?.Complete();
        rotTween?.Kill();
        if (attacker is not null)
        {
            var (look, place) = (upright.Rotation, Transform.Position);
            leaning.Rotation = Angles3.Look(new(place.X - attacker.Position.X, place.Y, place.Z - attacker.Position.Z));
            upright.Rotation = look;
        }

        if (damageParticles is not null && chips == null) chips = damageParticles.Create(Object);
        if (chips != null) chips.Emit(Chips);
        rotTween = leaning.TweenPunchRotation(new(PunchDegrees, 0, 0), PunchSeconds, vibrato: 4, elasticity: .4f);
        if (animateScale && minDamageScale < 1)
            leaning.TweenScale(minDamageScale + (1 - minDamageScale) * MathF.Max(health, 0) / originalHealth, ShrinkSeconds);
    }

    public void BreakIntoSmaller(Transform? attacker)
    {
        if (blockToBreakInto is null || !GridManager.Exists(out var grid)) return;
        dead = true;
        grid.blocks.Remove(this);
        var pieces = new List<Block>();
        float delay = 0;
        foreach (var at in subCoordinates)
        {
            var piece = grid.CreateBlock(blockToBreakInto, at, findFreePosition: false, ignoreBusy: true);
            if (piece == null)
            {
                Log.Info("No ");
                continue;
            }

            pieces.Add(piece);
            if (breakToCascading) (piece.solid, piece.sand) = (false, true);
            if (breakToDeadBlocks)
            {
                piece.DieWithDelay(delay).Forget();
                delay += PiecePause;
            }

            if (attacker is not null) piece.AnimTakeDamage(attacker, animateScale: false);
        }

        foreach (var piece in pieces) grid.CheckGrowth(piece, 1, instant: true);
        LoseChips();
        Object.Destroy();
    }

    /// <summary>Spins away, and leaves the grid when it lands.</summary>
    public void Die(bool collect)
    {
        dead = true;
        if (Get<Collider>() is { } body) body.Enabled = false;
        var (place, aside) = (Transform.Position, Dice.InSphere() * DeathReach);
        LoseChips();
        SpinAway();
        if (collect)
        {
            Collect(place);
            if (speedBoost && Digger.Exists(out var digger)) digger.SetDigSpeed(1);
        }

        World.Current.Get<Notices>().Died?.Invoke(this, collect);
        chain.Destroy();
        Transform.TweenJump(new(place.X + aside.X, place.Y, place.Z + aside.Z), DeathHop, DeathFlight).OnComplete(() =>
        {
            if (GridManager.Exists(out var grid)) grid.DeleteBlock(this);
        });
    }

    /// <summary>Goes straight into the bag.</summary>
    public void DieNoJump()
    {
        if (dead) return;
        dead = true;
        LoseChips();
        SpinAway();
        Collect(Transform.Position);
        World.Current.Get<Notices>().Died?.Invoke(this, true);
        if (GridManager.Exists(out var grid)) grid.DeleteBlock(this);
    }

    public async Task DieWithDelay(float delay)
    {
        await Wait.Seconds(delay, DestroyToken);
        DieNoJump();
    }

    private void Collect(Vector3 from)
    {
        if (GameManager.Exists(out var game)) game.AddBlockToInventory(Object.Name, from, Transform.Rotation, 1);
    }

    private void SpinAway()
    {
        Transform.TweenRotate(Dice.Rotation(), DeathSeconds);
        Transform.TweenScale(0, DeathSeconds).Ease(Ease.OutCubic);
    }

    /// <summary>They fall to the ground by themselves.</summary>
    private void LoseChips()
    {
        if (chips != null) chips.Finish();
        chips = null;
    }

    private sealed class Notices
    {
        public Action<Block>? Hurt;
        public Action<Block, bool>? Died;
    }
}
