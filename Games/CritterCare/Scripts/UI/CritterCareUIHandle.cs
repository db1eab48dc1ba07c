/*
 * Hands ExampleUIRoot the two things it needs from whoever opens it: a frame count it subscribes
 * to and a callback for its log button, while UI below it stays usable.
 */
namespace Quandrel.CritterCare.UI;

using Quandrel.Application.UI;
using R3;

/// <summary>What is shown over the field.</summary>
public sealed class CritterCareUIHandle(ReadOnlyReactiveProperty<int> frameCount, CritterCareUIHandle.ICallbacks callbacks) : UIHandle
{
    /// <summary>What the screen asks for.</summary>
    public interface ICallbacks
    {
        void OnLog();
    }

    public override string AddressableKey => "CritterCare/ExampleUI";

    public override bool IsBlockingLowerUI => false;

    public ReadOnlyReactiveProperty<int> FrameCount { get; } = frameCount;

    public ICallbacks Callbacks { get; } = callbacks;
}
