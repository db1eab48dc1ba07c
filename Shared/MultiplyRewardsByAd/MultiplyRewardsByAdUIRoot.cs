/*
 * Holds a screen open that cannot end by itself: Idle waits on a condition that stays false, so
 * only cancellation ends it.
 */
namespace Quandrel.Shared.MultiplyRewardsByAd;

using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <inheritdoc cref="MultiplyRewardsByAdUIHandle"/>
public sealed class MultiplyRewardsByAdUIRoot : UIRoot<MultiplyRewardsByAdUIHandle>
{
    protected override void Init() { }

    protected override Task Idle(CancellationToken ct) => Wait.Until(static () => false, ct);

    protected override bool HandleAndroidBackButton() => true;
}
