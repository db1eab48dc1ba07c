namespace Quandrel.Runtime.Window;

using Raylib_cs;

/// <summary>Draws a whole picture: backdrop, world, canvases.</summary>
internal sealed class Painter
{
    private readonly WorldPainter world = new();

    public (int Calls, int Triangles) Cost => (world.Calls, world.Triangles);

    /// <param name="width">Of the window, in real pixels; the game takes the area in its middle.</param>
    public void Draw(World game, in ViewArea area, int width, int height)
    {
        Rlgl.DrawRenderBatchActive();
        Rlgl.Viewport(0, 0, width, height);
        Rlgl.ClearColor(0x2E, 0x3B, 0x66, 0xFF);
        Rlgl.EnableDepthMask();
        Rlgl.ClearScreenBuffers();
        world.Draw(game.Get<Stage>(), area, (float)game.Clock.Time);
    }
}
