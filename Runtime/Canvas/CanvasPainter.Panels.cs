namespace Quandrel.Runtime;

using System.Numerics;

internal sealed partial class CanvasPainter
{
    private Matrix4x4 seen;
    private CurvedWorld curve;
    private Vector3 panelPlace;
    private bool inWorld;

    /// <summary>Draws the panels that stand in the world, the farthest first.</summary>
    public ShapeBatch PaintPanels(List<WorldPanel> panels, in CameraPose camera, Vector2 view, in CurvedWorld bend)
    {
        viewHeight = view.Y;
        seen = camera.View * camera.Projection(view.X / view.Y);
        (curve, inWorld) = (bend, true);
        batch.Begin(view, GameView.Beside);
        Sort(panels);
        for (int i = 0; i < panels.Count; i++)
        {
            panelPlace = panels[i].Transform.Position;
            batch.PushPanel(DepthOf(panels[i], camera));
            var children = panels[i].Object.Children;
            for (int c = 0; c < children.Count; c++)
                if (children[c].Transform is RectTransform) Paint(children[c], 1, inFade: true);
            batch.Pop();
        }

        batch.End();
        return batch;
    }

    /// <summary>
    /// A flat thing has a depth that changes evenly over the picture. The panel is taken a little nearer than it is, so that neither
    /// the ground that it lies on nor what it belongs to hides it, while who stands on it is seen whole.
    /// </summary>
    private Vector3 DepthOf(WorldPanel panel, in CameraPose camera)
    {
        const float gap = .06f;
        float nearer = MathF.Min(gap + panel.Nearness, panel.Distance - camera.Near), step = MathF.Min(1, (panel.Distance - nearer) / 2);
        var place = panelPlace - camera.Forward * nearer;
        var middle = Seen(place);
        Vector3 right = Seen(place + panel.Transform.Right * step) - middle, up = Seen(place + panel.Transform.Up * step) - middle;
        float area = right.X * up.Y - right.Y * up.X;
        if (MathF.Abs(area) < .01f) return new(0, 0, middle.Z);        // seen from its edge
        float across = (right.Z * up.Y - up.Z * right.Y) / area, down = (up.Z * right.X - right.Z * up.X) / area;
        return new(across, down, middle.Z - across * middle.X - down * middle.Y);
    }

    private static void Sort(List<WorldPanel> panels)
    {
        for (int i = 1; i < panels.Count; i++)
        {
            var panel = panels[i];
            int to = i;
            for (; to > 0 && IsBehind(panel, panels[to - 1]); to--) panels[to] = panels[to - 1];
            panels[to] = panel;
        }
    }

    private static bool IsBehind(WorldPanel a, WorldPanel b) => a.SortOrder != b.SortOrder ? a.SortOrder < b.SortOrder : a.Distance > b.Distance;

    /// <summary>
    /// Lays a rectangle of the world flat into the view. Its perspective becomes a slant, which no one can tell through a long lens.
    /// </summary>
    private Matrix3x2 Project(RectTransform rect)
    {
        ref readonly var m = ref rect.WorldMatrix;
        var middle = rect.Rect.Centre;
        var half = Vector2.Max(rect.Size / 2, Vector2.One);
        var right = (ToView(m, middle with { X = middle.X + half.X }) - ToView(m, middle with { X = middle.X - half.X })) / (2 * half.X);
        var down = (ToView(m, middle with { Y = middle.Y - half.Y }) - ToView(m, middle with { Y = middle.Y + half.Y })) / (2 * half.Y);
        var centre = ToView(m, middle);
        return new(right.X, right.Y, down.X, down.Y, centre.X, centre.Y);
    }

    private Vector2 ToView(in Matrix4x4 place, Vector2 point)
    {
        var there = Seen(panelPlace + (Vector3.Transform(new Vector3(point, 0), place) - panelPlace) / WorldPanel.UnitsPerMetre);
        return new(there.X, there.Y);
    }

    /// <summary>Where the bent world shows a point: pixels from the upper left, and its depth.</summary>
    private Vector3 Seen(Vector3 point)
    {
        var clip = Vector4.Transform(new Vector4(curve.Bend(point), 1), seen);
        float w = MathF.Max(clip.W, .01f);
        return new((clip.X / w + 1) / 2 * batch.ViewSize.X, (1 - clip.Y / w) / 2 * viewHeight, clip.Z / w);
    }
}
