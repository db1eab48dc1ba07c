/*
 * Checks that a new level and what it brings reach the save together, and that screens and
 * previews agree with it. The usual path is PrepareLevelUp, which draws the chests, then LevelUp,
 * then ProvideLevelRewards with those chests, and ShowUI where the celebration matters. Settle
 * comes before the written saves are read, and Describe turns each save into one line to compare.
 */
namespace Quandrel.Tests.Application.LevelUpRewards;

using Quandrel.Application.Experience;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.SaveState;
using Quandrel.Application.SoftCurrency;
using Quandrel.Runtime;
using Quandrel.Shared.LevelUpRewards;
using Quandrel.Tests.Application.SaveState;
using Quandrel.Utils;
using Xunit;

/// <summary>A player of level 4 with enough experience for level 5, which brings coins, gems, a pet, a game and a chest.</summary>
public sealed class LevelUpTests : IDisposable
{
    private const string Before = "level 4: 0 coins, 0 gems, pets [], games []";
    /// <summary>
    /// Level 5 brings 5 * 100 coins, 10 gems and the Dog. The game the player began with is not
    /// listed among the unlocked ones.
    /// </summary>
    private const string After = "level 5: 500 coins, 10 gems, pets [Dog], games [timberfell]";

    private readonly LevelServices services = new("""
        {"ExperienceSaveState":{"Level":4,"CurrentExperienceTowardsNextLevel":260},"FirstTimeUserExperienceSaveState":{"FirstGame":"piledelve"}}
        """);

    public void Dispose() => services.Dispose();

    [Theory]
    [InlineData("")]
    [InlineData("Chest")]
    [InlineData(nameof(LevelUpCommand))]
    [InlineData("AddSoftCurrencyCommand")]
    [InlineData("AddPremiumCurrencyCommand")]
    [InlineData("UnlockPetCommand")]
    [InlineData("UnlockGameCommand")]
    public void Every_save_holds_the_new_level_with_all_it_brings_or_neither(string failing)
    {
        // An empty name fails nothing, "Chest" fails the claim, and any other name is the type of
        // the command at which the subscriber below throws.
        services.Chests.ClaimFails = failing == "Chest";
        using var _ = services.Get<ISaveStateController>().SubscribeToChanges<ISaveStateCommand>(command =>
        {
            if (command.GetType().Name == failing) throw new InvalidOperationException(failing);
        });
        var rewards = services.Get<ILevelUpRewardsController>();
        var chests = rewards.PrepareLevelUp(5, default).Result;
        Assert.True(services.Get<IExperienceController>().LevelUp());
        rewards.ProvideLevelRewards(5, chests);
        services.Settle();

        var saves = services.File.Writes.ConvertAll(Describe);
        Assert.Equal(After, saves[^1]);
        // Each write counts, not only the last: one with the level but without its rewards would
        // lose them if the game ended there.
        Assert.All(saves, static save => Assert.True(save is Before or After, save));
        // Holds for the failing claim as well, since the reward notes its source before it throws.
        Assert.Equal("level-up", Assert.Single(services.Chests.Rolled).Source);
        // A failure is logged once and does not keep the other rewards back, as the last save
        // above shows.
        Assert.Equal(failing.Length > 0 ? 1 : 0, services.World.Log.Errors);
    }

    [Fact]
    public void A_chest_that_cannot_be_drawn_leaves_everything_as_it_was()
    {
        // Level 7 brings two chests: the first is drawn and the second fails. The first must then
        // be disposed, because no caller ever receives it.
        services.Chests.FailsFrom = 1;
        var preparation = services.Get<ILevelUpRewardsController>().PrepareLevelUp(7, default);
        Assert.True(preparation.IsFaulted);
        Assert.True(Assert.Single(services.Chests.Rolled).IsDisposed);
        services.Settle();
        Assert.All(services.File.Writes, static save => Assert.Equal(Before, Describe(save)));
    }

    [Fact]
    public void The_coins_are_counted_when_the_last_chest_has_been_seen()
    {
        var coins = services.Get<ISoftCurrencyController>();
        var rewards = services.Get<ILevelUpRewardsController>();
        var chests = rewards.PrepareLevelUp(5, default).Result;
        services.Get<IExperienceController>().LevelUp();
        rewards.ProvideLevelRewards(5, chests);
        var party = rewards.ShowUI(5, chests, default);
        services.World.Step(300);
        Assert.Equal("5", services.Find("Star/Level").Get<Label>()!.Text);
        var chest = Assert.Single(services.Chests.Rolled);
        Assert.False(chest.IsShown || party.IsCompleted);

        services.Tap("Continue");
        services.World.Step(300);
        Assert.True(chest.IsShown && !chest.IsDisposed);
        // ProvideLevelRewards has already granted the coins, but the amount on display waits until
        // the chest has been seen and the party ends.
        Assert.Equal(0, coins.CurrentAmount.CurrentValue);
        chest.Seen.SetResult();
        services.World.Step();
        Assert.True(party.IsCompletedSuccessfully && chest.IsDisposed);
        Assert.Equal(500, coins.CurrentAmount.CurrentValue);
    }

    /// <summary>He found the other game on the selection before its level came.</summary>
    [Fact]
    public void A_level_announces_the_game_that_it_opens_and_none_that_was_open()
    {
        // TimberFell is what level 5 opens for a player without it, as After shows, so here the
        // level has to open another game.
        services.Get<IGameUnlockingController>().UnlockSpecificGame(new("TimberFell"));
        var rewards = services.Get<ILevelUpRewardsController>();
        string Announced() =>
            rewards.GetLevelUpRewards(5).FlatMap(static all => all.GameUnlock).Match(static game => $"{game.GameInfo.GameId}", static () => "");
        string before = Announced();
        var chests = rewards.PrepareLevelUp(5, default).Result;
        services.Get<IExperienceController>().LevelUp();
        rewards.ProvideLevelRewards(5, chests);
        services.Settle();
        // Asked again once the level is taken, the preview must still name the game that it
        // opened, not the next one in turn.
        Assert.Equal(before, Announced());
        Assert.EndsWith($"games [timberfell {before.ToLowerInvariant()}]", Describe(services.File.Writes[^1]));
    }

    /// <summary>He looks into what is ahead of him while he still plays: level 5 waits for him at home, and opens a game, too.</summary>
    [Fact]
    public void What_a_level_after_a_waiting_one_opens_is_not_what_that_one_opens()
    {
        var rewards = services.Get<ILevelUpRewardsController>();
        Option<GameId> Opened(int level) =>
            rewards.GetLevelUpRewards(level).FlatMap(static all => all.GameUnlock).Map(static game => game.GameInfo.GameId);
        // Both must hold a game first, because an empty option beside a game would also count as
        // different.
        Assert.True(Opened(5).HasValue && Opened(6).HasValue);
        Assert.NotEqual(Opened(5), Opened(6));
    }

    private static string Describe(string json)
    {
        // Reads the JSON through a controller of its own, so that a save is judged by what loading
        // it gives. A missing experience record counts as level 0, a missing pets record as no
        // pets.
        var state = new SaveStateController(new MemoryFile(json), default).GetCurrentState();
        int level = state.ExperienceSaveState.Match(static record => record.Level, static () => 0);
        string pets = string.Join(
            ' ', state.PetsSaveState.Match(static record => record.UnlockedPets, static () => []).Select(static pet => pet.Value.GetOrElse("?")));
        return $"level {level}: {state.SoftCurrency} coins, {state.PremiumCurrency} gems, pets [{pets}], games [{string.Join(' ', state.UnlockedGames)}]";
    }
}
