/*
 * Carries all that the screen needs: the start count as a number fixed at opening, the frame count
 * as a value that goes on changing, and the callbacks by which the screen reaches its owner.
 */
namespace Quandrel.ExampleGame.UI;

using Quandrel.Application.UI;
using R3;

/// <summary>The game's screen: what it shows, and whom it tells.</summary>
public sealed class ExampleUIHandle(int startupCount, ReadOnlyReactiveProperty<int> frameCount, ExampleUIHandle.ICallbacks callbacks) : UIHandle
{
    public interface ICallbacks
    {
        void OnLog();
    }

    public override string AddressableKey => "ExampleGame/ExampleUI";

    public override bool IsBlockingLowerUI => true;

    public int StartupCount => startupCount;

    public ReadOnlyReactiveProperty<int> FrameCount => frameCount;

    public ICallbacks Callbacks => callbacks;
}
