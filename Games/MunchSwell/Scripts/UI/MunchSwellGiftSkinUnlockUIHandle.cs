/*
 * Carries the offered skin and the close signal to the screen, and the answer back.
 * MunchSwellGiftSkinUnlockUiRoot writes AdButtonClicked as the last step of its Idle, so read it
 * only after the screen has ended; before that it is false.
 */
namespace Quandrel.MunchSwell.UI;

using Quandrel.Application.UI;
using Quandrel.MunchSwell.Configs;
using R3;

/// <summary>The offer to keep a skin that was found in a level.</summary>
public sealed class MunchSwellGiftSkinUnlockUIHandle(
    MunchSwellGiftSkinUnlockUIHandle.ICallbacks callbacks, IMunchSwellSkinConfig skinConfig, ReadOnlyReactiveProperty<bool> closeAllUIs) : UIHandle
{
    public interface ICallbacks;

    public override string AddressableKey => "MunchSwellGiftSkinUnlockUiRoot";

    public override bool IsBlockingLowerUI => true;

    public ICallbacks Callbacks { get; } = callbacks;
    public ReadOnlyReactiveProperty<bool> CloseAllUIs { get; } = closeAllUIs;
    public IMunchSwellSkinConfig SkinConfig { get; } = skinConfig;

    /// <summary>The player's answer.</summary>
    public bool AdButtonClicked { get; set; }
}
