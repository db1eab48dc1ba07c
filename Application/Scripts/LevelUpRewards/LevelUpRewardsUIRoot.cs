/*
 * Runs the level-up screen on the data of its handle. Init writes the level and the row for an
 * opened game, Show starts the sound and has LevelUpRewardUIPackageRendering fill the slots, and
 * Idle lasts until the continue button is clicked.
 */
namespace Quandrel.Shared.LevelUpRewards;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Shared.LevelUpRewards.UI;

/// <summary>A fanfare, the new level, and all that it brings. It stays until the player goes on.</summary>
public sealed class LevelUpRewardsUIRoot : UIRoot<LevelUpRewardsUIHandle>
{
    public required Button _continue;
    public required SceneObject _gameRewardRow;
    public required Label _levelText;
    public required Label _gameRewardTitle;
    public required Image _gameRewardBannerSlot;
    public required Label _gameRewardTag;
    public required List<RewardSlot> _slots;
    public required Transform _topRow;
    public required Transform _bottomRow;
    public required SoundGeneratorBehaviour _soundGenerator;
    public required SoundClip _levelUpClip;

    protected override void Init()
    {
        _levelText.Text = UIHandle.Level.ToInvariantString();
        // Without an opened game the row is hidden and the loop below does not run, so title, tag
        // and banner stay untouched.
        _gameRewardRow.SetActive(UIHandle.LevelUpRewards.GameUnlock.HasValue);
        foreach (var unlock in UIHandle.LevelUpRewards.GameUnlock)
        {
            _gameRewardTitle.Text = unlock.GameInfo.DisplayName;
            // Written for a known game alone; for another the tag keeps the text that it already
            // has.
            if (unlock.IsKnown) _gameRewardTag.Text = "Now yours";
            // Not awaited, so a slow banner does not hold up the screen. The load gets the image's
            // destroy token and thus does not depend on this method.
            unlock.GameInfo.ShowBannerIn(_gameRewardBannerSlot).Forget();
        }
    }

    protected override Task Show(CancellationToken ct)
    {
        _soundGenerator.Play(_levelUpClip);
        return LevelUpRewardUIPackageRendering.InitializeRewardSlot(
            _slots, UIHandle.LevelUpRewards, UIHandle.ItemsController, UIHandle.HatsController, UIHandle.PetsController, _topRow, _bottomRow, ct);
    }

    protected override Task Idle(CancellationToken ct) => Button.NextClick(ct, _continue);

    protected override bool HandleAndroidBackButton()
    {
        // Going back counts as a click on the button, so both ways end Idle along the same path.
        _continue.Click();
        return true;
    }
}
