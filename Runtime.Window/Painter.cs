namespace Quandrel.Runtime.Window;

using Raylib_cs;

/// <summary>Draws a whole picture: backdrop, world, what is written in the world, canvases.</summary>
internal sealed class Painter
{
    /// <summary>
    /// Behind a screen that hides all of it, the world is drawn only now and then, and not for long: so a game opens sooner, and what its first
    /// picture needs is ready when the screen goes.
    /// </summary>
    private const int RehearseEvery = 8, LongestRehearsal = 60;

    private readonly WorldPainter world = new();
    private readonly CanvasRenderer canvases;
    private bool isFirst = true;
    private int hiddenFor;

    public Painter() => canvases = new(world);

    /// <summary>Draws what costs least where there is no graphics card.</summary>
    public bool IsPlain
    {
        get => world.IsPlain;
        set => world.IsPlain = value;
    }

    public (int Calls, int Triangles) Cost => (world.Calls + canvases.Calls, world.Triangles);

    /// <summary>Draws now what else would be spread over the first pictures.</summary>
    public void Complete(in ViewArea area)
    {
        while (canvases.Prepare(area)) { }
    }

    /// <param name="area">The game's part of the window; what no sky or backdrop covers is light blue.</param>
    /// <param name="betweenPasses">For what cannot wait until the whole picture is drawn.</param>
    public void Draw(World game, in ViewArea area, Action? betweenPasses = null)
    {
        Rlgl.DrawRenderBatchActive();
        canvases.Prepare(area);
        Rlgl.Viewport(area.X, area.Y, area.Width, area.Height);
        Rlgl.ClearColor(0x7C, 0xCD, 0xFB, 0xFF);
        Rlgl.EnableDepthMask();
        Rlgl.ClearScreenBuffers();
        var screens = game.Get<CanvasSystem>().Draw();
        hiddenFor = screens.HidesWorld ? hiddenFor + 1 : 0;
        if (hiddenFor == 1 && IsPlain) GraphicsCard.GiveBackMemory();
        bool isDrawn = hiddenFor % RehearseEvery == 0 && hiddenFor <= LongestRehearsal;
        var shown = world.Draw(game.Get<Stage>(), area, (float)game.Clock.Time, isDrawn, betweenPasses);
        canvases.DrawInWorld(shown.PanelShapes, area);
        betweenPasses?.Invoke();
        canvases.Draw(screens, area);
        if (!isFirst) world.Prepare();
        isFirst = false;
    }
}
