/*
 * Shows the menu before a run and sells its two upgrades. Init ties each label and key to a live
 * value of the handle, so a purchase shows up through those values and not through the click
 * itself. Clicks count only while Idle waits for the level to start or for all screens to close.
 */
namespace Quandrel.TitanDash.UI;

using System.Globalization;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Shared.Upgrades;
using R3;

/// <summary>Stands over the waiting runner; whatever it leaves free starts the run.</summary>
public sealed class TitanDashMenuUiRoot : UIRoot<TitanDashMenuUIHandle>
{
    private const int Sparks = 35;

    public required Button _preGameRageAdButton;
    public required UpgradeKey _kickLevelKey, _wallDistanceLevelKey;
    public required Label _coinsInBankText, _levelText;

    private bool _active;

    public void OnKickLevelUpClicked() => Buy(_kickLevelKey, UIHandle.Callbacks.LevelUpKick).Forget();

    public void OnWallDistanceLevelClicked() => Buy(_wallDistanceLevelKey, UIHandle.Callbacks.LevelUpWallDistance).Forget();

    public void OnRageModeAdClick()
    {
        if (_active) UIHandle.Callbacks.RageAdvertisementPopupOpen();
    }

    protected override void Init()
    {
        _preGameRageAdButton.Clicked += OnRageModeAdClick;
        _kickLevelKey._button.Clicked += OnKickLevelUpClicked;
        _wallDistanceLevelKey._button.Clicked += OnWallDistanceLevelClicked;

        // Levels count from 0 but are shown from 1, so level 0 reads "Level 1".
        Follow(UIHandle.Level, level => _levelText.Text = "Level " + (level + 1).ToInvariantString());
        Follow(UIHandle.KickLevel, level => _kickLevelKey._levelText.Text = "LVL " + (level + 1).ToInvariantString());
        // Shows one decimal at least and two at most: 2 becomes "X 2.0" and 1.25 becomes "X 1.25".
        Follow(UIHandle.HardWallMultiplier,
            value => _wallDistanceLevelKey._levelText.Text = "X " + value.ToString("0.0#", CultureInfo.InvariantCulture));
        Follow(UIHandle.CoinsInBank, coins =>
        {
            _coinsInBankText.Text = coins.ToInvariantString();
            Refresh();
        });
        Follow(UIHandle.AdLoaded, _ => ChoosePointer());
        Follow(UIHandle.CurrentKickLevelCost, _ => ChoosePointer());
        Follow(UIHandle.CurrentWallDistanceLevelCost, _ => ChoosePointer());
    }

    protected override async Task Idle(CancellationToken ct)
    {
        _active = true;
        while (!UIHandle.LevelStarted.CurrentValue && !UIHandle.CloseAllUIs.CurrentValue) await Wait.NextFrame(ct);
        _active = false;
    }

    protected override bool HandleAndroidBackButton() => false;

    /// <summary>
    /// Runs show at once with the current value and then on each change, until the screen is
    /// destroyed.
    /// </summary>
    private void Follow<T>(ReadOnlyReactiveProperty<T> value, Action<T> show) => value.Subscribe(show).RegisterTo(DestroyToken);

    /// <summary>
    /// The steps run in order: a click outside Idle buys nothing, a refused purchase celebrates
    /// nothing, and the key is checked only after the wait, as it may be gone by then.
    /// </summary>
    private async Task Buy(UpgradeKey key, Func<Task<bool>> buy)
    {
        if (_active && await buy() && key != null) key.Celebrate(Sparks);
    }

    /// <summary>
    /// Reads all values afresh, so it does not matter which of them changed.
    /// </summary>
    private void Refresh()
    {
        int coins = UIHandle.CoinsInBank.CurrentValue;
        bool isAdLoaded = UIHandle.AdLoaded.CurrentValue;
        _kickLevelKey.Refresh(UIHandle.CurrentKickLevelCost.CurrentValue, coins, isAdLoaded);
        _wallDistanceLevelKey.Refresh(UIHandle.CurrentWallDistanceLevelCost.CurrentValue, coins, isAdLoaded);
    }

    /// <summary>Two hands that point say nothing: the upgrade that is behind keeps its own.</summary>
    private void ChoosePointer()
    {
        // The keys must be up to date before they are asked whether they point.
        Refresh();
        if (!_kickLevelKey.IsPointing || !_wallDistanceLevelKey.IsPointing) return;
        // With kick at 3 and wall distance at 1, the kick key loses its hand. On equal levels the
        // wall distance key loses it.
        bool isKickAhead = UIHandle.KickLevel.CurrentValue > UIHandle.WallDistanceLevel.CurrentValue;
        (isKickAhead ? _kickLevelKey : _wallDistanceLevelKey).HidePointer();
    }
}
