/*
 * Binds string keys to the methods that build the race scene and its screens, and to one shared
 * rewards object. The builders are passed as methods, so registering builds no screen yet.
 */
namespace Quandrel.SplashChute.Content;

using Quandrel.Runtime;

/// <summary>Registers all that the game shows, and what it pays.</summary>
public sealed class SplashChuteContent : Content
{
    /// <summary>
    /// The first four levels pay 40 coins as their base with slowly rising experience; the general
    /// entry has 41 and 47.
    /// </summary>
    private static readonly SplashChuteRewardsConfig Rewards = new()
    {
        _chestEveryXInFirstLevels = 2, _chestEveryXLevels = 4, _maxContestants = 7,
        _rewardsForFirstLevels = [Places(40, 42), Places(40, 43), Places(40, 45), Places(40, 46)], _rewards = Places(41, 47),
    };

    public override void Register()
    {
        Assets.RegisterScene("SplashChute/Slide", RaceScene.Build);
        Assets.Register("SplashChute/RewardsConfig", static () => Rewards);
        Assets.Register("SplashChute/SplashChuteUI", RaceScreens.Main);
        Assets.Register("SplashChute/CountdownUI", RaceScreens.CountdownUI);
        Assets.Register("SplashChute/SplashChuteKillCount", RaceScreens.KillCount);
        Assets.Register("SplashChute/NameTagUI", RaceScreens.NameTags);
        Assets.Register("SplashChute/GameOverUI", EndScreens.GameOver);
        Assets.Register("SplashChute/ResultsUI", EndScreens.Results);
    }

    /// <summary>What each place brings. A step on the podium counts more than one behind it.</summary>
    private static SplashChuteLevelRewards Places(int coins, int experience)
    {
        // From the first place down: 40 coins become 50, 42, 36, 32, 30, 28, 26 and 23. Math.Round
        // takes halves to the even number, so 42 experience gives the winner 52, not 53.
        int[] Share(int good) => [.. new[] { 1.25, 1.05, .9, .8, .75, .7, .64, .58 }.Select(share => (int)Math.Round(good * share))];
        return new() { _softCurrencyForLevelByRank = Share(coins), _expForLevelByRank = Share(experience) };
    }
}
