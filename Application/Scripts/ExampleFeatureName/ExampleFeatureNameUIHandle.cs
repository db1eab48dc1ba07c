namespace Quandrel.Application.ExampleFeatureName;

using Quandrel.Application.UI;

/// <summary>Names the screen's template and carries what the screen shows and whom it tells.</summary>
public sealed class ExampleFeatureNameUIHandle(ExampleFeatureNameUIHandle.ICallbacks callbacks) : UIHandle
{
    /// <summary>What the player does on the screen; the controller answers.</summary>
    public interface ICallbacks;

    public ICallbacks Callbacks { get; } = callbacks;

    public override string AddressableKey => "Application/ExampleFeatureName";

    public override bool IsBlockingLowerUI => true;
}
