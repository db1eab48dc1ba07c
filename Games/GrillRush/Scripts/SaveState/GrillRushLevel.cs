/*
 * Holds everything saved about one restaurant: stock, guests, unlocks, boosts, money and progress.
 * Save commands write to the public fields, while readers get the explicit interface members,
 * which wrap nullable collections as options or views. Collections may be null in a loaded record,
 * so commands create them before writing.
 */
namespace Quandrel.GrillRush.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Application.SaveState;
using Quandrel.Utils;

/// <summary>The record of one restaurant.</summary>
public sealed class GrillRushLevel : IGrillRusherLevel
{
    public Dictionary<string, int>? PileCounts;
    public Dictionary<string, DateTime>? BoosterEndTimes;
    public Dictionary<int, CustomerTable>? CustomersAtTables;
    public List<UnlockAndLevel>? Unlocks;
    public string? Name;
    public int GameCurrency;
    /// <summary>
    /// New records start with an upgrades object, but a saved null replaces it, so
    /// CurrentUpgradesSaveStateCommand still creates one when needed.
    /// </summary>
    public GrillRushUpgrades? Upgrades = new();
    public SpawnedPowerups? SpawnedPowerups;
    public bool HasBeenGivenInitialMoney;
    public bool HasUnlockedCustomers;
    public bool HasUnlockedCarCustomers;
    public bool HasDoneFirstTrashUnlock;
    public bool HasSoldBurgerBox;
    public int BurgersSold;
    public int UnlockStars;
    /// <summary>
    /// Collects JSON fields that this class does not declare and writes them back on saving, so
    /// they are not lost.
    /// </summary>
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    Option<IReadOnlyDictionary<string, int>> IGrillRusherLevel.PileCounts => ((IReadOnlyDictionary<string, int>?)PileCounts).ToOption();
    Option<IReadOnlyDictionary<string, DateTime>> IGrillRusherLevel.BoosterEndTimes =>
        ((IReadOnlyDictionary<string, DateTime>?)BoosterEndTimes).ToOption();

    /// <summary>
    /// A dictionary of CustomerTable cannot be cast to one of ICustomerTable, so each read builds a
    /// new dictionary. The tables in it are the same objects, but later additions to the field do
    /// not show in it.
    /// </summary>
    Option<IReadOnlyDictionary<int, ICustomerTable>> IGrillRusherLevel.CustomersAtTables => CustomersAtTables.ToOption().Map(
        static tables => (IReadOnlyDictionary<int, ICustomerTable>?)tables.ToDictionary(static entry => entry.Key,
            static entry => (ICustomerTable)entry.Value));

    IEnumerable<UnlockAndLevel> IGrillRusherLevel.Unlocks => Unlocks.View();
    string? IGrillRusherLevel.Name => Name;
    int IGrillRusherLevel.GameCurrency => GameCurrency;
    bool IGrillRusherLevel.HasBeenGivenInitialMoney => HasBeenGivenInitialMoney;
    bool IGrillRusherLevel.HasUnlockedCustomers => HasUnlockedCustomers;
    bool IGrillRusherLevel.HasDoneFirstTrashUnlock => HasDoneFirstTrashUnlock;
    IGrillRushUpgrades? IGrillRusherLevel.Upgrades => Upgrades;
    Option<ISpawnedPowerups> IGrillRusherLevel.SpawnedPowerups => ((ISpawnedPowerups?)SpawnedPowerups).ToOption();
    bool IGrillRusherLevel.HasUnlockedCarCustomers => HasUnlockedCarCustomers;
    bool IGrillRusherLevel.HasSoldBurgerBox => HasSoldBurgerBox;
    /// <summary>
    /// Derived from the count and not stored: 0 burgers gives false, 1 or more gives true.
    /// </summary>
    bool IGrillRusherLevel.HasSoldBurger => BurgersSold > 0;
    int IGrillRusherLevel.BurgersSold => BurgersSold;
    int IGrillRusherLevel.UnlockStars => UnlockStars;
}
