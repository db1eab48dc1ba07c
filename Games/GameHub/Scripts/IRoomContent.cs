/*
 * Gives a room's visitor seats, whether the player is in its game zone, two positions and a push
 * of its game camera.
 */
namespace Quandrel.GameHub;

using System.Numerics;
using Quandrel.GameHub.House.Visitors;
using Quandrel.Shared.Camera;
using R3;

/// <summary>The furniture of a room.</summary>
public interface IRoomContent
{
    IEnumerable<IVisitorSeat> VisitorSeats { get; }
    ReadOnlyReactiveProperty<bool> IsPlayerInGameZoneTrigger { get; }
    Vector3 GameTooltipPosition { get; }
    Vector3 GoIntoGamePosition { get; }

    IDisposable PushFocusGameCamera(ICameraController cameraController);
}
