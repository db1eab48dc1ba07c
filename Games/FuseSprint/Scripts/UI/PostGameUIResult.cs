namespace Quandrel.FuseSprint.UI;

/// <summary>Where the player wants to go.</summary>
public enum PostGameUIResult
{
    None = 0,
    GoHome = 1,
    PlayAgain = 2,
}
