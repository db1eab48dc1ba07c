using Quandrel.Runtime;

/// <summary>An area of the screen onto which things are dropped.</summary>
public sealed class ItemDropLocation : Component, IPointerEnterHandler, IPointerExitHandler
{
    private sealed class Hover
    {
        public bool IsOver;
    }

    /// <summary>Whether the pointer is over such an area.</summary>
    public static bool mouseOverItemDropLocation
    {
        get => World.Current.Get<Hover>().IsOver;
        private set => World.Current.Get<Hover>().IsOver = value;
    }

    public void OnPointerEnter(PointerEvent e) => mouseOverItemDropLocation = true;

    public void OnPointerExit(PointerEvent e) => mouseOverItemDropLocation = false;

    protected override void OnDisabled() => mouseOverItemDropLocation = false;
}
