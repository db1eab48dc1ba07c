/*
 * Runs reward claims against real screens by stepping the world frame by frame and tapping like a
 * player. A claim is started without waiting, since its task ends only once the screen has been
 * closed. The tests therefore step, look, tap "Continue", step again and then check the task
 * together with the save. They cover coins, cancelling, chests and unlocked games.
 */
namespace Quandrel.Tests.Application.Rewards;

using Quandrel.Application.Chests.Config;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.SaveState;
using Quandrel.Application.Rewards;
using Quandrel.Application.Rewards.Chest;
using Quandrel.Application.Rewards.GameUnlock;
using Quandrel.Application.Rewards.SoftCurrency;
using Quandrel.Application.SoftCurrency;
using Quandrel.Application.UI;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Chests;
using Quandrel.Tests.Application.LevelUpRewards;
using Quandrel.Utils;
using Xunit;

/// <summary>Rewards on their real screens.</summary>
public sealed class RewardScreenTests
{
    private static readonly SoftCurrencyRewardConfig Coins = new() { _amount = 70 };

    [Fact]
    public void Coins_are_stored_at_once_and_counted_when_the_player_has_seen_them()
    {
        using var services = new ChestServices("""{"SoftCurrency":5}""", hasScreens: true);
        var claim = Claim(services, Coins, default);
        services.World.Step(60);
        // 5 + 70 = 75 is in the save while the screen is still open, but the player keeps seeing 5
        // until the tap.
        Assert.Equal((75, 5), Balance(services));
        services.Tap("Continue");
        services.World.Step(60);
        Assert.Equal((true, (75, 75)), (claim.IsCompletedSuccessfully, Balance(services)));
    }

    [Fact]
    public void A_reward_whose_screen_is_cut_short_is_kept_and_blocks_nobody()
    {
        using var services = new ChestServices(hasScreens: true);
        using var end = new CancellationTokenSource();
        var claim = Claim(services, Coins, end.Token);
        services.World.Step(60);
        // Cancels while the screen is open. The coins were stored before that and must survive,
        // and the UI block must be lifted although the screen never ended normally.
        end.Cancel();
        services.World.Step(2);
        Assert.Equal(
            (true, 70, UIBlockType.None),
            (claim.IsCanceled, services.Save.SoftCurrency, services.Get<IUIBlockerController>().CurrentBlockType.CurrentValue));
    }

    [Fact]
    public void What_a_chest_holds_comes_up_while_the_chest_still_leaves()
    {
        using var services = new ChestServices(hasScreens: true);
        // One pool with one reward leaves the draw a single outcome, so the test does not depend
        // on chance.
        var chest = new ChestConfig { _rewardPools = [new() { _weight = 1, _rewards = [new(static () => Coins)] }] };
        var claim = Claim(services, new ChestRewardConfig { _chestConfig = chest }, default);
        services.World.Step(120);
        // After 120 frames the chest is still alone on the screen; the change to the reward falls
        // into the frames counted next.
        Assert.Equal((true, false), Open());
        int overlap = 0;
        for (int frame = 0; frame < 120; frame++)
        {
            services.World.Step();
            if (Open() == (true, true)) overlap++;
        }

        // Both screens must be open together for about 30 frames. Fewer would leave a gap or too
        // short a crossing, and more would hold the chest too long.
        Assert.InRange(overlap, 25, 35);
        Assert.Equal((false, true), Open());
        services.Tap("Continue");
        services.World.Step(60);
        Assert.Equal((true, 70), (claim.IsCompletedSuccessfully, services.Save.SoftCurrency));

        (bool Chest, bool Reward) Open() => (IsOpen("ChestPurchaseUI"), IsOpen("SoftCurrencyRewardUI"));
        // A screen counts as open while a canvas of that name is active, which includes the frames
        // in which it is leaving.
        bool IsOpen(string screen) => services.World.Scenes.FindAll<Canvas>(includeInactive: false).Any(canvas => canvas.Object.Name == screen);
    }

    [Fact]
    public void A_new_game_is_shown_with_its_name_and_banner()
    {
        using var services = new LevelServices("{}");
        // The handler is made by hand here, so the test itself keeps the order of loading,
        // claiming and showing.
        IRewardHandler handler = new GameUnlockRewardHandler(
            new GameUnlockRewardConfig { _gameId = new("Timber Fell") }, services.Get<IGameUnlockingController>(), services,
            services.Get<IUIController>(),
            services.Get<ISaveStateController>());
        handler.Load(default).Wait();
        handler.Claim("tests");
        // Not waited for: the task ends only after the tap below, so waiting here would never
        // return.
        var show = handler.Show(default);
        services.World.Step(60);
        // The name shown is "Some Game" although the id reads "Timber Fell", so the text must come
        // from the game's info and not from its id.
        Assert.Equal(("Some Game", (Sprite)"TimberFell"),
            (services.Find("Name").Require<Label>().Text, services.Find("Banner").Require<Image>().Sprite));
        services.Tap("Continue");
        services.World.Step(60);
        Assert.True(show.IsCompletedSuccessfully);
    }

    [Fact]
    public void A_game_that_nobody_knows_is_unlocked_without_a_screen()
    {
        using var services = new ChestServices(hasScreens: true);
        // Finished without a single step of the world, so no screen can have been waited for.
        Assert.True(Claim(services, new GameUnlockRewardConfig { _gameId = new("Some Game") }, default).IsCompletedSuccessfully);
        // The id given as "Some Game" equals "somegame": case and the space do not count. The
        // unlock is stored even though no info was found, and the log must hold that one message
        // and nothing else.
        Assert.Equal(new GameId("somegame"), Assert.Single(services.Save.UnlockedGames));
        Assert.Equal("Unable to get game info for somegame", Assert.Single(services.World.Log.Entries).Text);
    }

    private static Task Claim(ChestServices services, IRewardConfig reward, CancellationToken ct) =>
        services.Get<IRewardsController>().ClaimReward(reward, "tests", showChestOpeningAnimation: false, ct);

    /// <summary>
    /// Reads the save and the controller separately, because the shown amount follows the stored
    /// one only after the screen.
    /// </summary>
    private static (int Stored, int Shown) Balance(ChestServices services) =>
        (services.Save.SoftCurrency, services.Get<ISoftCurrencyController>().CurrentAmount.CurrentValue);
}
