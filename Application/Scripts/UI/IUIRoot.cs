namespace Quandrel.Application.UI;

using Quandrel.Application.Haptics;
using Quandrel.Application.Sounds;
using Quandrel.Application.TargetFrameRate;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;

/// <summary>A running screen, as the screen controller sees it whatever its handle is.</summary>
public interface IUIRoot
{
    /// <summary>Offers the back key; true when the screen has used it.</summary>
    bool HandleAndroidBackButton();

    bool IsScreenSpaceOverlay { get; }

    void SetBlockedByHigherUI(bool isBlocked);
}

/// <summary>The component on top of a screen's template: runs the screen from its first frame to its last.</summary>
public interface IUIRoot<in TUIHandle> : IUIRoot where TUIHandle : class, IUIHandle
{
    Task Run(
        TUIHandle handle,
        UICameraBehaviour uiCamera,
        int zIndex,
        IUIBlockerController uiBlockerController,
        IHapticsController hapticsController,
        ITargetFrameRateController targetFrameRateController,
        ISoundsController soundsController,
        CancellationToken ct);
}
