/*
 * Hands the ads controller to the page, whose own key handlers then ask it for the state and for
 * videos.
 */
namespace Quandrel.Application.Ads.Cheats;

using Quandrel.Application.Cheats;

/// <summary>Fills the page of the rewarded videos.</summary>
public sealed class AdsCheatsController(ICheatsController cheatsController, IAdsController adsController)
    : CheatsPageController<AdsCheatsPageUI>(cheatsController)
{
    protected override void SetupUI(AdsCheatsPageUI page) => page.Setup(adsController);
}
