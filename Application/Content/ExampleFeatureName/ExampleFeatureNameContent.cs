/*
 * Registers a single screen, a popup over a dimmer with an empty root, through a static lambda
 * that captures nothing; the popup gets no close handler.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.ExampleFeatureName;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The example's one screen.</summary>
public sealed class ExampleFeatureNameContent : Content
{
    public override void Register() =>
        Assets.Register("Application/ExampleFeatureName", static () => ScreenParts.Screen(
            "ExampleFeatureName", new ExampleFeatureNameUIRoot(), Widgets.Dimmer(), Widgets.Popup("Example", 760, 480, Theme.Way, closed: null)));
}
