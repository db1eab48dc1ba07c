namespace Home;

using Quandrel.Runtime;

/// <summary>Starts the game over whose toy it floats.</summary>
public sealed class GameButton : Component
{
    public required Transform worldTransform;
    public required string sceneToLoad;

    public void ButtonPress()
    {
        if (GridManager.Exists(out var grid)) grid.StartGame(sceneToLoad, worldTransform);
    }
}
