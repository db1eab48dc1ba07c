/*
 * Tracks how much has been paid towards the next step of a thing, and shows it at the unlock spot
 * and the upgrade spot. Stepping on either spot leads to RequestPayment, which hands this object
 * to the deposit handler as the sink. Payments come back through Spend, which changes only the
 * local count and the labels. When the unlock item publishes new data, ShowProgress replaces that
 * count with the stored one.
 */
namespace Quandrel.GrillRush.Economy;

using System.Numerics;
using Quandrel.GrillRush.Animations;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Sells the thing on its object, and its upgrades, to who pays at its spots.</summary>
public sealed class UnlockBehaviour : Component, IMoneySink
{
    private const int Vibrato = 4;
    private const float StationPunchSeconds = 0.5f, SpotPunchSeconds = 0.3f;

    private static readonly Vector3 Punch = new(0.3f);

    public required UnlockeableItemBehaviour _unlockItem;
    public required UnlockUIBehaviour? _unlockUIBehaviour;

    /// <summary>Swells when an upgrade is bought.</summary>
    public Transform? _upgradeAnimationRoot;

    private UpgradeableItemBehaviour? _upgradeableItemBehaviour;
    private int _paidCost;
    private IMoneyDepositHandler? _moneyDepositHandler;

    public int CurrentSpend => _paidCost;

    /// <summary>
    /// With a cost of 50 and 20 paid, 30 are left.
    /// </summary>
    public int LeftToSpend => TotalCost - _paidCost;

    /// <summary>
    /// An absent next cost counts as 0, so a thing at its last level asks for nothing more.
    /// </summary>
    public int TotalCost => _unlockItem.NextCost.GetOrElse(0);

    public string UnlockId => _unlockItem.UnlockName;

    public int UpgradeLevel => _unlockItem.UpgradeLevel;

    public Vector3 Position
    {
        get
        {
            // Once upgrades are open the player pays at the upgrade spot, so that position goes
            // first; the station itself is the last resort.
            if (_unlockItem.IsUpgradeUnlocked.CurrentValue && _upgradeableItemBehaviour != null)
                return _upgradeableItemBehaviour.UpgradeUIBehaviour.Transform.Position;
            return _unlockUIBehaviour != null ? _unlockUIBehaviour.Transform.Position : Transform.Position;
        }
    }

    /// <summary>
    /// May run before OnStarted: the upgrade part is still null then, and RefreshLabels skips it.
    /// </summary>
    public void Setup(IMoneyDepositHandler moneyDepositHandler)
    {
        _moneyDepositHandler = moneyDepositHandler;
        RefreshLabels();
    }

    public void Spend(int amount)
    {
        // Added unchecked, so the caller keeps the amount within LeftToSpend. With 20 of 50 paid,
        // Spend(10) makes it 30 of 50.
        _paidCost += amount;
        RefreshLabels();
    }

    /// <summary>
    /// A station without such an animation yields a finished task, so the caller can await it
    /// either way.
    /// </summary>
    public Task AnimateUnlock(CancellationToken ct) => Object.Get<IUnlockableItemAnimation>()?.Animate(ct) ?? Task.CompletedTask;

    public Task AnimateEntranceUnlock(CancellationToken ct) => Object.Get<IEntranceUnlockAnimation>()?.Animate(ct) ?? Task.CompletedTask;

    public Task AnimateUpgrade(CancellationToken ct)
    {
        // The two punches are started and not awaited; the returned task covers only the station's
        // own animation.
        _upgradeAnimationRoot?.TweenPunchScale(Punch, StationPunchSeconds, Vibrato);
        if (_upgradeableItemBehaviour != null)
            _upgradeableItemBehaviour.UpgradeUIBehaviour.Transform.TweenPunchScale(Punch, SpotPunchSeconds, Vibrato);
        return Object.Get<IUpgradeableItemAnimation>()?.Animate(ct) ?? Task.CompletedTask;
    }

    protected override void OnStarted()
    {
        // Looked up before the subscriptions below, because subscribing to a reactive property
        // delivers its current value at once and ShowUpgradeSpot needs this field by then.
        _upgradeableItemBehaviour = Object.Get<UpgradeableItemBehaviour>();
        if (_unlockUIBehaviour == null)
        {
            // Without the unlock spot nothing is subscribed, the upgrade spot included.
            Log.Error("Unlock UI Behaviour was missing for " + Object.Name);
            return;
        }

        _unlockUIBehaviour.OnCharacterTriggerEnter += RequestPayment;
        if (_upgradeableItemBehaviour != null) _upgradeableItemBehaviour.OnUpgradeRequested += RequestPayment;
        // These two subscriptions end with DestroyToken, which is why OnDestroyed removes only the
        // plain events.
        _unlockItem.IsUpgradeUnlocked.Subscribe(ShowUpgradeSpot).RegisterTo(DestroyToken);
        _unlockItem.UnlockData.Subscribe(ShowProgress).RegisterTo(DestroyToken);
    }

    protected override void OnDestroyed()
    {
        if (_unlockUIBehaviour != null) _unlockUIBehaviour.OnCharacterTriggerEnter -= RequestPayment;
        if (_upgradeableItemBehaviour != null) _upgradeableItemBehaviour.OnUpgradeRequested -= RequestPayment;
    }

    private void ShowUpgradeSpot(bool isUpgradeUnlocked)
    {
        if (_upgradeableItemBehaviour != null) _upgradeableItemBehaviour.UpgradeUIBehaviour.SetIsShown(isUpgradeUnlocked);
    }

    private void ShowProgress(ItemUnlockAndLevel data)
    {
        // Set before the labels are refreshed, since they read it. After a purchase this is also
        // what starts the count for the next step.
        _paidCost = data.SpentCurrency;
        if (_upgradeableItemBehaviour != null) _upgradeableItemBehaviour.UpdateStatsOnLevel(data.Level);
        RefreshLabels();
    }

    private void RefreshLabels()
    {
        if (_unlockUIBehaviour != null) _unlockUIBehaviour.UpdateFillAndText(_paidCost, TotalCost);
        if (_upgradeableItemBehaviour != null) _upgradeableItemBehaviour.UpgradeUIBehaviour.UpdateFillAndText(_paidCost, TotalCost);
    }

    /// <summary>
    /// Does nothing until Setup has supplied a handler.
    /// </summary>
    private void RequestPayment() => _moneyDepositHandler?.DepositMoney(this);
}
