namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>
/// Stands on a raft piece and fires by itself: it claims the nearest piece of the other side in its range, charges, shoots, and claims
/// again. Its other files: how it aims, how it fires and dies.
/// </summary>
public sealed partial class Cannon : Component, ITriggerEnter, ITriggerExit
{
    public float _playerChargeTimeSeconds = 3, _playerProjectileUnitsPerSecond = 5, _enemyProjectileUnitsPerSecond = 3;

    /// <summary>Turns towards the target.</summary>
    public required Transform _rotatingContainer;

    public required Template<Projectile> _cannonBall;
    public required Transform _projectileSpawnPoint;
    public required Particles _muzzleBlastParticles;

    /// <summary>Its height shows the charge: 0 to 1.</summary>
    public required Transform _chargeMeter;

    public required Template _splashEffect;

    /// <summary>All that is seen of it. It recoils, and tips over while the cannon flies into the water; the range keeps its size.</summary>
    public required Transform _modelRotator;

    /// <summary>The range on the player's raft and on another; one of them is on.</summary>
    public required CapsuleCollider _playerTriggerCollider, _enemyTriggerCollider;

    public float _enemyChargeTimeSeconds = 4;
    private Option<IRaft> _raft;
    private bool _isDying, _isShootingDisabled;

    public bool IsOnPlayerRaft => _raft.Exists(static raft => raft.IsPlayerRaft);
    public float ChargeTimeSeconds => IsOnPlayerRaft ? _playerChargeTimeSeconds : _enemyChargeTimeSeconds;
    public float ProjectileUnitsPerSecond => IsOnPlayerRaft ? _playerProjectileUnitsPerSecond : _enemyProjectileUnitsPerSecond;
    public bool IsDying => _isDying;
    public Transform Model => _modelRotator;

    /// <summary>Rafts of enemies leave each other alone.</summary>
    public static bool CanTargetRaft(Option<IRaft> myself, Option<IRaft> target) =>
        (myself, target).Join().Exists(static rafts => rafts.Item1.IsPlayerRaft != rafts.Item2.IsPlayerRaft);

    public void Setup(IRaft raft)
    {
        _raft = raft.ToOption();
        _playerTriggerCollider.Enabled = IsOnPlayerRaft;
        _enemyTriggerCollider.Enabled = !IsOnPlayerRaft;
        if (!IsOnPlayerRaft) _enemyChargeTimeSeconds = raft.CannonChargeTime;
        CannonLoop(DestroyToken).Forget();
    }

    public void DisableShooting(bool isShootingDisabled) => _isShootingDisabled = isShootingDisabled;

    protected override void OnUpdate()
    {
        ValidateCurrentTarget();
        Aim();
    }

    protected override void OnDestroyed() => ClearCurrentTarget();
}
