namespace Quandrel.Shared.WaypointGuide;

using Quandrel.Runtime;

/// <summary>Something that points at the active targets.</summary>
public interface IWaypointGuideCompass
{
    void SetActiveTargets(IReadOnlyReactiveCollection<IWaypointGuideTarget> targets);
}
