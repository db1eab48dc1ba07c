/*
 * Connects the game's cheat page to the controllers it works on and listens for a restart key.
 * Initialize makes this page the preferred one, SetupUI hands the page its controllers, and Tick
 * asks for a new level while C is reported as pressed. The changes themselves are made by the page
 * and its commands.
 */
namespace Quandrel.TimberFell.Cheats;

using Quandrel.Application.BoostTokens;
using Quandrel.Application.Cheats;
using Quandrel.Application.SaveState;
using Quandrel.Application.Time;
using Quandrel.Application.TweenedIcons;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar;
using Quandrel.TimberFell.Level;

/// <summary>Fills the game's page. C begins the level anew at any time.</summary>
public sealed class TimberFellCheatsController(
    ICheatsController cheatsController,
    IBoostTokensController boostTokensController,
    ITimberFellController timberFellController,
    ISaveStateController saveStateController,
    ILevelController levelController,
    ITimeController timeController,
    IMilestoneBarController milestoneBarController,
    ITweenedIconsController tweenedIconsController,
    CancellationToken cancellationToken) : CheatsPageController<TimberFellCheatsPageUI>(cheatsController), ITickable
{
    public override void Initialize()
    {
        base.Initialize();
        // The base sets itself up first; only then is this page named as the one preferred.
        CheatsController.SetPreferredCheatsPageUI(typeof(TimberFellCheatsPageUI));
    }

    public void Tick()
    {
        if (Input.IsPressed(Key.C)) timberFellController.RequestRestart();
    }

    /// <summary>
    /// The page takes its controllers through Setup, not a constructor, so whatever a new button
    /// needs has to be passed along here.
    /// </summary>
    protected override void SetupUI(TimberFellCheatsPageUI page) => page.Setup(
        saveStateController, timberFellController, levelController, boostTokensController, timeController, milestoneBarController,
        tweenedIconsController, cancellationToken);
}
