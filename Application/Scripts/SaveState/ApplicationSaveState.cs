/*
 * Holds the whole progress of a player in public fields, which are the save's JSON, and shows it
 * read-only through IApplicationSaveState. Commands such as AdsTokenSaveStateCommand get the class
 * itself and change the fields; readers get the interface, where lists become sequences and
 * records that may be missing become Options. The views are worked out from the fields at each
 * call and keep no state of their own.
 */
namespace Quandrel.Application.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;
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

/// <summary>The save document: all that a player has earned and seen.</summary>
public sealed class ApplicationSaveState : IApplicationSaveState
{
    /// <summary>
    /// The JSON names come from the field names, so renaming a field cuts it off from saves already
    /// written: the old value would land in _unknownFields and the field would start at its
    /// default.
    /// </summary>
    public string? LastSavedVersion;
    public int SessionCount;
    public string? CurrentGame;
    public List<string>? VisitedGames;
    public int SoftCurrency;
    public int PremiumCurrency;
    public BoostTokensSaveState? BoostTokens;
    public bool HasGainedPremiumCurrency;
    public bool HasGainedSoftCurrency;
    public bool HasNotificationsBeenAsked;
    /// <summary>
    /// Null means that no price is stored, which a plain int could not tell from a price of 0.
    /// </summary>
    public int? PriceOfCheapestExpansion;
    public List<ChestProgression>? ChestProgressions;
    public List<ChestSaveState>? RewardChests;
    /// <summary>
    /// Has no counterpart among the views below; only code that holds the class itself reaches it.
    /// </summary>
    public List<ChestSaveState>? SunkenChests;
    public ChestUnlocksSaveState? ChestUnlocks;
    public List<InventoryItemSaveState>? InventoryItems;
    public List<string>? NewInventoryItems;
    public List<string>? UnlockedGames;
    /// <summary>
    /// Has to stay a field, as AdsTokenSaveStateCommand returns a ref to it, which an ordinary
    /// property would not allow.
    /// </summary>
    public AdsTokenSaveState? AdsTokenSaveState;
    public DailyLoginRewardsSaveState? DailyLoginRewardsSaveState;
    public GameUnlockingSaveState? GameUnlockingSaveState;
    public StatsSaveState? StatsSaveState;
    public ExperienceSaveState? ExperienceSaveState;
    public DeferredDeeplinkSaveState? DeferredDeeplinkSaveState;
    public FirstTimeUserExperienceSaveState? FirstTimeUserExperienceSaveState;
    public HatsSaveState? HatsSaveState;
    public PetsSaveState? PetsSaveState;
    public IAPSaveState? IAPSaveState;
    public ShopSaveState? ShopSaveState;
    public SettingsSaveState? SettingsSaveState;
    public UserFunnelSaveState? FunnelSaveState;
    public Dictionary<string, GameSaveStateProxy>? GameSaveStates;
    /// <summary>
    /// Catches members that have no field here, such as those a newer version wrote, and writes
    /// them back, so that loading and saving does not drop them. JsonInclude is needed because the
    /// field is private.
    /// </summary>
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    int IApplicationSaveState.SessionCount => SessionCount;
    /// <summary>
    /// A null or blank id gives an empty Option, so no GameId is made from it.
    /// </summary>
    Option<GameId> IApplicationSaveState.CurrentGame => CurrentGame.FilterNullOrWhiteSpace().Map(static id => new GameId(id));
    IEnumerable<GameId> IApplicationSaveState.VisitedGames => VisitedGames.View(static id => new GameId(id));
    int IApplicationSaveState.SoftCurrency => SoftCurrency;
    int IApplicationSaveState.PremiumCurrency => PremiumCurrency;
    /// <summary>
    /// The target type makes this an Option of the interface, to which the stored class converts
    /// without a cast.
    /// </summary>
    Option<IBoostTokensSaveState> IApplicationSaveState.BoostTokens => new(BoostTokens);
    bool IApplicationSaveState.HasGainedPremiumCurrency => HasGainedPremiumCurrency;
    bool IApplicationSaveState.HasGainedSoftCurrency => HasGainedSoftCurrency;
    bool IApplicationSaveState.HasNotificationsBeenAsked => HasNotificationsBeenAsked;
    Option<int> IApplicationSaveState.PriceOfCheapestExpansion => PriceOfCheapestExpansion.ToOption();
    IEnumerable<IChestProgression> IApplicationSaveState.ChestProgressions => ChestProgressions.View();
    /// <summary>
    /// Blank ids are dropped before they become a GameId: a list of a, a blank and b gives a and b.
    /// </summary>
    IEnumerable<GameId> IApplicationSaveState.UnlockedGames =>
        UnlockedGames.View().Where(static id => !string.IsNullOrWhiteSpace(id)).Select(static id => new GameId(id));
    IEnumerable<IChestSaveState> IApplicationSaveState.RewardChests => RewardChests.View();
    /// <summary>
    /// Reads ChestUnlocks: the stored name and the name for readers differ here.
    /// </summary>
    Option<IChestUnlockSaveState> IApplicationSaveState.ChestUnlockSaveState => new(ChestUnlocks);
    IEnumerable<IInventoryItemSaveState> IApplicationSaveState.InventoryItems => InventoryItems.View();
    IEnumerable<ItemId> IApplicationSaveState.NewInventoryItems => NewInventoryItems.View(static id => new ItemId(id));
    Option<IAdsTokenSaveState> IApplicationSaveState.AdsTokenSaveState => new(AdsTokenSaveState);
    Option<IDailyLoginRewardsSaveState> IApplicationSaveState.DailyLoginRewardsSaveState => new(DailyLoginRewardsSaveState);
    Option<IGameUnlockingSaveState> IApplicationSaveState.GameUnlockingSaveState => new(GameUnlockingSaveState);
    Option<IStatsSaveState> IApplicationSaveState.StatsSaveState => new(StatsSaveState);
    Option<IExperienceSaveState> IApplicationSaveState.ExperienceSaveState => new(ExperienceSaveState);
    Option<IFirstTimeUserExperienceSaveState> IApplicationSaveState.FirstTimeUserExperienceSaveState => new(FirstTimeUserExperienceSaveState);
    Option<IDeferredDeeplinkSaveState> IApplicationSaveState.DeferredDeeplinkSaveState => new(DeferredDeeplinkSaveState);
    Option<IHatsSaveState> IApplicationSaveState.HatsSaveState => new(HatsSaveState);
    Option<IIAPSaveState> IApplicationSaveState.IAPSaveState => new(IAPSaveState);
    Option<IPetsSaveState> IApplicationSaveState.PetsSaveState => new(PetsSaveState);
    Option<IShopSaveState> IApplicationSaveState.ShopSaveState => new(ShopSaveState);
    Option<ISettingsSaveState> IApplicationSaveState.SettingsSaveState => new(SettingsSaveState);
    Option<IUserFunnelSaveState> IApplicationSaveState.FunnelSaveState => new(FunnelSaveState);

    /// <summary>
    /// Null goes into the Option when no game has a state yet or this one has none. Keys are the
    /// text of GameId.ToString(), so a change of that text would lose the games stored under the
    /// old one.
    /// </summary>
    Option<IGameSaveState> IApplicationSaveState.this[GameId gameId] => new(GameSaveStates?.GetValueOrDefault(gameId.ToString()));
}
