/*
 * Shows, selects, unlocks and upgrades skins, and offers to keep one that was lent in a level.
 * UpgradeSkin looks up config, saved state and cost, lets ChoosePayment settle how to pay, and
 * hands over to BuySkin, which spends, reports and stores. Lasting changes go through Store, while
 * LevelState.SelectedSkinId holds the skin in use now. Ids are looked up in the config first, and
 * an unknown one changes nothing.
 */
namespace Quandrel.MunchSwell;

using Quandrel.MunchSwell.Configs;
using Quandrel.MunchSwell.SaveState;
using Quandrel.MunchSwell.UI;
using Quandrel.Runtime;
using Quandrel.Utils;
using static MunchSwellStatic;

/// <summary>The looks of the creature: bought, unlocked by videos, or found in a level.</summary>
public sealed partial class MunchSwellController
{
    private const string SKIN_SOURCE = "mq_skin";

    /// <summary>
    /// Reports never carry a level below 1: a current level of 0 is sent as 1.
    /// </summary>
    private int ReportedLevel => Math.Max(GetCurrentLevel(), 1);

    /// <summary>
    /// A null config and a skin without saved state both count as locked.
    /// </summary>
    public bool IsSkinUnlocked(IMunchSwellSkinConfig? skinConfig) =>
        skinConfig is not null && GetCurrentSkinState(skinConfig.ID).Exists(static state => state.Unlocked);

    public Task ShowSkinPopup()
    {
        analyticsController.SendOpenSkins(ReportedLevel);
        var states = saveStateController.GetGameSaveState().Match(static record => record.SkinStates, static () => []);
        return ShowUi(new MunchSwellSkinsUIHandle(
            this, LevelState, states, _config.SkinConfigs, _closeAllUIs, LevelState.VisiblePlayerCoins, premiumCurrencyController.CurrentAmount),
            _ct);
    }

    public async Task<Option<IMunchSwellSkinState>> ShowSkinUpgradePopup(string skinId)
    {
        if (FindSkin(skinId) is not { } config)
        {
            Log.Error($"Skin config {skinId} not found");
            return default;
        }

        // The loop runs once when there is a saved state and not at all otherwise, in which case
        // no popup is shown.
        foreach (var state in GetCurrentSkinState(skinId))
            await ShowUi(new MunchSwellUpgradeSkinUIHandle(
                this, LevelState, state, config, _closeAllUIs, premiumCurrencyController.CurrentAmount, LevelState.VisiblePlayerCoins), _ct);
        // Read anew, since an upgrade made in the popup replaces what was saved when it opened.
        return GetCurrentSkinState(skinId);
    }

    public void SelectSkin(string skinId)
    {
        if (FindSkin(skinId) is null)
        {
            Log.Error($"Could not find skin with id {skinId}");
            return;
        }

        // The command makes the choice last; the property tells the running level about it.
        // SkinGift sets just the property, which is why a lent skin is not kept by itself.
        Store(new MunchSwellSkinSelectCommand(_gameId, skinId));
        LevelState.SelectedSkinId.Value = skinId;
        analyticsController.SendSelectSkin(ReportedLevel, skinId);
    }

    public async Task UpgradeSkin(string skinId)
    {
        if (FindSkin(skinId) is not { } config)
        {
            Log.Error($"Skin config {skinId} not found");
            return;
        }

        var present = GetCurrentSkinState(skinId);
        if (!present.HasValue) Log.Error($"Skin state {skinId} not found");
        foreach (var state in present)
        {
            // Taken before the purchase, so that the report names the level the skin is raised
            // from.
            int level = state.Level;
            // A level without a cost ends here without a purchase. ChoosePayment has three
            // answers: true and false both lead to BuySkin, and null stops it, so false must not
            // be read as a refusal.
            foreach (var cost in config.GetCostForLevel(level))
                if (await ChoosePayment(config, state, cost) is { } isPaidByAd) await BuySkin(config, level, cost, isPaidByAd);
        }
    }

