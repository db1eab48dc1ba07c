namespace Home;

using Quandrel.Runtime;

/// <content>The way to the games.</content>
public sealed partial class GridManager
{
    public SceneObject? lastGameButton;

    public bool IsOnMap { get; private set; }

    public void ShowMap() { }

    public void ReturnToHomeFromMap() { }

    public void StartGame(string sceneName, Transform iconTransform) { }

    public void StartOutro() { }

    public void StartOutroAlt() { }

    private void BeginMap() { }
}
