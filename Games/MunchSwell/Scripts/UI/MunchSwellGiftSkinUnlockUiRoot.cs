/*
 * Shows the skin's model and waits for the close signal, the video button or the continue button,
 * whichever comes first.
 */
namespace Quandrel.MunchSwell.UI;

using Quandrel.Application.UI;
using Quandrel.Runtime;
using R3;

/// <summary>Keep it for a video, or give it back.</summary>
public sealed class MunchSwellGiftSkinUnlockUiRoot : UIRoot<MunchSwellGiftSkinUnlockUIHandle>
{
    public required SceneObject _modelParent;
    public required Button _timeAdvertisementButton, _continueButton;

    protected override void Init() => UIHandle.SkinConfig.UiCharacterVisuals.Create(_modelParent).SetLayer(Layers.UI);

    protected override async Task Idle(CancellationToken ct)
    {
        int chosen = await Wait.Race(
            ct, token => UIHandle.CloseAllUIs.FirstAsync(static isClosing => isClosing, token),
            token => Button.NextClick(token, _timeAdvertisementButton),
            token => Button.NextClick(token, _continueButton));
        _modelParent.SetActive(false);
        // The race gives the index of its winner, 0 for closing, 1 for the video and 2 for
        // continue, so closing counts as a no.
        UIHandle.AdButtonClicked = chosen == 1;
    }

    protected override bool HandleAndroidBackButton() => true;
}
