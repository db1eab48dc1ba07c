/*
 * Reads the developers' keys on each tick and sets up the game's console page with the save it
 * shows. Holding F keeps one scale request open on the clock, and both letting go and Dispose end
 * it through Slow.
 */
namespace Quandrel.SplashChute.Cheats;

using Quandrel.Application.Cheats;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;

/// <summary>Fills the game's page of the console. R ends the visit, and while F is held everything runs five times as fast.</summary>
public sealed class SplashChuteCheatsController(
    ISplashChuteController _splashChuteController, ICheatsController cheatsController, ISaveStateController _saveStateController)
    : CheatsPageController<SplashChuteCheatsPageUI>(cheatsController), ISplashChuteCheatsController, ITickable
{
    private const float Fast = 5;

    /// <summary>
    /// Null while the clock runs at its own pace. The ??= in Tick keeps F from opening a second
    /// request on top of this one.
    /// </summary>
    private WorldClock.ScaleRequest? _haste;

    public override void Initialize()
    {
        base.Initialize();
        CheatsController.SetPreferredCheatsPageUI(typeof(SplashChuteCheatsPageUI));
    }

    public void Tick()
    {
        if (Input.IsPressed(Key.R)) _splashChuteController.Restart();
        if (Input.IsPressed(Key.F)) _haste ??= Clock.Scale(Fast, nameof(SplashChuteCheatsController));
        if (Input.IsReleased(Key.F)) Slow();
    }

    public override void Dispose()
    {
        base.Dispose();
        // Without this, a request opened by an F still held down would outlive the controller.
        Slow();
    }

    protected override void SetupUI(SplashChuteCheatsPageUI page) => page.Setup(_saveStateController);

    private void Slow()
    {
        _haste?.Dispose();
        _haste = null;
    }
}
