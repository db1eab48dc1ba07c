namespace Quandrel.FuseSprint;

using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <summary>A panel with two rewards, for scenes that tell of a level's end themselves.</summary>
public sealed class LevelEndingRewardsUI : Component
{
    private const float AppearSeconds = 0.22f;

    public required LevelEndRewardsUIPackage _package;
    public required Label _softcurrencyRewardAmountText;

    private int _levelRewardAmount, _softCurrencyAmount;

    /// <summary>The rewards were claimed: that of the level, and the coins.</summary>
    public event Action<int, int>? OnClosed;

    public async Task OpenEndRewards(int levelReward, int softCurrency, float openingDelay)
    {
        _softcurrencyRewardAmountText.Text = softCurrency.ToInvariantString();
        _package.LevelRewardAmountText.Text = levelReward.ToInvariantString();
        _package.InteractionBlocker.SetActive(true);
        (_levelRewardAmount, _softCurrencyAmount) = (levelReward, softCurrency);
        await Wait.Seconds(openingDelay, DisableToken);
        Play(_package.AppearTimeline);
        await Wait.Seconds(AppearSeconds, DisableToken);
    }

    public void ClaimEndRewards()
    {
        _package.InteractionBlocker.SetActive(false);
        Play(_package.RemoveTimeline);
        OnClosed?.Invoke(_levelRewardAmount, _softCurrencyAmount);
    }

    /// <summary>The panel stands at its beginning until it is played.</summary>
    public void SetTimeline(Clip timeline) => _package.EndRewardsDirector.Show(timeline, 0);

    private void Play(Clip timeline)
    {
        SetTimeline(timeline);
        _package.EndRewardsDirector.Play(timeline);
    }
}
