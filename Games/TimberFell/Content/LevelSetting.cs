namespace Quandrel.TimberFell.Content;

using Quandrel.Runtime;

/// <summary>Asks the places of the scene to where this level wants them.</summary>
public sealed class LevelSetting : Component
{
    public required LevelPlan Plan { get; init; }

    protected override void OnCreated() => Scenes.Find<Places>()?.Arrange(Plan);
}
