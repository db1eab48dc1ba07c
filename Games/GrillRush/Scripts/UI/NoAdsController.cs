/*
 * Shows a toast handle through the UI controller and returns the task of that call.
 */
namespace Quandrel.GrillRush.UI;

using Quandrel.Application.UI;

/// <inheritdoc cref="INoAdsController"/>
public sealed class NoAdsController(IUIController uiController) : INoAdsController
{
    public Task ShowNoAdsToast(CancellationToken ct) => uiController.ShowUI(new GrillRushNoAdsToastUIHandle(), ct);
}
