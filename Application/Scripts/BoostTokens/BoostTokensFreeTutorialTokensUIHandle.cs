/*
 * Carries the counter to fly to and the balances before and after the gift. The screen shows their
 * difference as the amount, so the later balance must be the higher one.
 */
namespace Quandrel.Application.BoostTokens;

using Quandrel.Application.TweenedIcons;
using Quandrel.Application.UI;

/// <summary>Gives the free token, which flies into a counter.</summary>
public sealed class BoostTokensFreeTutorialTokensUIHandle(ITweenedIconsTarget target, int fromAmount, int toAmount) : UIHandle
{
    public override string AddressableKey => "Application/BoostTokensFreeTutorialTokensUI";
    public override bool IsBlockingLowerUI => true;
    public ITweenedIconsTarget Target { get; } = target;
    public int FromAmount { get; } = fromAmount;
    public int ToAmount { get; } = toAmount;
}
