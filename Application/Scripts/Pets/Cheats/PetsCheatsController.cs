/*
 * Hands the pets controller to the cheats page when its interface is set up; from then on the
 * page's buttons call it directly.
 */
namespace Quandrel.Application.Pets.Cheats;

using Quandrel.Application.Cheats;

/// <summary>Fills the page of the pets.</summary>
public sealed class PetsCheatsController(ICheatsController cheatsController, IPetsController petsController)
    : CheatsPageController<PetsCheatsPageUI>(cheatsController)
{
    protected override void SetupUI(PetsCheatsPageUI page) => page.Setup(petsController);
}
