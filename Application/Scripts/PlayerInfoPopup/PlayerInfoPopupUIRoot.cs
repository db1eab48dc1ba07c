/*
 * Draws the popup about the player's level from its handle. Init fills the labels and picks one of
 * two layouts, for a level that can still rise or for the last one. Show fills the reward slots
 * before the base class shows the popup, and Idle waits for a click on either closing button.
 */
namespace Quandrel.Application.PlayerInfoPopup;

using Quandrel.Application.Experience;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Shared.LevelUpRewards;
using Quandrel.Shared.LevelUpRewards.UI;
using Quandrel.Utils;
using R3;

/// <summary>Level, title, the way to the next level and what it brings; at the last level only that.</summary>
public sealed class PlayerInfoPopupUIRoot : UIRoot<PlayerInfoPopupUIHandle>
{
    public required Label _headerText;
    public required Label _titleText;
    public required SceneObject _levelInfoContent;
    public required SceneObject _maxLevelContent;
    public required Label _maxLevelNumber;
    public required Label _currentLevelText;
    public required Label _nextLevelText;
    public required SliderBar _levelProgressSlider;
    public required Label _levelProgress;
    public required Label _levelRewardsTitle;
    public required SceneObject _gameRewardRow;
    public required Image _gameRewardBannerSlot;
    public required Label _gameRewardTitle;
    public required List<RewardSlot> _slots;
    public required Transform _topRow;
    public required Transform _bottomRow;
    public required Button _closeButton;
    public required Button _fullScreenButton;

    protected override void Init()
    {
        // Level and progress are a snapshot taken here; only the title below follows later
        // changes.
        var status = UIHandle.ExperienceStatus.CurrentValue;
        string level = status.Level.ToInvariantString();
        _headerText.Text = "Player Lv." + level;
        // Subscribing sets the current title at once, and the subscription ends when this object
        // is destroyed.
        UIHandle.PlayerTitle.Subscribe(title => _titleText.Text = title).RegisterTo(DestroyToken);
        _levelInfoContent.SetActive(!status.IsMaximumLevel);
        _maxLevelContent.SetActive(status.IsMaximumLevel);
        if (status.IsMaximumLevel) _maxLevelNumber.Text = level;
        else ShowWayToNextLevel(status);
    }

    protected override async Task Show(CancellationToken ct)
    {
        // Without rewards both rows are switched off, and the loop below does not run.
        foreach (var row in new[] { _topRow, _bottomRow }) row.Object.SetActive(UIHandle.LevelUpRewardsForNextLevel.HasValue);
        foreach (var rewards in UIHandle.LevelUpRewardsForNextLevel)
        {
            await LevelUpRewardUIPackageRendering.InitializeRewardSlot(
                _slots, rewards, UIHandle.ItemsController, UIHandle.HatsController, UIHandle.PetsController, _topRow, _bottomRow, ct);
        }

        // Comes after the slots are filled, so that the popup does not appear with unfinished
        // rewards.
        await base.Show(ct);
    }

    protected override Task Idle(CancellationToken ct) => Button.NextClick(ct, _closeButton, _fullScreenButton);

    /// <summary>
    /// Goes through the close button's own click, so that the wait in Idle ends as it does for a
    /// tap.
    /// </summary>
    protected override bool HandleAndroidBackButton()
    {
        _closeButton.Click();
        return true;
    }

    private void ShowWayToNextLevel(ExperienceStatus status)
    {
        string next = (status.Level + 1).ToInvariantString();
        _currentLevelText.Text = status.Level.ToInvariantString();
        _nextLevelText.Text = next;
        _levelProgressSlider.Value = status.Fill;
        _levelRewardsTitle.Text = $"Reach Lv.{next} to Receive:";
        // Gives, for example, "30/100" for 30 points of the 100 needed.
        _levelProgress.Text = $"{status.CurrentExperience.ToInvariantString()}/{status.ExperienceNeeded.ToInvariantString()}";

        // Empty both when the level brings no rewards and when its rewards unlock no game, so one
        // check hides the row in either case.
        var unlock = UIHandle.LevelUpRewardsForNextLevel.FlatMap(static rewards => rewards.GameUnlock);
        _gameRewardRow.SetActive(unlock.HasValue);
        foreach (var game in unlock)
        {
            // Not awaited, so the banner may appear after the rest of the popup.
            game.GameInfo.ShowBannerIn(_gameRewardBannerSlot).Forget();
            if (game.IsKnown) _gameRewardTitle.Text = game.GameInfo.DisplayName;
        }
    }
}
