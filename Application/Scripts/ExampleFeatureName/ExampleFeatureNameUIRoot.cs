namespace Quandrel.Application.ExampleFeatureName;

using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>The screen itself: fills its elements in, then waits for what ends it.</summary>
public sealed class ExampleFeatureNameUIRoot : UIRoot<ExampleFeatureNameUIHandle>
{
    protected override void Init() { }

    protected override Task Idle(CancellationToken ct) => Wait.Cancelled(ct);

    protected override bool HandleAndroidBackButton() => true;
}
