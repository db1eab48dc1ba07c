namespace Quandrel.FuseSprint.Levels;

/// <summary>Chooses the track to be run.</summary>
public interface ILevelController
{
    /// <summary>The level to play next, as the save has it now; the first is 0.</summary>
    int CurrentLevelIndex { get; }

    Task LoadCurrentLevel(CancellationToken ct);
}
