namespace Quandrel.Application.ExampleFeatureName;

using Quandrel.Application.UI;

/// <inheritdoc cref="IExampleFeatureNameController"/>
public sealed class ExampleFeatureNameController(IUIController uiController) : IExampleFeatureNameController, ExampleFeatureNameUIHandle.ICallbacks
{
    private readonly IUIController _uiController = uiController;

    public Task ShowUI(CancellationToken ct) => _uiController.ShowUI(new ExampleFeatureNameUIHandle(this), ct);
}
