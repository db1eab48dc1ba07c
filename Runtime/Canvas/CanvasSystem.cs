namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>All canvases of a world: keeps them in order and as large as the view, lays them out, finds what is touched.</summary>
public sealed class CanvasSystem : IWorldSystem
{
    private readonly CanvasPainter painter = new();
    private Vector2 viewSize = new(1080, 1920);

    /// <summary>In the order of drawing, once <see cref="Sort"/> has run.</summary>
    internal List<Canvas> Canvases { get; } = [];

    internal List<LayoutGroup> Layouts { get; } = [];

    internal List<StickTo> Followers { get; } = [];

    public Vector2 ViewSize => viewSize;

    public float Beside { get; private set; }

    public void Resize(Vector2 view, float beside)
    {
        if (viewSize == view && Beside == beside) return;
        (viewSize, Beside) = (view, beside);
        foreach (var canvas in Canvases) canvas.Cover(view);
    }

    public void Attach(World world)
    {
        world.Get<InputSystem>();
        world.On(FramePhase.Layout, LayOut);
    }

    /// <summary>
    /// Gathers what all canvases show now. For the renderer, once in each frame that it draws; a world without a window never calls it.
    /// The batch is the same object every time.
    /// </summary>
    public ShapeBatch Draw()
    {
        Sort();
        return painter.Paint(Canvases, viewSize, Beside);
    }

    /// <summary>What reaches a side of the view goes on beside it, for touches as for pictures.</summary>
    internal SceneObject? ElementAt(Vector2 point)
    {
        var within = point;
        if (point.X >= -Beside && point.X < viewSize.X + Beside) within.X = Math.Clamp(point.X, 0, MathF.Max(0, viewSize.X - 1));
        Sort();
        for (int i = Canvases.Count - 1; i >= 0; i--)
        {
            var canvas = Canvases[i];
            if (canvas.CatchesTouches && TouchSearch.Find(canvas.Object, canvas.IsWide ? point : within) is { } found) return found;
        }

        return null;
    }

    private void LayOut()
    {
        foreach (var follower in Followers) follower.Follow();
        for (int i = 0; i < Layouts.Count; i++)
        {
            if (Layouts[i].IsNested) continue;
            try { Layouts[i].Rebuild(); }
            catch (Exception error) { Log.Error(error, $"The layout of \"{Layouts[i].Object.Path}\""); }
        }
    }

    /// <summary>By insertion: stable, free of garbage, and nearly free when nothing has changed.</summary>
    private void Sort()
    {
        for (int i = 1; i < Canvases.Count; i++)
        {
            var canvas = Canvases[i];
            int to = i;
            for (; to > 0 && IsBelow(canvas, Canvases[to - 1]); to--) Canvases[to] = Canvases[to - 1];
            Canvases[to] = canvas;
        }
    }

    private static bool IsBelow(Canvas a, Canvas b) => a.Band != b.Band ? a.Band < b.Band : a.SortOrder < b.SortOrder;
}
