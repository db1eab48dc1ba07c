/*
 * Turns the sideways way of the pointer into small steps, each a share of the screen's width, and
 * hands them to the handle's callbacks frame by frame. Steps go out only between OnMovementStart
 * and OnMovementEnd, and only while Idle is waiting for the segment's end or the closing of all
 * UIs.
 */
namespace Quandrel.TitanDash.UI;

using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Measures the way of the finger to the sides, frame by frame.</summary>
public sealed class TitanDashMovementInputUiRoot : UIRoot<TitanDashMovementInputUIHandle>
{
    private bool _movementActive, _active;
    private float _lastMouseViewPortPosition;

    private static float PointerPosition => Input.Pointer.Position.X / GameView.Width;

    /// <summary>
    /// The place is taken with the flag, so the first step is measured from this press and not from
    /// the last one.
    /// </summary>
    public void OnMovementStart() => (_movementActive, _lastMouseViewPortPosition) = (true, PointerPosition);

    public void OnMovementEnd() => _movementActive = false;

    protected override void Init() { }

    protected override async Task Idle(CancellationToken ct)
    {
        _active = true;
        while (!UIHandle.RunSegmentCompleted.CurrentValue && !UIHandle.CloseAllUIs.CurrentValue) await Wait.NextFrame(ct);
        _active = false;
    }

    protected override bool HandleAndroidBackButton() => false;

    protected override void OnUpdate()
    {
        if (!_movementActive || !_active) return;
        float position = PointerPosition;
        UIHandle.Callbacks.OnMovement(position - _lastMouseViewPortPosition);
        _lastMouseViewPortPosition = position;
    }
}
