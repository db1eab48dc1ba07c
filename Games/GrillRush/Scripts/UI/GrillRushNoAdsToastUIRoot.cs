/*
 * Needs no setup, since the notice has no changing content; Idle simply ends after ReadingTime,
 * one second, unless it is cancelled earlier.
 */
namespace Quandrel.GrillRush.UI;

using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <inheritdoc cref="GrillRushNoAdsToastUIHandle"/>
public sealed class GrillRushNoAdsToastUIRoot : UIRoot<GrillRushNoAdsToastUIHandle>
{
    private const float ReadingTime = 1;

    protected override void Init() { }

    protected override async Task Idle(CancellationToken ct) => await Wait.Seconds(ReadingTime, ct);

    protected override bool HandleAndroidBackButton() => false;
}
