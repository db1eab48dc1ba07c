/*
 * Draws one skin in the list. Initialize has to come first, since ID and SkinConfig read the
 * config it stores; it also creates the model, once. UpdateVisuals can then be called again with a
 * newer state, and it hands on to SetSelected and UpdatePrices.
 */
namespace Quandrel.MunchSwell.UI;

using Quandrel.Application.Utils;
using Quandrel.MunchSwell.Configs;
using Quandrel.MunchSwell.SaveState;
using Quandrel.Runtime;

/// <summary>One skin among all: its model, whether it is owned and worn, and what it costs.</summary>
public sealed class SkinButtonVisual : Component
{
    public required SceneObject _unlockedVisuals, _adUnlockVisuals, _lockedVisuals, _selectedGlow, _selectedCheckmark;
    public required SceneObject _modelParent, _priceParent, _premiumPriceParent;
    public required Label _titleText, _priceText, _premiumCurrencyText, _adsWatchedText;

    /// <summary>One for each level.</summary>
    public required List<SceneObject> _levelIndicatorObjects;
    public required Button _button;

    /// <summary>
    /// Null until Initialize has run, so ID must not be read before.
    /// </summary>
    private IMunchSwellSkinConfig _skinConfig = null!;

    public string ID => _skinConfig.ID;
    public Button Button => _button;
    public IMunchSwellSkinConfig SkinConfig => _skinConfig;

    public void Initialize(IMunchSwellSkinState skinState, bool isSelected, IMunchSwellSkinConfig skinConfig)
    {
        _skinConfig = skinConfig;
        UpdateVisuals(skinState, isSelected, skinConfig);
        // Kept out of UpdateVisuals, or each refresh would add another model.
        skinConfig.UiCharacterVisuals.Create(_modelParent).SetLayer(Layers.UI);
        _titleText.Text = skinConfig.DisplayName;
    }

    public void UpdateVisuals(IMunchSwellSkinState skinState, bool isSelected, IMunchSwellSkinConfig skinConfig)
    {
        _unlockedVisuals.SetActive(skinState.Unlocked);
        _lockedVisuals.SetActive(!skinState.Unlocked);
        SetSelected(isSelected);
        UpdatePrices(skinConfig);
        _adsWatchedText.Text = $"{skinState.AdsWatched.ToInvariantString()}/{skinConfig.AdUnlockCount.ToInvariantString()}";
        // Level 2 lights the objects 0 and 1 and puts out the rest; a level beyond the list lights
        // them all.
        for (int i = 0; i < _levelIndicatorObjects.Count; i++) _levelIndicatorObjects[i].SetActive(i < skinState.Level);
    }

    /// <summary>
    /// Shows the price of unlocking, level 0, whatever level the skin has reached.
    /// </summary>
    public void UpdatePrices(IMunchSwellSkinConfig skinConfig)
    {
        bool isForVideos = skinConfig.AdUnlockCount > 0;
        _adUnlockVisuals.SetActive(isForVideos);
        // Both prices go off first, so a config without a cost for level 0 shows none.
        _priceParent.SetActive(false);
        _premiumPriceParent.SetActive(false);
        foreach (var cost in skinConfig.GetCostForLevel(0))
        {
            // Videos take the place of the coin price, but a gem price above 0 is shown beside
            // them.
            _priceParent.SetActive(!isForVideos && cost.CoinCost > 0);
            _priceText.Text = cost.CoinCost.ToInvariantString();
            _premiumPriceParent.SetActive(cost.PremiumCurrencyCost > 0);
            _premiumCurrencyText.Text = cost.PremiumCurrencyCost.ToInvariantString();
        }
    }

    public void SetSelected(bool isSelected)
    {
        _selectedCheckmark.SetActive(isSelected);
        _selectedGlow.SetActive(isSelected);
    }

    /// <summary>
    /// Switches the parent of the model only; title, price and marks stay.
    /// </summary>
    public void ToggleCharacterVisibility(bool isVisible) => _modelParent.SetActive(isVisible);
}
