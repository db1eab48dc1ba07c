namespace Home;

using Quandrel.Runtime;

/// <summary>Beside the farewell's clip, whose end leads into the last game.</summary>
public sealed class Outro : Component
{
    public void End()
    {
        if (Manager.Exists(out var manager) && manager.lastGame.Length > 0) manager.loadLastGame();
        else if (GridManager.Exists(out var grid)) grid.ComeBack();
    }
}
