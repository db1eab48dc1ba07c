namespace Quandrel.Playtest;

/// <summary>For play-throughs that close the game, wherever they are in it, and start it once more over the same files.</summary>
public interface IReturning
{
    /// <summary>How often the game is started again.</summary>
    int Returns => 1;

    /// <summary>What the player does whenever he is back.</summary>
    Task PlayAgain(Player player);
}
