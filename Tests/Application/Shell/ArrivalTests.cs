/*
 * Starts the application from a given save and watches whether "hamletcraft" is announced before
 * the selection begins. Each case runs twice, and the second start uses the last document the
 * first one wrote, as a restart would. The selection template reports through a callback that it
 * has been entered, which ends the stepping of frames.
 */
namespace Quandrel.Tests.Application.Shell;

using Quandrel.Application.GameInitialization;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Xunit;

/// <summary>A new version of the house brings a new game.</summary>
public sealed class ArrivalTests
{
    private static readonly string[] First = ["piledelve", "timberfell", "grillrush", "titandash"];

    /// <summary>
    /// Only the first case is told: at level 10 with the game not yet visited. Level 3 is too low,
    /// a visited game is no news, and a player without a save has no level yet.
    /// </summary>
    [Theory]
    [InlineData("""{"SessionCount":5,"ExperienceSaveState":{"Level":10},"UnlockedGames":["piledelve","timberfell","grillrush","titandash","hamletcraft"]}""", true)]
    [InlineData("""{"SessionCount":5,"ExperienceSaveState":{"Level":3},"UnlockedGames":["piledelve","timberfell","grillrush"]}""", false)]
    [InlineData("""{"SessionCount":5,"ExperienceSaveState":{"Level":10},"VisitedGames":["hamletcraft"]}""", false)]
    [InlineData(null, false)]
    public void Who_has_the_level_for_it_is_told_once(string? save, bool isTold)
    {
        for (int start = 1; start <= 2; start++)
        {
            bool isInside = false;
            using var application = new RunningApplication(save, [Selection(() => isInside = true), .. First.Append("hamletcraft").Select(Game)]);
            application.Boot();
            bool wasTold = false;
            // Ends as soon as the selection plays. If it is not reached within 3000 frames,
            // isInside stays false and the assertion below fails.
            for (int frame = 0; frame < 3000 && !isInside; frame++)
            {
                World.Current.Step();
                // Both the game's name and a Continue button must be in sight, so other screens do
                // not count as the announcement.
                if (Sight.Find("hamletcraft") is null || Sight.FindButton("Continue") is not Button next) continue;
                wasTold = true;
                next.Click();
            }

            Assert.Equal((true, isTold && start == 1), (isInside, wasTold));
            // Closed before its file is read, so that changes still pending are in the last
            // document.
            application.Dispose();
            save = application.File.Writes[^1];
        }
    }

    private static Template<GameContext> Selection(Action enter) => ScriptedGame.Template("gameselection", async ct =>
    {
        enter();
        await Wait.Cancelled(ct);
        return default;
    });

    private static Template<GameContext> Game(string id) => new(() => new SceneObject(id)
    {
        new ScriptedGame
        {
            Id = id, Play = static _ => Task.FromResult(CommonGameIds.GAME_SELECTION), _gameBanner = new(static () => new Sprite("Games"))
        },
    });
}
