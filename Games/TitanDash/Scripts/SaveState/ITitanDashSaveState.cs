namespace Quandrel.TitanDash.SaveState;

/// <summary>How far the player has come, and what he has bought.</summary>
public interface ITitanDashSaveState
{
    /// <summary>The level to play next; the first is 0.</summary>
    int Level { get; }

    /// <summary>How often it was begun.</summary>
    int LevelAttempts { get; }

    int KickLevel { get; }
    int WallDistanceLevel { get; }

    /// <summary>The game's own money.</summary>
    int Coins { get; }
}
