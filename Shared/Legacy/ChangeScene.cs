using Quandrel.Runtime;
using Quandrel.Shared;
using Quandrel.Shared.Legacy;

/// <summary>Opens other scenes, and lets developers begin this one anew with the R key.</summary>
public sealed class ChangeScene : Component
{
    public int sceneToLoad;

    public void Change() => ChangeToIndex(sceneToLoad);

    public void ResetScene() => ArcadeVisit.Current.BeginAgain();

    /// <summary>The first scene of a game, counted from the lowest one in the arcade's tree.</summary>
    public void ChangeToIndex(int index) => LoadSceneByName(ArcadeGame.All[index].Scene);

    public void LoadSceneByName(string name) => ArcadeVisit.Current.Open(name).Forget();

    protected override void OnUpdate()
    {
        if (DeveloperKeys.IsPressed(Key.R)) ResetScene();
    }
}
