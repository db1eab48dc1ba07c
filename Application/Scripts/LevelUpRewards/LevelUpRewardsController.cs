/*
 * Rolls, provides and shows what a player level brings. LoadConfigs has to finish first, as each
 * lookup goes through the cached configs and finds nothing without them. PrepareLevelUp then rolls
 * the chests, ProvideLevelRewards claims those handlers and adds the other rewards, and ShowUI
 * presents the same handlers and disposes them. The game that a level opens is kept in _opened
 * between providing and showing, because the unlock itself changes what a new search would find.
 */
namespace Quandrel.Shared.LevelUpRewards;

using Quandrel.AddressableResources;
using Quandrel.Application.ChestRewards;
using Quandrel.Application.Experience;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.Hats;
using Quandrel.Application.ItemInventory;
using Quandrel.Application.Items;
using Quandrel.Application.Pets;
using Quandrel.Application.PremiumCurrency;
using Quandrel.Application.Rewards;
using Quandrel.Application.SaveState;
using Quandrel.Application.Shop;
using Quandrel.Application.SoftCurrency;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Utils;
using Quandrel.Utils.Options;

/// <summary>
/// Whatever can go wrong with a level's chests does so before the level is taken. From then on the rewards are the player's:
/// taken and provided in one frame, they reach the disk in one write, so that a save holds both or neither.
/// </summary>
public sealed class LevelUpRewardsController(
    IUIController uiController,
    ISaveStateController saveStateController,
    IAddressableResourcesProvider<IPlayerLevelConfigs> playerLevelConfigsProvider,
    IGameUnlockingController gameUnlockingController,
    IChestRewardsController chestRewardsController,
    ISoftCurrencyController softCurrencyController,
    IPremiumCurrencyController premiumCurrencyController,
    IItemInventoryController itemInventoryController,
    IItemsController itemsController,
    IHatsController hatsController,
    IPetsController petsController,
    IGameInfoProvider gameInfoProvider) : ILevelUpRewardsController
{
    private const string REWARD_SOURCE = "level-up";

    private Option<IPlayerLevelConfigs> _cachedConfigs;
    /// <summary>
    /// The last level whose game was opened here, with the game that was found just before the
    /// unlock.
    /// </summary>
    private (int Level, Option<GameId> Game) _opened;

    public async Task LoadConfigs(CancellationToken ct)
    {
        if (!_cachedConfigs.HasValue) _cachedConfigs = await playerLevelConfigsProvider.Get(ct);
    }

    /// <summary>
    /// Gives none when the configs are not loaded or have no entry for the level. The lists are
    /// Select queries that run when somebody enumerates them, whereas the check for unlocked pets
    /// and the search for the game happen while the package is built.
    /// </summary>
    public Option<LevelUpRewardUIPackage> GetLevelUpRewards(int levelNumber) => FindLevel(levelNumber).Map(level => new LevelUpRewardUIPackage
    {
        SoftCurrency = level.SoftCurrencyReward,
        PremiumCurrency = level.PremiumCurrencyReward,
        HatRewards = level.RewardsAccessories.Select(static id => new HatId(id)),
        ItemRewards = level.RewardsItems.Select(static item => (new ItemId(item.Id), item.Amount)),
        ChestRewards = level.RewardChests.Select(static chest => (chest.Id, chest.Amount)),
        PetRewards = petsController.ArePetsUnlocked ? level.RewardsPet.Select(static id => new PetId(id)) : [],
        GameUnlock = level.UnlocksGame
            ? GameOpenedAt(levelNumber).FlatMap(gameInfoProvider.GetGameInfo)
                .Map(game => new GameUnlock(game, saveStateController.GetCurrentState().VisitedGames.Contains(game.GameId)))
            : default,
    });

    /// <summary>
    /// Rolls every chest singly: entries with the amounts 2 and 1 give three handlers, in the order
    /// of the config. A roll without a result stays in the list as none. On success the handlers
    /// belong to the caller, who passes them to ProvideLevelRewards and then to ShowUI, where they
    /// are disposed.
    /// </summary>
    public async Task<IReadOnlyList<Option<IRewardHandler>>> PrepareLevelUp(int nextLevel, CancellationToken ct)
    {
        var handlers = new List<Option<IRewardHandler>>();
        try
        {
            foreach (var configs in _cachedConfigs)
                foreach (var level in FindLevel(nextLevel))
                    foreach (var chest in level.RewardChests)
                        for (int i = 0; i < chest.Amount; i++)
                            handlers.Add(await chestRewardsController.RollChestReward(configs.LevelUpChestConfig, ct));
        }
        catch
        {
            // When a roll fails or is cancelled, the caller never receives the list, so the
            // handlers rolled so far are disposed here before the exception goes on.
            Release(handlers);
            throw;
        }

        return handlers;
    }

    /// <summary>
    /// Expects the handlers that PrepareLevelUp rolled for the same level. Each reward goes through
    /// Provide on its own, so an exception in one is logged and the next is still given. Without a
    /// config for the level nothing is claimed or added.
    /// </summary>
    public void ProvideLevelRewards(int nextLevel, IReadOnlyList<Option<IRewardHandler>> rewardHandlers)
    {
        foreach (var level in FindLevel(nextLevel))
        {
            foreach (var chest in rewardHandlers)
                foreach (var handler in chest) Provide("a chest", () => handler.Claim(REWARD_SOURCE));
            // The reactive properties are left behind on purpose: ShowUI brings the displayed
            // coins up to date after the rewards have been shown. Gems, below, update theirs at
            // once.
            if (level.SoftCurrencyReward > 0)
                Provide("coins", () => softCurrencyController.AddSoftCurrency(level.SoftCurrencyReward, updateReactiveProperties: false));
            if (level.PremiumCurrencyReward > 0)
                Provide(
                    "gems",
                    () => premiumCurrencyController.AddPremiumCurrency(level.PremiumCurrencyReward, REWARD_SOURCE, updateReactiveProperties: true));
            foreach (string hat in level.RewardsAccessories) Provide(hat, () => hatsController.AddHat(new(hat), isNewHat: true));
            foreach (var item in level.RewardsItems)
                Provide(item.Id, () => itemInventoryController.AddItem(new(item.Id), isNewItem: true, item.Amount));
            // Pets are added even while pets are still locked; GetLevelUpRewards merely leaves
            // them out of what is shown.
            foreach (string pet in level.RewardsPet) Provide(pet, () => petsController.AddPet(new(pet), isNewPet: true));

            // Last, as it writes the save at once: all of the level's rewards must be in it.
            if (!level.UnlocksGame) continue;
            // Has to be found before the unlock. Afterwards this game no longer counts as locked,
            // and the search would name the one after it.
            _opened = (nextLevel, GameOpenedAt(nextLevel));
            Provide("a game", gameUnlockingController.UnlockNextGame);
        }
    }

    /// <summary>
    /// Takes over the handlers: the outer finally disposes them even when the level has no config,
    /// a screen throws or the token is cancelled.
    /// </summary>
    public async Task ShowUI(int levelToShow, IReadOnlyList<Option<IRewardHandler>> chestHandlers, CancellationToken ct)
    {
        try
        {
            foreach (var rewards in GetLevelUpRewards(levelToShow))
            {
                // The coins were added without telling the display, so it catches up here, also
                // when showing was cut short.
                try { await ShowRewards(levelToShow, rewards, chestHandlers, ct); }
                finally { softCurrencyController.UpdateCurrentAmountFromSaveState(); }
            }
        }
        finally { Release(chestHandlers); }
    }

    /// <summary>
    /// Who has played a game before its level came finds another opened: that one is announced, and not again the one that he knows.
    /// Levels that still wait to be taken open theirs first.
    /// </summary>
    private Option<GameId> GameOpenedAt(int level)
    {
        // This level's unlock has been started already, so the list of locked games may have moved
        // on and the remembered game is the answer.
        if (_opened.Level == level) return _opened.Game;
        int openedBefore = 0;
        // Counts the levels between the player's and this one that open a game too. With the
        // player at level 4 and level 7 asked for, it looks at 5 and 6; if just 6 opens a game,
        // one locked game is skipped and the second is returned. For level 5 the loop does not run
        // and the first locked game is returned. If too few locked games are left, the result is
        // none.
        for (int waiting = saveStateController.GetCurrentExperience().Level + 1; waiting < level; waiting++)
            if (FindLevel(waiting).Exists(static config => config.UnlocksGame)) openedBefore++;
        return gameUnlockingController.GetUnlocks().Where(static unlock => !unlock.Unlocked).Skip(openedBefore).FirstAsOption()
            .Map(static unlock => unlock.GameId);
    }

    private async Task ShowRewards(int level, LevelUpRewardUIPackage rewards, IReadOnlyList<Option<IRewardHandler>> chests, CancellationToken ct)
    {
        await uiController.ShowUI(new LevelUpRewardsUIHandle(level, rewards, itemsController, hatsController, petsController), ct);
        // Chests follow the level screen one at a time: first the chest screen, then the handler's
        // own display of what was inside. Rolls without a result are passed over, so they bring up
        // no empty chest.
        foreach (var chest in chests)
            foreach (var handler in chest)
            {
                await uiController.ShowUI(new ChestPurchaseUIHandle(ChestPurchaseUIHandle.ChestAnimationType.Common), ct);
                await handler.Show(ct);
            }
    }

    private Option<IPlayerLevelUpConfig> FindLevel(int levelNumber) => _cachedConfigs.FlatMap(configs => configs.ConfigForLevel(levelNumber));

    /// <summary>The level is taken already: what one service does wrong must not cost the player the other rewards.</summary>
    private static void Provide(string reward, Action provide)
    {
        // Catches what is thrown before the action returns. Work that an action leaves running in
        // the background would fail outside of this guard.
        try { provide(); }
        catch (Exception error) { Log.Error(error, $"Providing {reward} for a new level"); }
    }

    private static void Release(IReadOnlyList<Option<IRewardHandler>> handlers)
    {
        foreach (var chest in handlers)
            foreach (var handler in chest) handler.Dispose();
    }
}
