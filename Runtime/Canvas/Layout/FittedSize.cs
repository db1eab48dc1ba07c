namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Makes an element as large as what its own components show, such as a label's text, plus padding.</summary>
public sealed class FittedSize : LayoutGroup
{
    public FittedSize() => FitWidth = FitHeight = true;

    /// <summary>Beyond this width texts that may be wrapped are.</summary>
    public float MostWidth { get; set; } = float.MaxValue;

    public override Vector2 PreferredSize(float width)
    {
        var size = Vector2.Zero;
        var components = Object.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is ILayoutSized sized && components[i] is not LayoutGroup)
                size = Vector2.Max(size, sized.PreferredSize(MathF.Min(width, MostWidth) - Padding.Width));
        return size + new Vector2(Padding.Width, Padding.Height);
    }
}
