/*
 * Starts the application on a save with experience and a purchase still to be handed over, once
 * with only the game selection registered and once with a home beside it. Without a home, the
 * selection must raise the level and pay out the gems; with one, both must still be untouched. The
 * test steps the world, clicks whatever asks to continue, and then reads the results from the
 * application's services.
 */
namespace Quandrel.Tests.Games.GameSelection;

using Quandrel.Application.Experience;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.GameSelection;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Shell;
using Xunit;

public sealed class HomecomingTests
{
    /// <summary>
    /// Frames for the whole run, spent in ten equal parts of 300 with clicks in between.
    /// </summary>
    private const int LongEnough = 3000;

    /// <summary>Experience for the next level, and a paid pack of 80 gems, doubled as the first one.</summary>
    private const string Save = """
        {
          "SessionCount": 2, "ExperienceSaveState": { "Level": 2, "CurrentExperienceTowardsNextLevel": 150, "MaximumLevel": 20 },
          "IAPSaveState": { "UnhandledPurchasedProducts": ["gems_small"] }
        }
        """;

    /// <summary>
    /// Without a home, level 2 becomes 3 and the pack of 80 gems is paid double, 160. With a home,
    /// level 2 and 0 gems are just what the save began with.
    /// </summary>
    [Theory]
    [InlineData(false, 3, 160)]
    [InlineData(true, 2, 0)]
    public void Without_a_home_the_selection_hands_over_what_waits_there(bool hasHome, int level, int gems)
    {
        var selection = new Template<GameContext>(static () => new SceneObject("Selection") { new GameSelectionContext() });
        using var application = new RunningApplication(Save, hasHome ? [selection, ScriptedGame.Template("home", static _ => throw new NotSupportedException())] : [selection]);
        Content.RegisterAll(typeof(GameSelectionContext).Assembly);
        application.Start();
        // One screen may come after another, so the "Continue" keys are looked for again after
        // each part and not just once at the end.
        for (int i = 0; i < 10; i++)
        {
            application.World.Step(LongEnough / 10);
            foreach (var key in application.World.Scenes.FindAll<Button>(false).Where(static key => key.Object.Name == "Continue")) key.Click();
        }

        // Read from the stored state, so a reward that is merely shown on the screen would not
        // count.
        var save = application.Services.Resolve<ISaveStateController>().GetCurrentState();
        Assert.Equal((level, gems), (application.Services.Resolve<IExperienceController>().SavedLevel, save.PremiumCurrency));
    }
}
