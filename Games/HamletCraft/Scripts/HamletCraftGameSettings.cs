namespace Quandrel.HamletCraft;

using Quandrel.Application;

/// <summary>The rules of the village.</summary>
public sealed class HamletCraftGameSettings
{
    /// <summary>At the start of every level.</summary>
    public int StartingCoins = 100;

    public int InitialBuildCost = 1;

    /// <summary>By how much each block that stands makes the next one dearer.</summary>
    public float BuildCostIncrease = .2f;

    /// <summary>A block at this height carries no other.</summary>
    public int MaxBuildingHeight = 6;

    /// <summary>How much of a crop one worker grows in a second,</summary>
    public float FarmHarvestSpeed = .2f;

    /// <summary>and what each further one adds to that, as a share.</summary>
    public float FarmHarvestSpeedMultiplierPerAdditionalVillager = .7f;

    public int MaxVillagersPerFarm = 3;
    public int FarmCoinReward = 4;

    /// <summary>Fields keep away from houses, corner to corner too.</summary>
    public bool NoFarmsNextToBuildings;

    /// <summary>A field is sown again by its first worker instead of being left.</summary>
    public bool ContinueFarmingSameSpot;

    public int VillagetIdleReward = 1;

    /// <summary>Seconds of idling for each of these rewards.</summary>
    public float VillagerIdleRewardTime = 5;

    public int SoftCurrency = 100;
    public int Experience = 100;
    public Permille ChestProgression = new(500);
    public HamletCraftLevelData[] Levels = [];

    /// <summary>What follows the last level; its last entry is never drawn.</summary>
    public HamletCraftLevelData[] RandomLevelPool = [];
}
