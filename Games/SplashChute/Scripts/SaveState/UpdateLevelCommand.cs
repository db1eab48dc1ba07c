/*
 * Sets track and world together, so the record never pairs a new track with the old world.
 */
namespace Assets.Games.SplashChute.SaveState;

using Quandrel.SplashChute.SaveState;

/// <summary>On to another track.</summary>
public sealed class UpdateLevelCommand(int currentLevel, int currentWorld) : SplashChuteSaveStateCommand
{
    /// <summary>
    /// The track comes first: (0, 1) is the first track of the second world.
    /// </summary>
    private readonly int _currentWorld = currentWorld, _currentLevel = currentLevel;

    protected override void Execute(SplashChuteSaveState saveState) =>
        (saveState.CurrentWorld, saveState.CurrentLevel) = (_currentWorld, _currentLevel);
}
