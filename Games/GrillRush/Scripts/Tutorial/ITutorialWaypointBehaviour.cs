namespace Quandrel.GrillRush.Tutorial;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;

/// <summary>The place where something is bought, as the lesson points at it.</summary>
public interface ITutorialWaypointBehaviour
{
    string UnlockId { get; }

    /// <summary>The whole price of its next level; 0 as long as that isn't for sale.</summary>
    int Cost { get; }

    IWaypointGuideTarget WaypointGuideTarget { get; }

    Vector3 Position { get; }

    Transform? Transform { get; }
}
