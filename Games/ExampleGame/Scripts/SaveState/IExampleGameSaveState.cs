namespace Quandrel.ExampleGame.SaveState;

/// <summary>What others may read of the game's record.</summary>
public interface IExampleGameSaveState
{
    int StartupCount { get; }
}
