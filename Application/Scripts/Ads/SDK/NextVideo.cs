namespace Quandrel.Application.Ads.SDK;

using Quandrel.Runtime;

/// <summary>How long it takes until there is a video again, where the network knows. All offers of the house share it.</summary>
public sealed class NextVideo
{
    public static NextVideo Current => World.Current.Get<NextVideo>();

    private double comesAt;

    /// <summary>Zero when nobody needs to wait.</summary>
    public TimeSpan Wait => TimeSpan.FromSeconds(Math.Max(comesAt - World.Current.Clock.RealTime, 0));

    public bool IsAwaited => Wait > TimeSpan.Zero;

    public void ComeIn(TimeSpan wait) => comesAt = World.Current.Clock.RealTime + wait.TotalSeconds;
}
