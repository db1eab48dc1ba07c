/*
 * Holds the keys under which user properties are sent, so that the code setting them shares one
 * spelling. Changing a text starts a new property in the reports, while renaming a constant does
 * not.
 */
namespace Quandrel.Application.Analytics;

/// <summary>Names that several features use.</summary>
public static class AnalyticsParameterNames
{
    /// <summary>Names of user properties.</summary>
    public static class UserProperty
    {
        public const string GAME_UNLOCK_ORDER = "game_unlock_order";
        public const string HAPTICS = "haptics";
        public const string SOUNDS = "sounds";
        /// <summary>
        /// Start-up sets this to "true" or "false" from the player's consent to personalized ads.
        /// </summary>
        public const string PERSONALIZED_ADS_CONTENT = "personalized_ads_consent";
        public const string PLAYER_LEVEL_NUMBER = "player_level_number";
        public const string STARTING_GAME = "starting_game";
        /// <summary>
        /// Set to the id of the second game in the unlock order when it is entered unvisited and
        /// the remote switch is on.
        /// </summary>
        public const string FORCED_SECOND_GAME = "forced_second_game";
        public const string GQ_IS_USING_META = "gq_is_using_meta";
    }
}
