namespace Quandrel.MunchSwell.Level;

/// <summary>What the scene tells the rules.</summary>
public interface IEngineMunchSwellLevelController
{
    void EdibleEaten(float size);
}
