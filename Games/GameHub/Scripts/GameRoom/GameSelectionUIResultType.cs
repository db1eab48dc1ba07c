namespace Quandrel.GameHub.GameRoom;

/// <summary>How the picker was left.</summary>
public enum GameSelectionUIResultType
{
    SelectGame = 0,
    Close = 1,

    /// <summary>The player wants to see where more games are to be had.</summary>
    ShowMe = 2,
}
