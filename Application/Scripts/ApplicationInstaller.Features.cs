/*
 * Puts the bindings of all application features into one shared Bindings object by running their
 * installers one after another. Each installer knows only its own feature: AnalyticsInstaller, for
 * one, binds AnalyticsController as a single instance. The features meet through constructor
 * parameters, so ApplicationAnalyticsController receives the analytics controller without either
 * installer naming the other. ApplicationController depends on many of these bindings, among them
 * ads, remote config, loading screen and frame rate. To add a feature, write its installer and
 * give it a line here.
 */
namespace Quandrel.Application;

using Quandrel.Application.Ads;
using Quandrel.Application.AdsToken;
using Quandrel.Application.Analytics;
using Quandrel.Application.ApplicationAnalytics;
using Quandrel.Application.ChestRewards;
using Quandrel.Application.ChestUnlockSlots;
using Quandrel.Application.Chests;
using Quandrel.Application.DailyLoginRewards;
using Quandrel.Application.DeferredDeepLink;
using Quandrel.Application.Experience;
using Quandrel.Application.ExperienceAnalytics;
using Quandrel.Application.FacebookSDK;
using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.GameFlow;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.Haptics;
using Quandrel.Application.Hats;
using Quandrel.Application.Highlight;
using Quandrel.Application.ItemInventory;
using Quandrel.Application.Items;
using Quandrel.Application.LoadingScreen;
using Quandrel.Application.Notifications;
using Quandrel.Application.Pets;
using Quandrel.Application.PlayerInfoPopup;
using Quandrel.Application.PregameChestUnlocking;
using Quandrel.Application.RetentionNotifications;
using Quandrel.Application.SaveState;
using Quandrel.Application.Settings;
using Quandrel.Application.SoftCurrency;
using Quandrel.Application.Sounds;
using Quandrel.Application.Stats;
using Quandrel.Application.TargetFrameRate;
using Quandrel.Application.Time;
using Quandrel.Application.TweenedIcons;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Application.UserConsent;
using Quandrel.Application.UserFunnel;
using Quandrel.Runtime;
using Quandrel.Shared.LevelUpRewards;

/// <summary>All features, by their names. Only the save stands out of line: it is read before the others start and written after they end.</summary>
public sealed partial class ApplicationInstaller
{
    /// <summary>
    /// Works on nothing but the bindings handed in, so it has to be called while they are still
    /// being collected.
    /// </summary>
    private static void InstallFeatures(Bindings bindings)
    {
        // Keep this first: the place in the list decides that the save is read before other
        // features start and written after they end.
        bindings.Install<SaveStateInstaller>();
        bindings.Install<AdsInstaller>();
        bindings.Install<AdsTokenInstaller>();
        // AnalyticsController takes the consent and Firebase controllers, whose installers come
        // further down. Its place therefore follows the name and not what it needs.
        bindings.Install<AnalyticsInstaller>();
        bindings.Install<ApplicationAnalyticsInstaller>();
        bindings.Install<ChestInstaller>();
        bindings.Install<ChestRewardsInstaller>();
        bindings.Install<ChestUnlockSlotsInstaller>();
        bindings.Install<DailyLoginRewardsInstaller>();
        bindings.Install<DeferredDeepLinkInstaller>();
        bindings.Install<FacebookSDKInstaller>();
        // Events and user properties that pass the consent check leave through the controller
        // bound for this feature.
        bindings.Install<FirebaseSDKInstaller>();
        bindings.Install<GameFlowInstaller>();
        bindings.Install<GameUnlockingInstaller>();
        // The names are not strictly in alphabetical order from here on, so search the whole list
        // before adding a line, lest a feature be installed twice.
        bindings.Install<ExperienceInstaller>();
        bindings.Install<ExperienceAnalyticsInstaller>();
        bindings.Install<HapticsInstaller>();
        bindings.Install<HatsInstaller>();
        bindings.Install<HighlightInstaller>();
        bindings.Install<ItemInventoryInstaller>();
        bindings.Install<ItemsInstaller>();
        bindings.Install<LevelUpRewardsInstaller>();
        bindings.Install<LoadingScreenInstaller>();
        bindings.Install<NotificationsInstaller>();
        bindings.Install<PetsInstaller>();
        bindings.Install<SettingsInstaller>();
        bindings.Install<SoftCurrencyInstaller>();
        bindings.Install<PlayerInfoPopupInstaller>();
        bindings.Install<PregameChestUnlockingInstaller>();
        bindings.Install<RetentionsNotificationsInstaller>();
        bindings.Install<StatsInstaller>();
        bindings.Install<TargetFrameRateInstaller>();
        bindings.Install<SoundsInstaller>();
        bindings.Install<TimeInstaller>();
        bindings.Install<TweenedIconsInstaller>();
        bindings.Install<UIBlockerInstaller>();
        bindings.Install<UIInstaller>();
        // Analytics asks this feature for consent at each event, so without its binding
        // AnalyticsController could not be built.
        bindings.Install<UserConsentInstaller>();
        bindings.Install<UserFunnelInstaller>();
    }
}
