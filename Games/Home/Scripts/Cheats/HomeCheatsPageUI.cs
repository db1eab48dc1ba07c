/*
 * Wires the buttons of the home's cheat page to the controllers handed to Setup. Unlocking,
 * experience and reset call methods of the concrete controller classes, so these buttons do
 * nothing if another implementation is passed in. Setup should run once per page, since it adds
 * its handlers anew at each call.
 */
namespace Quandrel.Home.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.FirstTimeUserExperience;
using Quandrel.Home.ExperienceFaucets;
using Quandrel.Home.Grid;
using Quandrel.Runtime;

/// <summary>Opens what is for sale, gives experience, and begins the visit anew.</summary>
public sealed class HomeCheatsPageUI : CheatsPageUI
{
    private const float ZoomStep = 1.25f;

    public required Button _unlockAllGridSectionsButton, _clearItemTutorialButton;
    public required TextField _experienceAmountField;
    public required Button _dispenseExperienceButton, _zoomIn, _zoomOut, _resetHomeScene;

    public void Setup(
        IHomeController homeController, IExperienceDispenserController experienceDispenserController, IGridController gridController,
        ISaveStateController saveStateController)
    {
        _unlockAllGridSectionsButton.Clicked += () => (gridController as GridController)?.CHEAT_UnlockAllSections();
        _clearItemTutorialButton.Clicked += () =>
            saveStateController.ModifyState(new ResetItemTutorialFlagSaveStateCommand(), SerializationTime.NextFrame);
        _dispenseExperienceButton.Clicked += () =>
        {
            // Text that is not a whole number, zero and negative amounts are passed over.
            if (int.TryParse(_experienceAmountField.Text, out int amount) && amount > 0)
                (experienceDispenserController as ExperienceDispenserController)?.CHEAT_CheatExperience(amount);
        };
        // Zooming in shrinks the offset: 1 / 1.25 is 0.8, so an offset of 10 becomes 8, and
        // zooming out brings it back to 10.
        _zoomIn.Clicked += static () => Zoom(1 / ZoomStep);
        _zoomOut.Clicked += static () => Zoom(ZoomStep);
        _resetHomeScene.Clicked += () => (homeController as HomeController)?.CHEATS_ResetHome();
    }

    private static void Zoom(float factor)
    {
        foreach (var camera in Scenes.FindAll<VirtualCamera>()) camera.FollowOffset *= factor;
    }

    private sealed class ResetItemTutorialFlagSaveStateCommand : FirstTimeUserExperienceSaveStateCommand
    {
        protected override void Execute(FirstTimeUserExperienceSaveState record) => record.HasSeenItemTutorial = false;
    }
}
