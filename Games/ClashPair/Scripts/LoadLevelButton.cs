/*
 * SetUp must give the button its level name before LoadLevel passes that name to the live
 * GridManager instance.
 */
namespace Quandrel.ClashPair;

using Quandrel.Runtime;

/// <summary>Chooses a board.</summary>
public sealed class LoadLevelButton : Component
{
    public required Label buttonText;

    public string levelName = "";

    public void SetUp(string name) => (levelName, buttonText.Text) = (name, "Load " + name);

    public void LoadLevel() => GridManager.instance!.LoadLevel(levelName);
}
