namespace Quandrel.TimberFell.UI;

using Quandrel.Application.UI;
using Quandrel.Shared.MultiplyRewardsByAd;
using R3;

/// <summary>What a completed level has paid, and the offer to double it.</summary>
public sealed class LevelRewardsUIHandle : UIHandle
{
    /// <param name="openExperience">Shows the experience gained.</param>
    /// <param name="result">What becomes of the offer; to be read when the screen has closed.</param>
    public LevelRewardsUIHandle(
        int softCurrency, int gameCurrency, Func<Task> openExperience, IExtraRewardsByAdsHandler extraRewardsByAdsHandler,
        out ReadOnlyReactiveProperty<ResultType> result)
    {
        (SoftCurrency, GameCurrency) = (softCurrency, gameCurrency);
        (OpenExperience, ExtraRewardsByAdsHandler) = (openExperience, extraRewardsByAdsHandler);
        result = Result;
    }

    /// <summary>What the player made of the offer.</summary>
    public enum ResultType
    {
        None = 0,
        Skipped = 1,
        Watched = 2,
        WatchError = 3,
    }

    public override string AddressableKey => "TimberFell/LevelRewardsUI";

    public override bool IsBlockingLowerUI => true;

    public int SoftCurrency { get; }
    public int GameCurrency { get; }
    public Func<Task> OpenExperience { get; }
    public IExtraRewardsByAdsHandler ExtraRewardsByAdsHandler { get; }
    public ReactiveProperty<ResultType> Result { get; } = new(ResultType.None);
}
