namespace Quandrel.Runtime;

/// <summary>
/// Turns fingers into events. The nearest object upwards that handles a kind gets it, with all its enabled components that do. The
/// press comes first, and only then the drag's target is chosen: a press may enable it.
/// </summary>
internal sealed class PointerEvents
{
    /// <summary>Canvas units that a finger moves before it drags.</summary>
    private const float DragThreshold = 10;

    private readonly PointerEvent[] events = [.. Enumerable.Range(0, Hands.MostFingers).Select(id => new PointerEvent(id))];

    public void Deliver(ReadOnlySpan<Finger> fingers, float wheel)
    {
        foreach (ref readonly var finger in fingers)
        {
            var e = events[finger.Id];
            if (finger.Id != Hands.Mouse && !finger.IsHeld && !finger.IsReleased) continue;
            (e.Position, e.Delta, e.Scroll) = (finger.Position, finger.Delta, finger.Id == Hands.Mouse ? wheel : 0);
            Hover(e, Input.ElementAt(finger.Position));
            EndBrokenHolds(e);
            if (finger.IsPressed) Press(e);
            if (finger.IsHeld || finger.IsReleased) Drag(e);
            if (finger.IsReleased) Release(e);
            if (e.Scroll != 0) Send<IScrollHandler>(Find<IScrollHandler>(e.Hovered), e, static (handler, e) => handler.OnScroll(e));
        }
    }

    /// <summary>Who was entered is remembered: what lay below the pointer may be gone, or stand elsewhere, by now.</summary>
    private static void Hover(PointerEvent e, SceneObject? now)
    {
        var (leaves, enters) = (Find<IPointerExitHandler>(now), Find<IPointerEnterHandler>(now));
        if (e.ExitTarget != leaves) Send<IPointerExitHandler>(e.ExitTarget, e, static (handler, e) => handler.OnPointerExit(e));
        e.Hovered = now;
        if (e.EnterTarget != enters) Send<IPointerEnterHandler>(enters, e, static (handler, e) => handler.OnPointerEnter(e));
        (e.ExitTarget, e.EnterTarget) = (leaves, enters);
    }

    /// <summary>What was switched off is held no more, even if it comes back before the finger is lifted.</summary>
    private static void EndBrokenHolds(PointerEvent e)
    {
        if (e.Pressed != null && !e.Pressed.IsActive) e.Pressed = null;
        if (e.ClickTarget != null && !e.ClickTarget.IsActive) e.ClickTarget = null;
        if (e.Dragged == null || Find<IDragHandler>(e.Dragged) == e.Dragged) return;
        e.Dragged = null;
        e.IsDragging = false;
    }

    private static void Press(PointerEvent e)
    {
        (e.PressPosition, e.IsDragging, e.UsesDragThreshold) = (e.Position, false, true);
        e.PressNumber++;
        e.ClickTarget = Find<IPointerClickHandler>(e.Hovered);
        e.Pressed = Find<IPointerDownHandler>(e.Hovered);
        Send<IPointerDownHandler>(e.Pressed, e, static (handler, e) => handler.OnPointerDown(e));
        if (e.Pressed == null) e.Pressed = e.ClickTarget;
        e.Dragged = Find<IDragHandler>(e.Hovered);
        Send<IDragPrepareHandler>(e.Dragged, e, static (handler, e) => handler.OnDragPrepare(e));
    }

    private static void Drag(PointerEvent e)
    {
        if (e.Dragged == null || e.Delta == default && !e.IsDragging) return;
        if (!e.IsDragging)
        {
            float threshold = e.UsesDragThreshold ? DragThreshold * GameView.ScaleFactor : 0;
            if ((e.Position - e.PressPosition).LengthSquared() < threshold * threshold) return;
            e.IsDragging = true;
            Send<IDragBeginHandler>(e.Dragged, e, static (handler, e) => handler.OnDragBegin(e));
            if (e.Pressed != e.Dragged)     // a list that is pulled takes the press away from its button
            {
                Send<IPointerUpHandler>(e.Pressed, e, static (handler, e) => handler.OnPointerUp(e));
                e.Pressed = e.ClickTarget = null;
            }
        }

        if (e.Delta != default) Send<IDragHandler>(e.Dragged, e, static (handler, e) => handler.OnDrag(e));
    }

    private static void Release(PointerEvent e)
    {
        Send<IPointerUpHandler>(e.Pressed, e, static (handler, e) => handler.OnPointerUp(e));
        if (e.ClickTarget != null && e.ClickTarget == Find<IPointerClickHandler>(e.Hovered))
            Send<IPointerClickHandler>(e.ClickTarget, e, static (handler, e) => handler.OnPointerClick(e));
        if (e.IsDragging) Send<IDragEndHandler>(e.Dragged, e, static (handler, e) => handler.OnDragEnd(e));
        e.Pressed = e.ClickTarget = e.Dragged = null;
        e.IsDragging = false;
    }

    /// <summary>The nearest object upwards with an enabled component that handles a kind of event.</summary>
    private static SceneObject? Find<T>(SceneObject? from) where T : class
    {
        for (var at = from; at != null; at = at.Parent)
        {
            var components = at.Components;
            for (int i = 0; i < components.Count; i++)
                if (components[i] is T && components[i].IsRunning) return at;
        }

        return null;
    }

    private static void Send<T>(SceneObject? target, PointerEvent e, Action<T, PointerEvent> call) where T : class
    {
        if (target == null) return;
        var components = target.Components;
        for (int i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (component is not T handler || !component.IsRunning) continue;
            try { call(handler, e); }
            catch (Exception error) { Log.Error(error, $"{component.GetType().Name} on \"{target.Path}\", {typeof(T).Name}"); }
        }
    }
}
