namespace Quandrel.Runtime.Window;

using Raylib_cs;

/// <summary>Draws a whole picture: backdrop, world, what is written in the world, canvases.</summary>
internal sealed class Painter
{
    private readonly WorldPainter world = new();
    private readonly CanvasRenderer canvases;
    private bool isFirst = true;

    public Painter() => canvases = new(world);

    /// <summary>Draws what costs least where there is no graphics card.</summary>
    public bool IsPlain
    {
        get => world.IsPlain;
        set => world.IsPlain = value;
    }

    public (int Calls, int Triangles) Cost => (world.Calls + canvases.Calls, world.Triangles);

    /// <summary>Draws now what else would be spread over the first pictures.</summary>
    public void Complete()
    {
        while (canvases.Prepare()) { }
    }

    /// <param name="area">The game's part of the window; what no sky or backdrop covers is light blue.</param>
    /// <param name="betweenPasses">For what cannot wait until the whole picture is drawn.</param>
    public void Draw(World game, in ViewArea area, Action? betweenPasses = null)
    {
        Rlgl.DrawRenderBatchActive();
        canvases.Prepare();
        Rlgl.Viewport(area.X, area.Y, area.Width, area.Height);
        Rlgl.ClearColor(0x7C, 0xCD, 0xFB, 0xFF);
        Rlgl.EnableDepthMask();
        Rlgl.ClearScreenBuffers();
        var shown = world.Draw(game.Get<Stage>(), area, (float)game.Clock.Time, betweenPasses);
        canvases.DrawInWorld(shown.PanelShapes, area);
        betweenPasses?.Invoke();
        canvases.Draw(game.Get<CanvasSystem>().Draw(), area);
        if (!isFirst) world.Prepare();
        isFirst = false;
    }
}
