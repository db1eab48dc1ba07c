namespace Quandrel.Shared.Rounds;

/// <summary>Opens the scenes in which games are played.</summary>
public interface IRoundController
{
    /// <summary>Loads a game's scene, makes it the active one and lets its engines be found. Whoever asks disposes of the round.</summary>
    Task<Round> Begin(string sceneKey, CancellationToken ct);
}