    private IMunchSwellSkinConfig? FindSkin(string skinId) => _config.SkinConfigs.FirstOrDefault(skin => skin.ID == skinId);

    private Option<IMunchSwellSkinState> GetCurrentSkinState(string skinId) =>
        saveStateController.GetGameSaveState().Map(record => record.SkinStates.FirstOrDefault(skin => skin.ID == skinId));

    /// <summary>A video pays for what is unlocked by videos, and for the next level of a skin when the coins don't suffice.</summary>
    /// <returns>True when a video has paid; nothing when there is no way to pay.</returns>
    private async Task<bool?> ChoosePayment(IMunchSwellSkinConfig config, IMunchSwellSkinState state, Cost cost)
    {
        if (state.Unlocked)
        {
            // With a cost of 500 coins, 500 or more visible coins give false and no video; 499
            // lead to the video, and null if it isn't completed.
            if (LevelState.VisiblePlayerCoins.Value >= cost.CoinCost) return false;
            return await advertisementController.ShowSkinUpgradeAd(config, state.Level, _ct) ? true : null;
        }

        // A skin with an AdUnlockCount above 0 is unlocked by video whatever coins there are. Any
        // other locked skin needs the coins, and no video is offered in their place.
        if (config.AdUnlockCount > 0) return await advertisementController.ShowSkinUnlockAd(config, SkinAdUnlockSource.skin_menu, _ct) ? true : null;
        return GetPlayerCoins() >= cost.CoinCost ? false : null;
    }

    private async Task BuySkin(IMunchSwellSkinConfig config, int level, Cost cost, bool isPaidByAd)
    {
        // Both balances are read before anything is spent, as the reports give what the player had
        // at the time of purchase.
        int coins = GetPlayerCoins(), gems = premiumCurrencyController.CurrentAmount.CurrentValue;
        // A video outranks both currencies, and a premium price of 1 or more outranks coins: a
        // skin costing 200 coins and 5 premium is booked as premium.
        var type = isPaidByAd ? PurchaseType.advertisement
            : cost.PremiumCurrencyCost >= 1 ? PurchaseType.premium_currency : PurchaseType.soft_currency;
        // Premium currency is spent here, ahead of the report and the command, so a failed payment
        // leaves neither behind.
        if (type == PurchaseType.premium_currency && !await premiumCurrencyController.TrySpend(cost.PremiumCurrencyCost, SKIN_SOURCE, [], _ct))
            return;
        // Level 0 means the skin is being acquired; from level 1 on it is an upgrade, reported
        // with the level it had.
        if (level > 0)
            analyticsController.SendPurchaseSkinUpgrade(ReportedLevel, config.ID, level, cost.CoinCost, coins, cost.PremiumCurrencyCost, gems, type);
        else analyticsController.SendPurchaseSkin(ReportedLevel, config.ID, cost.CoinCost, coins, cost.PremiumCurrencyCost, gems, type);
        Store(new MunchSwellSkinUpgradeCommand(_gameId, config, isPaidByAd));
        ShowCoins();
    }

    /// <summary>Whoever is told to keep it keeps it.</summary>
    private async Task OfferGiftedSkin()
    {
        using var rate = targetFrameRateController.AddTarget(Application.TargetFrameRate.FrameRate.Default);
        // The lent skin is known by the selected id alone, so this has to run while that id is
        // still the lent one.
        if (FindSkin(LevelState.SelectedSkinId.Value ?? "") is not { } config) return;
        var offer = new MunchSwellGiftSkinUnlockUIHandle(this, config, _closeAllUIs);
        await ShowUi(offer, _ct);
        if (!offer.AdButtonClicked || !await advertisementController.ShowSkinUnlockAd(config, SkinAdUnlockSource.skin_gift, _ct)) return;
        // Unlocking is stored first and selecting second, so that the skin already belongs to the
        // player when it becomes the saved choice. Without a completed video neither is stored.
        Store(new MunchSwellSkinUpgradeCommand(_gameId, config, adWatched: true) { IsGift = true });
        Store(new MunchSwellSkinSelectCommand(_gameId, config.ID));
    }
}
