/*
 * Passes the state of one stat to its UpgradeKey: price, coins in hand and whether a video is
 * loaded. Prices and video news arrive by separate calls, so each call stores its part and Refresh
 * redraws from all three.
 */
namespace Quandrel.MunchSwell.UI;

using Quandrel.Application.Utils;
using Quandrel.MunchSwell.Level.Player;
using Quandrel.Runtime;
using Quandrel.Shared.Upgrades;
using static MunchSwellStatic;

/// <summary>The key of one stat: its level, its price, and how it can be paid.</summary>
public sealed class MunchSwellUpgradeButtonVisual : Component
{
    private const int Sparks = 30;

    public required UpgradeType _upgradeType;
    public required UpgradeKey _key;

    private int _cost, _coins;
    private bool _isAdLoaded;

    public UpgradeType UpgradeType => _upgradeType;
    public Button Button => _key._button;

    public void SetVisuals(int level, int cost, int playerCoins, bool maxLevel)
    {
        _key._levelText.Text = "Lv." + level.ToInvariantString();
        (_cost, _coins) = (maxLevel ? UpgradeKey.TopLevel : cost, playerCoins);
        Refresh();
    }

    public void OnAdLoadStatusChange(bool loaded)
    {
        _isAdLoaded = loaded;
        Refresh();
    }

    public void PlayUpgradeEffect()
    {
        _key.Celebrate(Sparks);
        // Without an eater in the scene only the key celebrates.
        Scenes.Find<MunchSwellPlayerVisual>()?.UpgradeEffect();
    }

    /// <summary>No hand points at it: three of them would.</summary>
    private void Refresh()
    {
        // Goes first: the hidden pointer and the word "Free" have to overrule what the key has
        // drawn for itself.
        _key.Refresh(_cost, _coins, _isAdLoaded);
        _key.HidePointer();
        if (_cost == 0) _key._levelCostText.Text = "Free";
    }
}
