/*
 * Passes finger down and finger up to the movement root as start and end of steering, and keeps no
 * state itself.
 */
namespace Quandrel.TitanDash.Content;

using Quandrel.Runtime;
using Quandrel.TitanDash.UI;

/// <summary>Takes the finger that steers.</summary>
internal sealed class SteeringGlass : Component, IPointerDownHandler, IPointerUpHandler
{
    public required TitanDashMovementInputUiRoot Root { get; init; }

    public void OnPointerDown(PointerEvent e) => Root.OnMovementStart();

    public void OnPointerUp(PointerEvent e) => Root.OnMovementEnd();
}
