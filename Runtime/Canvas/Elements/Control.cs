namespace Quandrel.Runtime;

/// <summary>An element that reacts to touches: its whole rectangle can be pressed.</summary>
public abstract class Control : CanvasElement, IPointerDownHandler, IPointerUpHandler
{
    private double changedAt = double.NegativeInfinity;

    /// <summary>Off: it still catches touches but does nothing with them.</summary>
    public bool Interactable { get; set; } = true;

    public override bool CatchesTouches { get; set; } = true;

    /// <summary>Switched on, with all groups above it.</summary>
    public bool CanInteract
    {
        get
        {
            if (!Interactable) return false;
            for (var at = Object; at != null; at = at.Parent)
                if (at.Get<CanvasGroup>() is { Enabled: true, Interactable: false }) return false;
            return true;
        }
    }

    /// <summary>A finger holds it down.</summary>
    public bool IsHeld { get; private set; }

    /// <summary>Seconds since it was pressed or let go, for faces that move with it.</summary>
    public float SinceChange => (float)(Clock.RealTime - changedAt);

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (CanInteract) Hold(true);
    }

    public virtual void OnPointerUp(PointerEvent e) => Hold(false);

    protected override void OnDisabled() => Hold(false);

    private void Hold(bool held)
    {
        if (IsHeld == held) return;
        (IsHeld, changedAt) = (held, Clock.RealTime);
    }
}
