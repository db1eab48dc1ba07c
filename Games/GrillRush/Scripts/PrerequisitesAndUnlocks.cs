namespace Quandrel.GrillRush;

/// <summary>Something that can be bought once all others are there.</summary>
public sealed class PrerequisitesAndUnlocks
{
    public List<string> _prerequisites = [];
    public required string _unlock;

    public IReadOnlyList<string> Prerequisites => _prerequisites;
    public string Unlock => _unlock;
}
