namespace Quandrel.GrillRush.Content;

using Quandrel.GrillRush.Economy;
using Quandrel.GrillRush.Level;
using Quandrel.GrillRush.Tutorial;
using static Quandrel.GrillRush.GrillRusherConsts;

/// <summary>
/// How the restaurant grows: each thing after the one before it, dearer and dearer. The first four cost exactly what the player finds on the
/// street, since there is no other money yet; the lesson tells one of the prices. The cashier costs what its two rounds bring.
/// </summary>
internal static class Growth
{
    private const int FewestStars = 5, PricePerStar = 50, StarsWithSecondTable = 30, StarsWithThirdTable = 55;
    private const int MilestonesOfBuilding = 8, StarsPerMilestone = 55, StarsPerMilestoneOfGuests = 4;

    private static readonly (string Item, int Price)[] Steps =
    [
        (ENTRANCE_ID, 20), (FIRST_TABLE_ID, 40), (FIRST_GRILL_ID, 50), (CASHIER_COUNTER_ID, 70),
        (SECOND_TABLE_ID, TutorialController.MONEY_REQUIRED_FOR_SECOND_TABLE),
        (STAFF_OFFICE_ID, 70), (UPGRADE_OFFICE_ID, 100), (DRIVE_THRU_COUNTER_ID, 140), (PACKING_TABLE_ID, 150), (THIRD_TABLE_ID, 200),
        ("Burger Machine 2", 300), ("Table 4", 350), ("Table 5", 420), ("Burger Machine 3", 500), ("Table 6", 600), ("Table 7", 720),
        ("Table 8", 900),
        (NINTH_TABLE_ID, 1000), ("Table 10", 1250), (ELEVENTH_TABLE_ID, 1500),
    ];

    /// <summary>
    /// What each further level costs, from which one on, and after what it is offered. But for the cashier, no upgrade takes the money that the
    /// lesson asks for.
    /// </summary>
    private static readonly (string Item, int Level, string After, int[] Prices)[] Upgrades =
    [
        (CASHIER_COUNTER_ID, 1, FIRST_CLEANING_FLAG_ID, [30]), (CASHIER_COUNTER_ID, 2, THIRD_TABLE_ID, [300, 700]),
        (FIRST_GRILL_ID, 1, THIRD_TABLE_ID, [120, 320, 700]),
        (DRIVE_THRU_COUNTER_ID, 1, THIRD_TABLE_ID, [280, 500, 900]), (PACKING_TABLE_ID, 1, THIRD_TABLE_ID, [280, 500, 900]),
        ("Burger Machine 2", 1, "Burger Machine 2", [200, 450, 850]), ("Burger Machine 3", 1, "Burger Machine 3", [300, 600, 1100]),
    ];

    public static UnlockOrderChart Order()
    {
        var chart = new UnlockOrderChart();
        for (int i = 0; i < Steps.Length; i++)
        {
            string item = Steps[i].Item;
            string[] before = i == 0 ? [] : item == SECOND_TABLE_ID ? [CASHIER_UNLOCK_ID] : [Steps[i - 1].Item];
            chart._prerequisitesAndUnlocks.Add(new() { _unlock = item, _prerequisites = [.. before] });
        }

        foreach (var (item, level, after, prices) in Upgrades)
            chart._upgradeUnlocks.Add(new()
            {
                _unlock = item, _prerequisites = [after], _minimumLevelForThisPrequisite = level,
                _maximumLevelForThisPrequisite = level + prices.Length - 1,
            });
        return chart;
    }

    public static CostConfig Prices()
    {
        var costs = new CostConfig();
        foreach (var (item, price) in Steps) costs._costs.Add(Step(item, 0, price));
        foreach (var (item, level, _, prices) in Upgrades)
            for (int i = 0; i < prices.Length; i++) costs._costs.Add(Step(item, level + i, prices[i]));
        return costs;
    }

    /// <summary>
    /// The first milestone comes with the second table, the next with the third, and the last with the last thing that can be bought. In the finished
    /// restaurant stars come from guests only, one at a time.
    /// </summary>
    public static LevelConfig Milestones()
    {
        var milestones = new LevelConfig { _requirementWhenOutOfLevels = StarsPerMilestoneOfGuests };
        int stars = StarsWithThirdTable;
        milestones._requirements.AddRange([new(0, StarsWithSecondTable), new(1, stars)]);
        for (int milestone = 2; milestone < MilestonesOfBuilding; milestone++)
            milestones._requirements.Add(new(milestone, stars += StarsPerMilestone));
        return milestones;
    }

    /// <summary>What takes longer to earn counts for more, so that milestones come evenly.</summary>
    private static CostPerLevelAndNameAndStars Step(string item, int level, int price) =>
        new(item, level, price, Math.Max(FewestStars, price / PricePerStar));
}
