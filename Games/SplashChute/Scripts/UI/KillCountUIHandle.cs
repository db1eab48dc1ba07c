namespace Quandrel.SplashChute.UI;

using Quandrel.Application.UI;
using R3;

/// <summary>How many racers the player has knocked out.</summary>
public sealed class KillCountUIHandle(ReadOnlyReactiveProperty<int> count) : UIHandle
{
    public override string AddressableKey => "SplashChute/SplashChuteKillCount";

    public override bool IsBlockingLowerUI => true;

    public ReadOnlyReactiveProperty<int> Count { get; } = count;
}
