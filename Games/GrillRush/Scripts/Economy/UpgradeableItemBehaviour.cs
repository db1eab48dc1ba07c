namespace Quandrel.GrillRush.Economy;

using Quandrel.Runtime;

/// <summary>Makes the station on its object faster and larger with each level, and has a spot of its own at which that is paid.</summary>
public sealed class UpgradeableItemBehaviour : Component
{
    public required UnlockUIBehaviour _upgradeUIBehaviour;

    /// <summary>The station's interval by level, from 1.</summary>
    public required int[] _speedUpgradesInMilliseconds;

    private ISpeedAdjustable? _target;
    private IStorageAdjustable? _storageAdjustable;

    public event Action? OnUpgradeRequested;

    public UnlockUIBehaviour UpgradeUIBehaviour => _upgradeUIBehaviour;

    public TimeSpan SpeedForLevel(int level) =>
        TimeSpan.FromMilliseconds(_speedUpgradesInMilliseconds[Math.Clamp(level - 1, 0, _speedUpgradesInMilliseconds.Length - 1)]);

    public void UpdateStatsOnLevel(int level)
    {
        _target?.UpdateSpeedByUpgrade(SpeedForLevel(level));
        _storageAdjustable?.UpdateStorageByUpgrade(level);
    }

    protected override void OnCreated()
    {
        _upgradeUIBehaviour.OnCharacterTriggerEnter += RequestUpgrade;
        _target = Object.GetInChildren<ISpeedAdjustable>(includeInactive: true);
        _storageAdjustable = Object.GetInChildren<IStorageAdjustable>(includeInactive: true);
        if (_target is null) Log.Error($"UpgradeableItemBehaviour missing ISpeedAdjustable object: \"{Object.Path}\"");
    }

    protected override void OnDestroyed() => _upgradeUIBehaviour.OnCharacterTriggerEnter -= RequestUpgrade;

    private void RequestUpgrade() => OnUpgradeRequested?.Invoke();
}
