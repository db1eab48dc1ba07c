namespace Quandrel.Playtest;

/// <summary>For play-throughs that close the game, wherever they are in it, and start it once more over the same files.</summary>
public interface IReturning
{
    /// <summary>What the player does the second time.</summary>
    Task PlayAgain(Player player);
}
