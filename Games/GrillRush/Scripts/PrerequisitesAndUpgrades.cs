namespace Quandrel.GrillRush;

/// <summary>Something that can be upgraded, within some of its levels, once all others are there.</summary>
public sealed class PrerequisitesAndUpgrades
{
    public List<string> _prerequisites = [];
    public required string _unlock;
    public int _minimumLevelForThisPrequisite = 1, _maximumLevelForThisPrequisite = 5;

    public IReadOnlyList<string> Prerequisites => _prerequisites;
    public string Unlock => _unlock;
    public int MinimumLevelForPrequisite => _minimumLevelForThisPrequisite;
    public int MaximumLevelForPrequisite => _maximumLevelForThisPrequisite;
}
