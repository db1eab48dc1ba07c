namespace Quandrel.Home.Grid;

/// <summary>How far a section has come.</summary>
public enum GridSectionState
{
    /// <summary>Not offered yet.</summary>
    Hidden = 0,

    /// <summary>For sale.</summary>
    Locked = 1,

    /// <summary>Bought, or open from the start.</summary>
    Unlocked = 2,
}
