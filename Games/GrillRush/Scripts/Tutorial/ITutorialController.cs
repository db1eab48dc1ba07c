namespace Quandrel.GrillRush.Tutorial;

/// <summary>The first lesson. It looks what the player has done already, so it can be left at any step.</summary>
public interface ITutorialController
{
    Task SetupAfterLevelLoad(CancellationToken ct);

    /// <summary>Ends when the lesson is over.</summary>
    Task TryShowTutorials(CancellationToken ct);
}
