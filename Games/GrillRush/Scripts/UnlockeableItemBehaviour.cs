/*
 * Switches three optional scene objects to match the state of an item, and publishes its level,
 * cost and upgradability for others to observe. Everything changes through SetUnlocked; the item
 * decides nothing itself and relies on its caller for consistent flags.
 */
namespace Quandrel.GrillRush;

using Quandrel.GrillRush.Economy;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>Something in the scene that can be bought, with what is seen of it before, when it is for sale, and after.</summary>
public sealed class UnlockeableItemBehaviour : Component
{
    public required string _unlockName;
    public SceneObject? _unlockedContent, _lockedContent, _whileHiddenContent;

    private readonly ReactiveProperty<bool> _isUpgradeUnlocked = new(false);
    private readonly ReactiveProperty<ItemUnlockAndLevel> _unlockData = new(default);

    public string UnlockName { get => _unlockName; set => _unlockName = value; }

    public ReadOnlyReactiveProperty<ItemUnlockAndLevel> UnlockData => _unlockData;

    public ReadOnlyReactiveProperty<bool> IsUpgradeUnlocked => _isUpgradeUnlocked;

    public Option<int> NextCost => _unlockData.Value.NextCost;

    public int UpgradeLevel => _unlockData.Value.Level;

    /// <summary>Nobody has to pay for it.</summary>
    public bool HasNoLockedContent => _lockedContent == null;

    public void SetUnlocked(bool isUnlocked, bool isUnlockeable, bool isUpgradeable, ItemUnlockAndLevel unlockData)
    {
        if (_unlockedContent != null) _unlockedContent.SetActive(isUnlocked);
        if (_lockedContent != null) _lockedContent.SetActive(isUnlockeable);
        // Shown only when both flags are false. The two flags are not checked against each other,
        // so a caller that sets both shows the unlocked and the locked content together.
        if (_whileHiddenContent != null) _whileHiddenContent.SetActive(!isUnlocked && !isUnlockeable);
        // Published after the objects are switched, so observers find the scene already in its new
        // state.
        _isUpgradeUnlocked.Value = isUpgradeable;
        _unlockData.Value = unlockData;
    }
}
