namespace Quandrel.Prototype;

/// <summary>How far somebody is in a prototype.</summary>
public interface IPrototypeSaveState
{
    /// <summary>The level to play next, from 1.</summary>
    int Level { get; }

    /// <summary>How often it has ended without being completed.</summary>
    int LevelAttempts { get; }
}
