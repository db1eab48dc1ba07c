/*
 * Ties the keys of the game's scene, settings, sounds and screens to what provides them. The
 * settings come from Growth and Upgrades, the scene and the screens from classes of their own. A
 * key is plain text, so a change here must be matched wherever the asset is asked for by that key.
 */
namespace Quandrel.GrillRush.Content;

using Quandrel.Runtime;

/// <summary>Registers all that the game shows and what it costs.</summary>
public sealed class GrillRushContent : Quandrel.Runtime.Content
{
    public override void Register()
    {
        Assets.RegisterScene("GrillRush/GrillRush", RestaurantScene.Build);
        // Order and Prices both read Growth's tables of steps and upgrades, so an item added there
        // gets its place and its price together.
        Assets.Register("GrillRush/UnlockOrderChart", Growth.Order);
        Assets.Register("GrillRush/CostConfig", Growth.Prices);
        // Both names go with the same milestones; Growth has no second set.
        Assets.Register("GrillRush/LevelConfig", Growth.Milestones, "default", "never-meta");
        Assets.Register("GrillRush/PlayerUpgradeConfig", Upgrades.Player);
        Assets.Register("GrillRush/WorkerUpgradeConfig", Upgrades.Staff);
        Assets.Register("GrillRush/PremiumCurrencyConversionConfig", Upgrades.Offers);
        Assets.Register("GrillRush/Sounds", Upgrades.Sounds);
        Assets.Register("GrillRush/GrillRushPlayerUpgradeUI", UpgradeScreens.Player);
        Assets.Register("GrillRush/GrillRushStaffUpgradeUI", UpgradeScreens.Staff);
        Assets.Register("GrillRush/OverlayUI", PlayScreens.Overlay);
        Assets.Register("GrillRush/GrillRushtTutorialTextUI", PlayScreens.Lesson);
        // The only key here without the game's prefix.
        Assets.Register("PlayerMaxCapacityUI", PlayScreens.FullHands);
        Assets.Register("GrillRush/InterstitialAdCountdownUI", PlayScreens.VideoComing);
        Assets.Register("GrillRush/GrillRushNoAdsToastUI", PlayScreens.NoVideo);
        Assets.Register("GrillRush/MapUI", Plan.Build);
        Assets.Register("GrillRush/PremiumToGameCurrencyOfferPopupUI", OfferScreens.MoneyForGems);
        Assets.Register("GrillRush/RewardedAdBoosterUI", OfferScreens.BoostForVideo);
    }
}
