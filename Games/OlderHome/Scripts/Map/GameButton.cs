namespace Home;

using Quandrel.Runtime;

/// <summary>Stands over a game's icon on the map, and leads into the game.</summary>
public sealed class GameButton : Component
{
    /// <summary>The icon.</summary>
    public required Transform worldTransform;
    public required string sceneToLoad;

    public void ButtonPress()
    {
        if (GridManager.Exists(out var grid)) grid.StartGame(sceneToLoad, worldTransform);
    }

    protected override void OnCreated() => Object.Add(new StickTo { Target = worldTransform });
}
