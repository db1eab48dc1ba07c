/*
 * Opens the feature's screen and passes itself as the screen's callbacks; the returned task is the
 * UI controller's own.
 */
namespace Quandrel.Application.ExampleFeatureName;

using Quandrel.Application.UI;

/// <inheritdoc cref="IExampleFeatureNameController"/>
public sealed class ExampleFeatureNameController(IUIController uiController) : IExampleFeatureNameController, ExampleFeatureNameUIHandle.ICallbacks
{
    public Task ShowUI(CancellationToken ct) => uiController.ShowUI(new ExampleFeatureNameUIHandle(this), ct);
}
