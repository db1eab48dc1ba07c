/*
 * Connects the opener's reactive values to the scene objects of the press area until this object
 * is destroyed, and keeps the area open while pressing is enabled.
 */
namespace Quandrel.Shared.PressInput;

using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Utils;
using R3;

/// <summary>The press area, with a hand that shows how. It closes when pressing is switched off.</summary>
public sealed class PressInputUIRoot : UIRoot<PressInputUIHandle>
{
    public required SceneObject _pressTutorialSceneObject;
    public required PressInputBehaviour _pressBehaviour;

    protected override void Init()
    {
        // Hands over the property itself, so what the behaviour writes reaches the engine that
        // subscribed to it.
        _pressBehaviour._pressStatus = UIHandle.PressStatus;
        UIHandle.EnablePress.Subscribe(_pressBehaviour.Object.SetActive).RegisterTo(DestroyToken);
        UIHandle.ShouldShowSwipeTutorial.WhenLatest(UIHandle.EnablePress).Subscribe(_pressTutorialSceneObject.SetActive).RegisterTo(DestroyToken);
    }

    /// <summary>
    /// Looks once a frame, and returns without waiting if pressing is already off.
    /// </summary>
    protected override async Task Idle(CancellationToken ct)
    {
        while (UIHandle.EnablePress.CurrentValue) await Wait.NextFrame(ct);
    }

    protected override bool HandleAndroidBackButton() => false;
}
