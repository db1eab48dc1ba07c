/*
 * Gives features one read-only entry point to the whole save document, with a nested interface for
 * each feature's record. Changes take the other way: a command derived from
 * ApplicationSaveStateCommand gets the mutable ApplicationSaveState. Many records are created only
 * when their first command runs, so readers must handle an option without a value. A game's own
 * record is reached through the indexer and stays raw JSON until the game asks for it with its
 * type.
 */
namespace Quandrel.Application.SaveState;

using Quandrel.Application.BoostTokens.SaveState;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.Items;
using Quandrel.Application.SaveState.AdsToken;
using Quandrel.Application.SaveState.Chests;
using Quandrel.Application.SaveState.ChestUnlocking;
using Quandrel.Application.SaveState.DailyLoginRewards;
using Quandrel.Application.SaveState.Experience;
using Quandrel.Application.SaveState.FirstTimeUserExperience;
using Quandrel.Application.SaveState.GameUnlocking;
using Quandrel.Application.SaveState.Hats;
using Quandrel.Application.SaveState.IAP;
using Quandrel.Application.SaveState.Pets;
using Quandrel.Application.SaveState.Settings;
using Quandrel.Application.SaveState.Shop;
using Quandrel.Application.SaveState.Stats;
using Quandrel.Application.UserFunnel;
using Quandrel.Utils;

/// <summary>The save document as features read it. Only commands change it.</summary>
public interface IApplicationSaveState
{
    int SessionCount { get; }
    Option<GameId> CurrentGame { get; }
    IEnumerable<GameId> VisitedGames { get; }
    int SoftCurrency { get; }
    int PremiumCurrency { get; }
    Option<IBoostTokensSaveState> BoostTokens { get; }
    bool HasGainedPremiumCurrency { get; }
    bool HasGainedSoftCurrency { get; }
    bool HasNotificationsBeenAsked { get; }
    Option<int> PriceOfCheapestExpansion { get; }
    IEnumerable<IChestProgression> ChestProgressions { get; }
    IEnumerable<GameId> UnlockedGames { get; }
    IEnumerable<IChestSaveState> RewardChests { get; }
    /// <summary>
    /// Has no value until the first slot command has run, which also fills the list to at least
    /// three slots.
    /// </summary>
    Option<IChestUnlockSaveState> ChestUnlockSaveState { get; }
    IEnumerable<IInventoryItemSaveState> InventoryItems { get; }
    IEnumerable<ItemId> NewInventoryItems { get; }
    Option<IAdsTokenSaveState> AdsTokenSaveState { get; }
    Option<IDailyLoginRewardsSaveState> DailyLoginRewardsSaveState { get; }
    Option<IGameUnlockingSaveState> GameUnlockingSaveState { get; }
    Option<IStatsSaveState> StatsSaveState { get; }
    /// <summary>
    /// No value means that no experience record exists yet, which differs from a stored level of 1.
    /// </summary>
    Option<IExperienceSaveState> ExperienceSaveState { get; }
    /// <summary>
    /// A missing record means that no step has been stored, so treat it like one whose flags are
    /// all false.
    /// </summary>
    Option<IFirstTimeUserExperienceSaveState> FirstTimeUserExperienceSaveState { get; }
    Option<IDeferredDeeplinkSaveState> DeferredDeeplinkSaveState { get; }
    Option<IHatsSaveState> HatsSaveState { get; }
    Option<IIAPSaveState> IAPSaveState { get; }
    Option<IPetsSaveState> PetsSaveState { get; }
    Option<IShopSaveState> ShopSaveState { get; }
    Option<ISettingsSaveState> SettingsSaveState { get; }
    Option<IUserFunnelSaveState> FunnelSaveState { get; }

    /// <summary>The record of one game.</summary>
    Option<IGameSaveState> this[GameId gameId] { get; }
}
