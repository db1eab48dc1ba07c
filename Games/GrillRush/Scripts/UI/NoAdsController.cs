namespace Quandrel.GrillRush.UI;

using Quandrel.Application.UI;

/// <inheritdoc cref="INoAdsController"/>
public sealed class NoAdsController(IUIController uiController) : INoAdsController
{
    private readonly IUIController _uiController = uiController;

    public Task ShowNoAdsToast(CancellationToken ct) => _uiController.ShowUI(new GrillRushNoAdsToastUIHandle(), ct);
}
