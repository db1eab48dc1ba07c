namespace Quandrel.TimberFell;

/// <summary>The names under which the game is known.</summary>
public static class TimberFellConstants
{
    public const string GAME_ID = "TimberFell", MENU_GAME_NAME = "Timber Fell";
}
