namespace Quandrel.Application.SaveState;

/// <summary>What had to be done for a save that could not be read.</summary>
public enum SaveRecovery
{
    /// <summary>Nothing: the player goes on where the last visit ended.</summary>
    None,

    /// <summary>What was damaged in it came from the last good save, or begins anew; all else is as it was.</summary>
    Mended,

    /// <summary>The last good save came in its place.</summary>
    LastGoodSave,

    /// <summary>There was no other either.</summary>
    NewGame,
}
