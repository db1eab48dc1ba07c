/*
 * Fixed names for the source that goes with each experience gain into the analytics event. The
 * strings are what reports see, so changing one splits its history, while renaming a constant does
 * not.
 */
namespace Quandrel.Application.ExperienceAnalytics;

/// <summary>Names where experience came from, for reports. Games add names of their own.</summary>
public static class ExperienceSource
{
    public const string GRID_UNLOCK = "grid_unlock";
    public const string CHEST_OPENING = "chest_open";
    public const string SHOP_CHEST_COMMON = "shop_chest_common";
    public const string SHOP_CHEST_EPIC = "shop_chest_epic";
    public const string SHOP_CHEST_LEGENDARY = "shop_chest_legendary";
    /// <summary>
    /// Names for games join a short prefix to the outcome, and each prefix must stay unique to keep
    /// games apart.
    /// </summary>
    public const string SPLASHCHUTE_WIN = "sp_win";
    public const string FUSESPRINT_WIN = "fs_win";
    public const string FUSESPRINT_LOSS = "fs_loss";
    public const string TIMBERFELL_WIN = "tf_win";
    public const string PILEDELVE_WIN = "pd_win";
    public const string HAMLETCRAFT_WIN = "hc_win";
    public const string PILEDELVE_LOSS = "pd_loss";
    public const string CHEATING = "cheating";
}
