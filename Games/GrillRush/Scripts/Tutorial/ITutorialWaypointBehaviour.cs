namespace Quandrel.GrillRush.Tutorial;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.WaypointGuide;
using Quandrel.Utils;

/// <summary>The place where something is bought, as the lesson points at it.</summary>
public interface ITutorialWaypointBehaviour
{
    string UnlockId { get; }

    IWaypointGuideTarget WaypointGuideTarget { get; }

    /// <summary>What is left to be paid; absent as long as it is not for sale, and when it has been bought.</summary>
    Option<int> Missing { get; }

    Vector3 Position { get; }

    Transform? Transform { get; }
}
