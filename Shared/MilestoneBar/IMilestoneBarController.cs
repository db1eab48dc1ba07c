namespace Quandrel.Shared.MilestoneBar;

using Quandrel.Application.Experience;
using Quandrel.Application.TweenedIcons;
using Quandrel.Application.UI;
using Quandrel.Shared.MilestoneBar.GameTasks;
using Quandrel.Utils;

/// <summary>The bar over every game: what the player owns, what is to be done, and the way home.</summary>
public interface IMilestoneBarController
{
    TweenedIconsTargetKey GameCurrencyTargetKey { get; }

    TweenedIconsTargetKey BoostTokensTargetKey { get; }

    bool IsPremiumCurrencyShown { get; }

    /// <summary>
    /// Shows the bar, or brings it back up to date. Level and currency are those of the first call; without a task the present one stays.
    /// </summary>
    Option<UIHandle> ShowMilestoneBar(Option<int> currentLevelNumber, Option<GameCurrency> gameCurrency, Option<GameTask> initialTask);

    void SetTask(GameTask task);

    /// <summary>Ends when the player goes home: to be raced against the game.</summary>
    Task WaitUntilUserConfirmedToGoHome(CancellationToken ct);

    /// <summary>Unlocks the game for good once its milestone is reached. True when it was unlocked now.</summary>
    /// <param name="currentLevelIndex">The first level is 0.</param>
    Task<bool> TryUnlockGameThroughMilestoneReached(int currentLevelIndex, CancellationToken ct);

    /// <summary>Plays a gain of experience; ends when all of it was shown.</summary>
    Task ShowExperienceProgress(IEnumerable<ExperienceAdditionStep> experienceSteps, CancellationToken ct);

    /// <summary>Lets coins that were won, but not yet counted, fly into their counter; ends when they are there.</summary>
    Task ShowSoftCurrencyProgress(CancellationToken ct);

    void ShowProgress();

    void HideProgress();

    void SetReturnHomeInteractable(bool showReturnHome);

    void SetGoHomeConfirmationRequired(bool isConfirmationRequired);

    /// <summary>True when a new player was sent home: leave the game.</summary>
    Task<bool> TryForcingPlayerHomeDuringFTUE(CancellationToken ct);

    void HideMilestoneBar();

    void HideSoftCurrency();

    void ShowSoftCurrency();

    void ShowPremiumCurrency();

    void ResetTask();

    /// <summary>Looks anew whether anything waits for the player at home.</summary>
    void UpdateNotifications();

    void HidePremiumCurrency();
}
