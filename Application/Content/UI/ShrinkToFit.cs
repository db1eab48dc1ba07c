namespace Quandrel.Application.Content;

using Quandrel.Runtime;

/// <summary>Keeps an element that grows with its content inside its parent: in low views everything gets a little smaller.</summary>
public sealed class ShrinkToFit : Component
{
    /// <summary>How much larger it may get where there is room.</summary>
    public float MostScale { get; init; } = 1;

    /// <summary>Makes the element at least as high as its parent; its own layout shares out the room.</summary>
    public bool Fills { get; init; }

    protected override void OnLateUpdate()
    {
        var own = (RectTransform)Transform;
        if (own.Parent is not RectTransform room) return;
        if (Fills) own.Height = MathF.Max(room.Height, Object.Require<LayoutGroup>().PreferredSize(own.Width).Y);
        if (own.Height > 0) own.LocalScale = new(MathF.Min(MostScale, room.Height / own.Height));
    }
}
