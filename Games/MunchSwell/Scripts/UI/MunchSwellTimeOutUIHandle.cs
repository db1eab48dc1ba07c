/*
 * Carries what the time-out screen needs to show its offer and brings the answer back: the screen
 * sets AdButtonClicked as the last step of its Idle, so the flag means something only after that,
 * and it is false until then.
 */
namespace Quandrel.MunchSwell.UI;

using Quandrel.Application.UI;
using Quandrel.MunchSwell.Configs;
using R3;

/// <summary>The offer of more time, once an attempt.</summary>
public sealed class MunchSwellTimeOutUIHandle(
    MunchSwellTimeOutUIHandle.ICallbacks callbacks, IMunchSwellConfig config, ReadOnlyReactiveProperty<bool> closeAllUIs) : UIHandle
{
    public interface ICallbacks;

    public override string AddressableKey => "MunchSwellTimeOutUiRoot";

    public override bool IsBlockingLowerUI => true;

    public ICallbacks Callbacks { get; } = callbacks;
    public ReadOnlyReactiveProperty<bool> CloseAllUIs { get; } = closeAllUIs;
    public IMunchSwellConfig Config { get; } = config;

    /// <summary>The player's answer.</summary>
    public bool AdButtonClicked { get; set; }
}
