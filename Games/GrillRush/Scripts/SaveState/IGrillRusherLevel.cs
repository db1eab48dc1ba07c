/*
 * Gives a read-only view of one restaurant, which GetCurrentLevel hands to the readers. Optional
 * collections are wrapped so that callers must deal with their absence.
 */
namespace Quandrel.GrillRush.SaveState;

using Quandrel.Utils;

/// <summary>One restaurant, as the player left it.</summary>
public interface IGrillRusherLevel
{
    Option<IReadOnlyDictionary<string, int>> PileCounts { get; }

    Option<IReadOnlyDictionary<int, ICustomerTable>> CustomersAtTables { get; }

    Option<IReadOnlyDictionary<string, DateTime>> BoosterEndTimes { get; }

    IEnumerable<UnlockAndLevel> Unlocks { get; }

    string? Name { get; }

    int GameCurrency { get; }

    bool HasBeenGivenInitialMoney { get; }

    bool HasUnlockedCustomers { get; }

    bool HasDoneFirstTrashUnlock { get; }

    /// <summary>
    /// Unlike the other optional parts, this is a plain nullable reference.
    /// </summary>
    IGrillRushUpgrades? Upgrades { get; }

    Option<ISpawnedPowerups> SpawnedPowerups { get; }

    bool HasUnlockedCarCustomers { get; }

    bool HasSoldBurgerBox { get; }

    bool HasSoldBurger { get; }

    int BurgersSold { get; }

    int UnlockStars { get; }
}
