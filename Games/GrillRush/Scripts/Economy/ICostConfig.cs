namespace Quandrel.GrillRush.Economy;

using Quandrel.Utils;

/// <summary>What each step of each thing costs, and how many stars it gives.</summary>
public interface ICostConfig
{
    /// <summary>The level at which there is nothing more to buy.</summary>
    int MaximumLevelFor(string id);

    Option<int> NextCostFor(string id, int level);

    Option<int> StarsFor(string id, int level);
}
