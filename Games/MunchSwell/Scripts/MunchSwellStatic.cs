namespace Quandrel.MunchSwell;

/// <summary>The names and numbers that all parts of the game share. Several names are reported as they are spelled here.</summary>
public static class MunchSwellStatic
{
    /// <summary>Boss fights that make up a task while the player is new, and later.</summary>
    public const int REQUIRED_FIGHTS_IN_FTUE = 5, REQUIRED_FIGHTS_PER_TASK = 10;

    /// <summary>So many of the short tasks come first.</summary>
    public const int FTUE_PHASES = 2, TOTAL_FTUE_FIGHTS = FTUE_PHASES * REQUIRED_FIGHTS_IN_FTUE;

    /// <summary>Beyond it nobody gets, whatever a record says: he would be larger than his level.</summary>
    public const int HIGHEST_STAT_LEVEL = 15;

    /// <summary>The first levels have no task.</summary>
    public const int TUTORIAL_LEVELS = 1;

    public enum LevelStatus
    {
        None = 0,
        Loaded = 1,
        Active = 2,
        Boss = 3,
        Complete = 4,
    }

    /// <summary>What can be raised before an attempt; it lasts until the level is won.</summary>
    public enum UpgradeType
    {
        Size = 0,
        Time = 1,
        Exp = 2,
    }

    /// <summary>What helps in one attempt.</summary>
    public enum MenuBoostType
    {
        Size = 0,
        Coins = 1,
        Speed = 2,
    }

    public enum AdPlacements
    {
        mq_level_time_addon = 0,
        mq_level_complete_multiplier = 1,
        mq_upgrade_size = 2,
        mq_upgrade_time = 3,
        mq_menu_boost_size = 4,
        mq_menu_boost_speed = 5,
        mq_menu_boost_coins = 6,
        mq_skin_unlock_ad = 7,
        mq_skin_upgrade_ad = 8,
        mq_upgrade_exp = 9,
        mq_gift_skin_unlock_ad = 10,
    }

    /// <summary>Where a video for a new skin was offered.</summary>
    public enum SkinAdUnlockSource
    {
        skin_menu = 0,
        skin_gift = 1,
    }

    public enum PurchaseType
    {
        soft_currency = 0,
        premium_currency = 1,
        advertisement = 2,
    }
}
