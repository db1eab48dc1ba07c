namespace Quandrel.Application.IAP.LocalStore;

using Quandrel.Runtime;

/// <summary>The store gives one thing a day, until midnight where the player is. Setting the clock back gives nothing.</summary>
public sealed class DailyGift
{
    public static DailyGift Current => World.Current.Get<DailyGift>();

    /// <summary>When the last one was taken.</summary>
    public DateOnly LastDay { get; set; }

    public bool IsTaken => Today <= LastDay;

    public static DateOnly Today => DateOnly.FromDateTime(Clock.LocalNow);
}
