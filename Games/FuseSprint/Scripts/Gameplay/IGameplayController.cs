namespace Quandrel.FuseSprint.Gameplay;

using R3;

/// <summary>Plays one run in a scene that has just been loaded.</summary>
public interface IGameplayController
{
    /// <summary>Builds the level and puts the first runner on the track.</summary>
    Task SetupGame(CancellationToken ct);

    /// <summary>Ends when the scene is no longer needed.</summary>
    Task<GameplayResult> RunGame(CancellationToken ct);

    /// <summary>The game's own coins.</summary>
    ReadOnlyReactiveProperty<int> GameCurrency { get; }
}
