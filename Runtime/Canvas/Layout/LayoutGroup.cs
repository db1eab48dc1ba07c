namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// Sizes an element by its content, and places its children. Works once a frame, and at once when asked; children that are moved in
/// between (by a tween, say) stay where they are until something changes size, place in the order, or number.
/// </summary>
public abstract class LayoutGroup : Component, ILayoutSized
{
    private HashCode pending;
    private int arranged;

    /// <summary>Takes the width, or height, that its content needs.</summary>
    public bool FitWidth { get; set; }

    public bool FitHeight { get; set; }

    public Padding Padding { get; set; }

    public RectTransform Rect => (RectTransform)Transform;

    /// <summary>Placed and rebuilt by a layout on its parent.</summary>
    internal bool IsNested => Object.Parent != null && Object.Parent.Get<LayoutGroup>() is { IsRunning: true } && !IsIgnored(Object);

    public abstract Vector2 PreferredSize(float width);

    /// <summary>Lays out now, for those who read sizes and places in the same frame; parents first, as they depend on each other.</summary>
    public void RebuildNow()
    {
        if (Object.Parent != null && Object.Parent.Get<LayoutGroup>() is { Enabled: true } above && !IsIgnored(Object)) above.RebuildNow();
        else Rebuild(force: true);
    }

    internal void Rebuild(bool force = false)
    {
        Fit(Object);
        Arrange(force);
    }

    protected override void OnEnabled() => World.Current.Get<CanvasSystem>().Layouts.Add(this);

    protected override void OnDisabled() => World.Current.Get<CanvasSystem>().Layouts.Remove(this);

    /// <summary>Calls <see cref="Place"/> for every child in turn.</summary>
    protected virtual void PlaceAll(bool write) { }

    protected static bool IsPlaced(SceneObject child) => child.ActiveSelf && !child.IsMarked && child.Transform is RectTransform && !IsIgnored(child);

    /// <summary>The size of a child: its own, but for the sides that fit its content.</summary>
    protected static Vector2 SizeOf(SceneObject child, float width)
    {
        var size = ((RectTransform)child.Transform).Size;
        if (child.Get<LayoutGroup>() is not { Enabled: true } group || !(group.FitWidth || group.FitHeight)) return size;
        var wanted = group.PreferredSize(group.FitWidth ? width : size.X);
        return new(group.FitWidth ? wanted.X : size.X, group.FitHeight ? wanted.Y : size.Y);
    }

    /// <summary>Puts a child's upper left corner at a distance from the own one (y down).</summary>
    protected void Place(SceneObject child, Vector2 corner, Vector2 size, bool write)
    {
        if (!write)
        {
            pending.Add(child.GetHashCode());
            pending.Add(corner);
            pending.Add(size);
            return;
        }

        var rect = (RectTransform)child.Transform;
        rect.AnchorPoint = Anchor.TopLeft;
        rect.SizeDelta = size;
        rect.AnchoredPosition = new(corner.X + size.X * rect.Pivot.X, -corner.Y - size.Y * (1 - rect.Pivot.Y));
    }

    private static bool IsIgnored(SceneObject child) => child.Get<LayoutItem>() is { Ignored: true };

    private void Fit(SceneObject own)
    {
        if (!FitWidth && !FitHeight) return;
        var size = SizeOf(own, FitWidth ? float.MaxValue : Rect.Width);
        if (Vector2.DistanceSquared(size, Rect.Size) > 1e-4f) Rect.Size = size;
    }

    private void Arrange(bool force)
    {
        pending = default;
        PlaceAll(write: false);
        int now = pending.ToHashCode();
        if (force || now != arranged) PlaceAll(write: true);
        arranged = now;
        var children = Object.Children;
        for (int i = 0; i < children.Count; i++)
            if (IsPlaced(children[i]) && children[i].Get<LayoutGroup>() is { Enabled: true } group) group.Arrange(force);
    }
}
