namespace Quandrel.Shared.WaypointGuide;

using System.Numerics;
using R3;

/// <summary>A place in the world that the player is guided to while it is active.</summary>
public interface IWaypointGuideTarget
{
    /// <summary>Lets the target be active as told from now on.</summary>
    void Setup(Observable<bool> isActive);

    Vector3 Position { get; }
    ReadOnlyReactiveProperty<bool> IsActive { get; }
    bool IsDestroyed { get; }
}
