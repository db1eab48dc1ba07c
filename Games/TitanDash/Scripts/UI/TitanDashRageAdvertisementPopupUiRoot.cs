/*
 * Offers a video and waits for the first of three endings: the ad button, the close button, or the
 * order to close all UIs. The presses set flags that Idle looks at once a frame.
 */
namespace Quandrel.TitanDash.UI;

using Quandrel.Application.UI;
using Quandrel.Runtime;
using R3;

/// <summary>Closes at the first press, whatever the video brings.</summary>
public sealed class TitanDashRageAdvertisementPopupUiRoot : UIRoot<TitanDashRageAdvertisementPopupUIHandle>
{
    public required Button _adButton, _closeButton;

    private bool _closeButtonClicked, _watchAdButtonClicked;

    public void OnAdButtonClick()
    {
        _watchAdButtonClicked = true;
        // Not awaited, since the flag above already lets Idle end while the video is still to
        // come.
        UIHandle.Callbacks.PreGameRageAdWatch().Forget();
    }

    public void OnCloseButtonClick() => _closeButtonClicked = true;

    protected override void Init()
    {
        _adButton.Clicked += OnAdButtonClick;
        _closeButton.Clicked += OnCloseButtonClick;
        UIHandle.AdLoaded.Subscribe(isLoaded => _adButton.Interactable = isLoaded).RegisterTo(DestroyToken);
    }

    protected override async Task Idle(CancellationToken ct)
    {
        while (!UIHandle.CloseAllUIs.CurrentValue && !_closeButtonClicked && !_watchAdButtonClicked) await Wait.NextFrame(ct);
    }

    protected override bool HandleAndroidBackButton()
    {
        // Back presses the close button, so both leave by the same flag.
        _closeButton.Click();
        return true;
    }
}
