namespace Quandrel.TitanDash;

/// <summary>The names and measures that all parts of the game share. Several names are reported as they are spelled here.</summary>
public static partial class TitanDashStatic
{
    /// <summary>From row to row along the road, and from lane to lane across it.</summary>
    public const float DEFAULT_Z_DISTANCE = 2.5f, DEFAULT_X_DISTANCE = 0.75f;

    /// <summary>How far a fighter stands from the place of the fight, for each unit of his scale.</summary>
    public const float CHARACTER_REACH_PER_SCALE = 0.5f;

    public enum CollectableType
    {
        Character = 0,
        Gem = 1,
        Shoe = 2,
    }

    /// <summary>The place of a chunk on the road.</summary>
    public enum Chunk
    {
        Start = 0,
        Mid = 1,
        End = 2,
    }

    /// <summary>Also the place in every list of looks by colour.</summary>
    public enum Color
    {
        NoColor = 0,
        Green = 1,
        Blue = 2,
        Orange = 3,
        Yellow = 4,
    }

    public enum AdPlacements
    {
        tq_pregame_rage = 0,
        tq_revive = 1,
        tq_multiply_win_rewards = 2,
        tq_kick_upgrade = 3,
        tq_wall_distance_upgrade = 4,
    }

    public enum DeathSource
    {
        boss = 0,
        wall = 1,
        wall_colored = 2,
        trap_disc = 3,
        trap_spike_stick = 4,
        trap_spike_board = 5,
        trap_spike_spinning_board = 6,
    }

    /// <summary>Who closed the fail screen.</summary>
    public enum CloseSource
    {
        click = 0,
        automatic = 1,
    }

    public enum ResourceAddSource
    {
        tq_level_complete = 0,
        tq_win_screen_ad = 1,
    }

    public enum PurchaseSource
    {
        in_game_currency = 0,
        advertisement_watch = 1,
    }

    /// <summary>How many of the score walls the flying titan has burst.</summary>
    public enum ScoreWallHitState
    {
        none = 0,
        soft_wall_hit = 1,
        hard_wall_hit = 2,
    }
}
