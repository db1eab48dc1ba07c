namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Goes through the canvas trees in drawing order and lets each element draw itself into the batch.</summary>
internal sealed partial class CanvasPainter
{
    /// <summary>How far shadows, badges and icons may reach beyond their element, in canvas units.</summary>
    private const float Overhang = 80;

    private const float Invisible = 0.002f, Opaque = 0.998f;

    private readonly ShapeBatch batch = new();
    private float viewWidth, viewHeight, beside;

    /// <param name="besideView">How much further backdrops reach on either side.</param>
    public ShapeBatch Paint(List<Canvas> canvases, Vector2 view, float besideView)
    {
        (viewWidth, viewHeight, beside) = (view.X, view.Y, besideView);
        batch.Begin(view, beside);
        for (int i = 0; i < canvases.Count; i++)
        {
            batch.ShowsBeside = canvases[i].IsWide;
            Paint(canvases[i].Object, 1, inFade: false);
        }

        batch.End();
        return batch;
    }

    private void Paint(SceneObject node, float alpha, bool inFade)
    {
        if (!node.IsActive) return;
        if (node.Transform is not RectTransform rect)
        {
            batch.Models(node, alpha);
            return;
        }

        CanvasGroup? group = null;
        Mask? mask = null;
        var components = node.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i] is CanvasGroup { Enabled: true } foundGroup) group = foundGroup;
            else if (components[i] is Mask { Enabled: true } foundMask) mask = foundMask;
            else if (components[i] is Canvas { Enabled: false }) return;
        }

        float fade = group == null ? 1 : group.Alpha;
        if (fade <= Invisible) return;
        bool asOne = fade < Opaque && !inFade && node.Children.Count > 0;
        if (asOne) batch.BeginFade();
        else alpha *= fade;

        batch.Enter(ToView(rect), alpha);
        var size = rect.Size;
        Box box = new(0, 0, size.X, size.Y),
            wide = beside > 0 && FillsWidth(rect) ? new(0, 0, size.X + 2 * beside / rect.WorldMatrix.M11, size.Y) : box;
        if (inWorld || !batch.IsHidden(Around(rect)))
        {
            for (int i = 0; i < components.Count; i++)
                if (components[i] is Graphic { IsRunning: true } graphic && graphic.Colour.A > 0) graphic.Paint(batch, graphic is Label ? box : wide);
        }

        if (mask != null) batch.PushMask(wide, mask.Radius, mask.Fade);
        var children = node.Children;
        for (int i = 0; i < children.Count; i++) Paint(children[i], alpha, inFade || asOne);
        if (mask != null) batch.Pop();
        batch.Pop();
        if (asOne) batch.EndFade(fade);
    }

    /// <summary>Whatever reaches from edge to edge is a backdrop, and goes on beside the view.</summary>
    private bool FillsWidth(RectTransform rect)
    {
        var r = rect.ScreenRect;
        return !inWorld && r.X < 1 && r.Right > viewWidth - 1;
    }

    /// <summary>From the middle of an element, y down, to pixels of the view, y down.</summary>
    private Matrix3x2 ToView(RectTransform rect)
    {
        if (inWorld) return Project(rect);
        ref readonly var m = ref rect.WorldMatrix;
        var middle = rect.Rect.Centre;
        float x = m.M41 + middle.X * m.M11 + middle.Y * m.M21, y = m.M42 + middle.X * m.M12 + middle.Y * m.M22;
        return new(m.M11, -m.M12, -m.M21, m.M22, x, viewHeight - y);
    }

    private Rect Around(RectTransform rect)
    {
        var r = rect.ScreenRect.Grow(Overhang * GameView.ScaleFactor);
        return r with { Y = viewHeight - r.Top };
    }
}
