/*
 * Fills the skin screen with one key for each skin state and keeps both currency labels current
 * until the screen is destroyed. Init builds the keys, and Idle then waits for the back button or
 * the order to close. A press on a key runs OpenSkin beside that wait: it opens the popup through
 * the callbacks, then redraws the keys and the count from what has changed. The list of keys made
 * in Init is shared by all these steps.
 */
namespace Quandrel.MunchSwell.UI;

using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using R3;

/// <summary>A key for each skin; each opens a screen of its own.</summary>
public sealed class MunchSwellSkinsUiRoot : UIRoot<MunchSwellSkinsUIHandle>
{
    public required Label _skinCountText, _gameCurrencyText, _premiumCurrencyText;
    public required Button _backButton;
    public required Template<SkinButtonVisual> _skinButtonTemplate;
    public required SceneObject _skinButtonParent;

    private readonly List<SkinButtonVisual> _skinButtonVisuals = [];
    private bool _skinButtonClickTaskOngoing;

    protected override void Init()
    {
        foreach (var state in UIHandle.SkinStates)
        {
            if (UIHandle.SkinConfigs.FirstOrDefault(config => config.ID == state.ID) is not { } config)
            {
                Log.Error($"No config found for skin {state.ID}");
                return;
            }

            var key = _skinButtonTemplate.Create(_skinButtonParent);
            key.Initialize(state, IsSelected(config.ID), config);
            // The lambda holds the key of this turn of the loop, so each button opens its own
            // skin.
            key.Button.Clicked += () => OpenSkin(key).Forget();
            _skinButtonVisuals.Add(key);
        }

        // Comes after the loop, because Count divides by the number of keys made: 2 unlocked among
        // 5 keys read "2/5".
        Count(UIHandle.SkinStates.Count(static state => state.Unlocked));
        UIHandle.GameCurrency.Subscribe(amount => _gameCurrencyText.Text = amount.ToInvariantString()).RegisterTo(DestroyToken);
        UIHandle.PremiumCurrency.Subscribe(amount => _premiumCurrencyText.Text = amount.ToInvariantString()).RegisterTo(DestroyToken);
    }

    protected override async Task Idle(CancellationToken ct)
    {
        await Wait.Race(
            ct, token => UIHandle.CloseAllUIs.FirstAsync(static isClosing => isClosing, token), token => Button.NextClick(token, _backButton));
        foreach (var key in _skinButtonVisuals) key.ToggleCharacterVisibility(false);
    }

    protected override bool HandleAndroidBackButton()
    {
        _backButton.Click();
        return true;
    }

    private void Count(int owned) => _skinCountText.Text = $"{owned.ToInvariantString()}/{_skinButtonVisuals.Count.ToInvariantString()}";

    private bool IsSelected(string id) => UIHandle.LevelState.SelectedSkinId.Value == id;

    private async Task OpenSkin(SkinButtonVisual pressed)
    {
        // One popup at a time: further presses are dropped while the flag is up, and the finally
        // lowers it even when the callback throws.
        if (_skinButtonClickTaskOngoing) return;
        _skinButtonClickTaskOngoing = true;
        try
        {
            var state = await UIHandle.Callbacks.ShowSkinUpgradePopup(pressed.ID);
            // Wearing this skin takes the mark from another, so the selection is asked again for
            // all keys, while only the pressed one gets a new state.
            foreach (var key in _skinButtonVisuals) key.SetSelected(IsSelected(key.ID));
            // Runs only if the popup handed a state back; otherwise the key stays as it was.
            foreach (var present in state) pressed.UpdateVisuals(present, IsSelected(pressed.ID), pressed.SkinConfig);
            // UpdateVisuals switches these visuals by Unlocked, so counting the active ones counts
            // the owned skins without asking the states again.
            Count(_skinButtonVisuals.Count(static key => key._unlockedVisuals.ActiveSelf));
        }
        finally { _skinButtonClickTaskOngoing = false; }
    }
}
