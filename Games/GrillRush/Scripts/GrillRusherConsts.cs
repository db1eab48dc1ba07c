/*
 * Holds the strings by which separate parts of the game mean the same thing, so that a typing
 * error becomes a compile error. The constants may be renamed freely, but a changed value no
 * longer matches what was saved or configured under the old one.
 */
namespace Quandrel.GrillRush;

/// <summary>The names that the restaurant's parts share. They are stored in saves.</summary>
public static class GrillRusherConsts
{
    public static class RemoteConfig
    {
        /// <summary>
        /// Read by both GrillRushController and LevelConfigProvider, which have to agree on the
        /// answer.
        /// </summary>
        public const string EARLY_META_KEY = "grillrush_use_early_meta";
        public const string FORCE_ZOOMS = "gq_force_zooms";
    }

    public const string REWARDED_AD_MONEY_BOOST = "gq_money_boost";
    public const string REWARDED_AD_MOVEMENT_BOOST = "gq_movement_boost";
    public const string REWARDED_AD_CARRYING_CAPACITY_BOOST = "gq_carrying_boost";

    public const string MOVEMENT_SPEED_POWERUP = "movement_speed_booster";
    public const string CARRYING_CAPACITY_POWERUP = "carrying_capacity_booster";
    public const string MONEY_POWERUP = "money_booster";

    public const string ENTRANCE_ID = "Entrance";
    public const string CASHIER_COUNTER_ID = "Cashier Counter";
    public const string CAR_COUNTER_ID = "Drive Thru Counter";
    public const string FIRST_CLEANING_FLAG_ID = "Cleaning Unlock Flag 1";
    public const string CASHIER_UNLOCK_ID = "Cashier Unlocked";
    public const string PACKING_TABLE_ID = "Packing Table";
    public const string FIRST_TABLE_ID = "Table 1";
    public const string SECOND_TABLE_ID = "Table 2";
    public const string THIRD_TABLE_ID = "Table 3";
    public const string NINTH_TABLE_ID = "Table 9";
    public const string ELEVENTH_TABLE_ID = "Table 11";
    /// <summary>
    /// A prefix rather than a whole id: the number follows after a space, as in "Burger Machine 1"
    /// below.
    /// </summary>
    public const string GRILLS = "Burger Machine";
    public const string FIRST_GRILL_ID = GRILLS + " 1";
    /// <summary>
    /// A second name for CAR_COUNTER_ID; both give "Drive Thru Counter".
    /// </summary>
    public const string DRIVE_THRU_COUNTER_ID = CAR_COUNTER_ID;
    public const string STAFF_OFFICE_ID = "HR Office";
    public const string UPGRADE_OFFICE_ID = "Upgrade Office";

    public const int STARTING_MONEY_AMOUNT = 180;
}
