/*
 * Answers price questions from a flat list with one row per thing and level. Find wants an exact
 * match of name and level and takes the first such row, which NextCostFor and StarsFor then narrow
 * to one number.
 */
namespace Quandrel.GrillRush.Economy;

using Quandrel.Utils;

/// <summary>The authored prices.</summary>
public sealed class CostConfig : ICostConfig
{
    public List<CostPerLevelAndNameAndStars> _costs = [];

    public IReadOnlyList<CostPerLevelAndNameAndStars> Costs => _costs;

    public int MaximumLevelFor(string id)
    {
        // Rows carry the level before the step, so a highest row of 2 means a maximum of 3;
        // without rows, -1 gives 0.
        int highest = -1;
        foreach (var row in _costs)
            if (row.Name == id) highest = Math.Max(highest, row.Level);
        return highest + 1;
    }

    public Option<int> NextCostFor(string id, int level) => Find(id, level).Map(static row => row.Cost);

    public Option<int> StarsFor(string id, int level) => Find(id, level).Map(static row => row.Stars);

    private Option<CostPerLevelAndNameAndStars> Find(string id, int level) => _costs.Find(row => row.Name == id && row.Level == level).ToOption();
}
