namespace Quandrel.Shared.MilestoneBar;

using Quandrel.Application.Experience;
using Quandrel.Application.TweenedIcons;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar.GameTasks;
using Quandrel.Utils;
using R3;

/// <summary>Opens the milestone bar over everything that it shows.</summary>
public sealed class MilestoneBarUIHandle(
    ReadOnlyReactiveProperty<bool> isVisible,
    ReadOnlyReactiveProperty<bool> areHapticsEnabled,
    ReadOnlyReactiveProperty<bool> areSoundsEnabled,
    Option<ReadOnlyReactiveProperty<int>> softCurrency,
    ReadOnlyReactiveProperty<bool> shouldShowSoftCurrency,
    ReadOnlyReactiveProperty<int> softCurrencyToCome,
    Option<ReadOnlyReactiveProperty<int>> premiumCurrency,
    ReadOnlyReactiveProperty<bool> shouldShowPremiumCurrency,
    ReadOnlyReactiveProperty<int> boostTokens,
    Option<GameCurrency> gameCurrencyOption,
    ReadOnlyReactiveProperty<Option<GameTask>> currentTask,
    Option<int> currentLevel,
    Option<int> requiredMilestoneLevelForUnlock,
    ReadOnlyReactiveProperty<bool> isShowingProgress,
    ReadOnlyReactiveProperty<bool> isShowingReturnHome,
    ReadOnlyReactiveProperty<bool> shouldShowPendingLevelNotification,
    ReadOnlyReactiveProperty<bool> shouldShowUnlockNotification,
    ReadOnlyReactiveProperty<bool> shouldShowChestNotification,
    ReadOnlyReactiveProperty<ExperienceStatus> playerExperienceStatus,
    IReadOnlyReactiveCollection<ExperienceAdditionStep> experienceAdditionSteps,
    ITweenedIconsController tweenedIconsController,
    TweenedIconsTargetKey gameCurrencyTargetKey,
    TweenedIconsTargetKey boostTokensTargetKey,
    MilestoneBarUIHandle.ICallbacks callbacks) : UIHandle
{
    public override string AddressableKey => "MilestoneBarUI";
    public override bool IsBlockingLowerUI => false;

    public ReadOnlyReactiveProperty<bool> IsVisible { get; } = isVisible;
    public ReadOnlyReactiveProperty<bool> AreHapticsEnabled { get; } = areHapticsEnabled;
    public ReadOnlyReactiveProperty<bool> AreSoundsEnabled { get; } = areSoundsEnabled;
    public Option<ReadOnlyReactiveProperty<int>> SoftCurrency { get; } = softCurrency;
    public ReadOnlyReactiveProperty<bool> ShouldShowSoftCurrency { get; } = shouldShowSoftCurrency;

    /// <summary>Coins that are to fly into the counter now.</summary>
    public ReadOnlyReactiveProperty<int> SoftCurrencyToCome { get; } = softCurrencyToCome;

    public Option<ReadOnlyReactiveProperty<int>> PremiumCurrency { get; } = premiumCurrency;
    public ReadOnlyReactiveProperty<bool> ShouldShowPremiumCurrency { get; } = shouldShowPremiumCurrency;
    public ReadOnlyReactiveProperty<int> BoostTokens { get; } = boostTokens;
    public Option<GameCurrency> GameCurrencyOption { get; } = gameCurrencyOption;
    public ReadOnlyReactiveProperty<Option<GameTask>> CurrentTask { get; } = currentTask;
    public Option<int> CurrentLevel { get; } = currentLevel;

    /// <summary>Present while the game is still locked and its milestone lies ahead.</summary>
    public Option<int> RequiredMilestoneLevelForUnlock { get; } = requiredMilestoneLevelForUnlock;

    public ReadOnlyReactiveProperty<bool> IsShowingProgress { get; } = isShowingProgress;
    public ReadOnlyReactiveProperty<bool> IsShowingReturnHome { get; } = isShowingReturnHome;
    public ReadOnlyReactiveProperty<bool> ShouldShowPendingLevelNotification { get; } = shouldShowPendingLevelNotification;
    public ReadOnlyReactiveProperty<bool> ShouldShowUnlockNotification { get; } = shouldShowUnlockNotification;
    public ReadOnlyReactiveProperty<bool> ShouldShowChestNotification { get; } = shouldShowChestNotification;
    public ReadOnlyReactiveProperty<ExperienceStatus> PlayerExperienceStatus { get; } = playerExperienceStatus;
    public IReadOnlyReactiveCollection<ExperienceAdditionStep> ExperienceAdditionSteps { get; } = experienceAdditionSteps;
    public ITweenedIconsController TweenedIconsController { get; } = tweenedIconsController;
    public TweenedIconsTargetKey GameCurrencyTargetKey { get; } = gameCurrencyTargetKey;
    public TweenedIconsTargetKey BoostTokensTargetKey { get; } = boostTokensTargetKey;
    public ICallbacks Callbacks { get; } = callbacks;

    /// <summary>The way out of the game leads to the home itself, not to the choice of games.</summary>
    public required ReadOnlyReactiveProperty<bool> IsLeadingHome { get; init; }

    /// <summary>The level of the game that is played now, as far as the game tells it.</summary>
    public required ReadOnlyReactiveProperty<Option<int>> LevelOfGame { get; init; }

    /// <summary>The player's own level that brings him the game, too.</summary>
    public required Option<int> LevelThatOpensGame { get; init; }

    /// <summary>Each star of this game is a level.</summary>
    public required bool CountsStars { get; init; }

    /// <summary>Boost tokens can be spent here.</summary>
    public required bool HasBoosts { get; init; }

    /// <summary>What fills the bar of the task, where that can't be seen; else empty.</summary>
    public required string AboutTask { get; init; }

    /// <summary>Why the player has to go home now; nothing while he is free to stay.</summary>
    public required ReadOnlyReactiveProperty<Option<HomeCall>> CallHome { get; init; }

    /// <summary>What the player taps on the bar.</summary>
    public interface ICallbacks
    {
        void ReturnHomeClicked();

        void OnHapticsOnSelected();

        void OnSoundsOnSelected();

        void OnSoftCurrencyDisplayed();

        void OnExperienceStepDisplayed(ExperienceAdditionStep stepShown);

        void OnPremiumCurrencyButton();

        void OnBoostTokensButton();
    }
}
