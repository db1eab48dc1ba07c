namespace Quandrel.Arcade.Cheats;

using Quandrel.Application.Cheats;

/// <summary>Lists the page while somebody is in the arcade; it needs no services.</summary>
public sealed class OlderGamesCheatsController(ICheatsController cheatsController) : CheatsPageController<OlderGamesCheatsPageUI>(cheatsController)
{
    protected override void SetupUI(OlderGamesCheatsPageUI page) { }
}
