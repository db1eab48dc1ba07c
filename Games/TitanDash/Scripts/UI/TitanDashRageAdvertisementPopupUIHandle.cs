/*
 * Carries to the rage offer whether a video is loaded, whether all UIs are to close, and the call
 * that starts the video, whose result the popup itself does not wait for.
 */
namespace Quandrel.TitanDash.UI;

using Quandrel.Application.UI;
using R3;

/// <summary>The offer to begin the next run in rage.</summary>
public sealed class TitanDashRageAdvertisementPopupUIHandle(
    ReadOnlyReactiveProperty<bool> adLoaded, ReadOnlyReactiveProperty<bool> closeAllUIs, TitanDashRageAdvertisementPopupUIHandle.ICallbacks callbacks)
    : UIHandle
{
    public interface ICallbacks
    {
        /// <summary>True when the video was watched.</summary>
        Task<bool> PreGameRageAdWatch();
    }

    public override string AddressableKey => "TitanDashRageAdvertisementPopupUiRoot";

    public override bool IsBlockingLowerUI => false;

    public ReadOnlyReactiveProperty<bool> AdLoaded { get; } = adLoaded;
    public ReadOnlyReactiveProperty<bool> CloseAllUIs { get; } = closeAllUIs;
    public ICallbacks Callbacks { get; } = callbacks;
}
