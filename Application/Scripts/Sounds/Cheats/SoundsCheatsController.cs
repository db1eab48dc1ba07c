namespace Quandrel.Application.Sounds.Cheats;

using Quandrel.Application.Cheats;

/// <summary>Fills the page on which sounds are tried out.</summary>
public sealed class SoundsCheatsController(ICheatsController cheatsController, ISoundsController soundsController)
    : CheatsPageController<SoundsCheatPageUI>(cheatsController)
{
    protected override void SetupUI(SoundsCheatPageUI page) => page.Setup(soundsController);
}
