using Quandrel.Runtime;

/// <summary>An area of the screen that turns the <see cref="IngameCamera"/> when it is dragged, by one finger at a time.</summary>
public sealed class CameraAdjust : Component, IDragPrepareHandler, IPointerDownHandler, IDragHandler, IPointerUpHandler
{
    /// <summary>Degrees for each unit of the screen, which is 1080 wide.</summary>
    public float sensitivity = .15f;

    private int? m_pointerID;

    public void OnDragPrepare(PointerEvent e) => e.UsesDragThreshold = false;

    public void OnPointerDown(PointerEvent e) => m_pointerID ??= e.PointerId;

    public void OnDrag(PointerEvent e)
    {
        if (m_pointerID == e.PointerId && IngameCamera.Exists(out var camera)) camera.AddRotationOffset(e.Delta / GameView.ScaleFactor * sensitivity);
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (m_pointerID == e.PointerId) m_pointerID = null;
    }

    protected override void OnDisabled() => m_pointerID = null;
}
