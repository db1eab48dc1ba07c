namespace Quandrel.TimberFell.LevelTransition;

/// <summary>Brings the player into a level by car, and out of it.</summary>
public interface ILevelTransitionController
{
    Task SetUpAfterSceneLoad(CancellationToken ct);

    Task StartLevelTransition(CancellationToken ct);

    /// <summary>The character stays away until the next arrival.</summary>
    Task ExitLevelTransition(CancellationToken ct);
}
