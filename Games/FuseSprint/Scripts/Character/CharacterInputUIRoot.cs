/*
 * Reports sideways finger steps to the handle's callbacks as shares of the view's width. A press
 * and the start of a drag both report 0; each drag event then reports the way since the event
 * before, for which the last x is kept.
 */
namespace Quandrel.FuseSprint.Character;

using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Tells how far a finger goes sideways, wherever it is put down.</summary>
public sealed class CharacterInputUIRoot : UIRoot<CharacterInputUIHandle>, IPointerDownHandler, IDragPrepareHandler, IDragBeginHandler, IDragHandler
{
    private float _lastDragPosition;

    public void OnPointerDown(PointerEvent e) => UIHandle.Callbacks.OnHorizontalValueChanged(0);

    /// <summary>The row follows from the first pixel on.</summary>
    public void OnDragPrepare(PointerEvent e) => e.UsesDragThreshold = false;

    public void OnDragBegin(PointerEvent e)
    {
        _lastDragPosition = e.Position.X;
        UIHandle.Callbacks.OnHorizontalValueChanged(0);
    }

    public void OnDrag(PointerEvent e)
    {
        // A step from x 300 to 354 in a view 1080 wide reports 0.05; a step to the left is
        // negative.
        float way = e.Position.X - _lastDragPosition;
        _lastDragPosition = e.Position.X;
        UIHandle.Callbacks.OnHorizontalValueChanged(way / GameView.Width);
    }

    protected override void Init() { }

    protected override Task Idle(CancellationToken ct) => Wait.Cancelled(ct);

    protected override bool HandleAndroidBackButton() => false;
}
