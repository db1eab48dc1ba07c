/*
 * Runs the whole application with scripted games and follows the way from the selection into a
 * game and back. Selection and Game build templates that note each visit in one shared list, so a
 * test can compare the complete route. A test starts a RunningApplication, steps its world for
 * LongEnough frames and then reads the visits, the log, the save or the exit code. Further tests
 * cover the service bindings, closing the window and failures that leave nothing to play.
 */
namespace Quandrel.Tests.Application.Shell;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using Xunit;

public sealed class ApplicationTests
{
    /// <summary>
    /// Frames to step; it has to cover the start and, in the longest test, all seven choices.
    /// </summary>
    private const int LongEnough = 3000;

    /// <summary>
    /// The test framework makes a new instance for each test, so the list starts empty.
    /// </summary>
    private readonly List<string> visits = [];

    /// <summary>A selection that chooses one game after the other and then waits for ever.</summary>
    private Template<GameContext> Selection(params string[] choices)
    {
        // The queue lives outside the play function, so successive visits to the selection share
        // it and each takes the next choice.
        var next = new Queue<string>(choices);
        return ScriptedGame.Template("gameselection", async ct =>
        {
            visits.Add("selection");
            await Wait.NextFrame(ct);
            // With the choices used up, the selection waits for cancellation, which ends the chain
            // of visits.
            if (next.Count == 0) await Wait.Cancelled(ct);
            return new(next.Dequeue());
        });
    }

    private Template<GameContext> Game(string id, Func<GameId> end) => ScriptedGame.Template(id, async ct =>
    {
        // Noted before anything can fail, so a game whose end function throws still appears in the
        // visits.
        visits.Add(id);
        await Wait.NextFrame(ct);
        return end();
    });

    [Fact]
    public void Every_binding_can_be_had()
    {
        using var application = new RunningApplication(null, Selection());
        application.Start();
        var services = application.Services;
        var missing = new List<string>();
        foreach (var type in services.ServiceTypes.Distinct())
        {
            // Not guarded: a type that cannot be resolved fails the test at once, whereas gaps
            // behind factories are collected and reported together.
            object service = services.ResolveAny(type);
            if (service is not Delegate || !type.IsGenericType) continue;
            // A factory looks its services up when it is called: check now that it will find them.
            var parts = type.GetGenericArguments();
            // The last type argument is what the factory makes, and those before it are handed in
            // by its caller. For Func<A, B>, the constructor of B is checked, and a parameter of
            // type A needs no binding.
            foreach (var parameter in parts[^1].GetConstructors()[0].GetParameters())
            {
                if (parts[..^1].Contains(parameter.ParameterType) || parameter.HasDefaultValue) continue;
                try { services.ResolveAny(parameter.ParameterType); }
                catch (InvalidOperationException) { missing.Add($"{parts[^1].Name} needs {parameter.ParameterType.Name}"); }
            }
        }

        Assert.Empty(missing);
    }

    [Fact]
    public void Whatever_becomes_of_a_game_leads_back_to_the_selection()
    {
        // The choices go through a game that throws, one that returns another id, one that names
        // itself, an id without a game and a game that cannot be built.
        using var application = new RunningApplication(null,
            Selection("home", "gamehub", "broken", "again", "nowhere", "unbuildable", "good"),
            Game("home", () => throw new InvalidDataException("no floor")),
            Game("gamehub", () => CommonGameIds.HOME),
            Game("broken", () => throw new InvalidDataException("no tower")),
            Game("again", () => new("Again")),
            ScriptedGame.Template(
                "unbuildable", static _ => throw new InvalidOperationException(), static bindings => bindings.BindSingle<Impossible>()),
            Game("good", () => CommonGameIds.GAME_HUB));
        application.Start();
        application.World.Step(LongEnough);

        // "nowhere" and "unbuildable" never get to play, so they leave no entry of their own; this
        // is why three selections stand in a row after "again".
        Assert.Equal(
            [
                "selection", "home", "selection", "gamehub", "selection", "broken", "selection", "again", "selection", "selection", "selection",
                "good", "selection"
            ],
            visits);
        string[] errors = [.. application.World.Log.Entries.Where(static entry => entry.Level == LogLevel.Error).Select(static entry => entry.Text)];
        // Wants exactly these five errors in this order. "again" ended with "Again", so ids must
        // count as equal regardless of case.
        Assert.Collection(errors,
            static text => Assert.Contains("no floor", text),
            static text => Assert.Contains("no tower", text),
            static text => Assert.Contains("A game cannot start itself again", text),
            static text => Assert.Equal("Attempt to run unknown game: nowhere", text),
            static text => Assert.Contains("Building the game \"unbuildable\"", text));
        // No exit code means that the application is still running after all these failures.
        Assert.Null(application.World.ExitCode);
    }

    [Fact]
    public void A_visit_is_in_the_save_when_the_window_closes()
    {
        using var application = new RunningApplication(null, Selection("good"), Game("good", () => CommonGameIds.GAME_SELECTION));
        application.Start();
        application.World.Step(LongEnough);
        var state = application.Services.Resolve<ISaveStateController>().GetCurrentState();
        // Sorted first, so that the test does not depend on the order in which the save lists the
        // games. The selection counts as a visited game too.
        Assert.Equal(["gameselection", "good"], state.VisitedGames.Select(static game => game.ToString()).Order());
        Assert.Equal(1, state.SessionCount);
        // No frame is stepped after this next-frame change, so only closing the application can
        // bring the count of 2 into the file.
        application.Services.Resolve<ISaveStateController>().ModifyState(new IncreaseSessionCountCommand(), SerializationTime.NextFrame);
        application.Dispose();
        Assert.Contains("\"SessionCount\":2,", application.File.Writes[^1]);
    }

    [Fact]
    public void Closing_the_window_is_no_error_of_the_game_that_runs()
    {
        using var application = new RunningApplication(null, Selection("good"), ScriptedGame.Template("good", static async ct =>
        {
            // The game swallows the cancellation and returns its own id, which would be logged as
            // an error during normal play. While closing, that result must be ignored.
            try { await Wait.Cancelled(ct); }
            catch (OperationCanceledException) { }
            return new("good");
        }));
        application.Start();
        application.World.Step(LongEnough);
        application.Dispose();
        Assert.Equal(0, application.World.Log.Errors);
    }

    [Theory]
    [InlineData("no cards", "a selection that fails")]
    [InlineData("no template", "services that cannot be put together")]
    public void A_failure_that_leaves_nothing_to_play_says_so_and_closes_with_an_error(string reason, string what)
    {
        // The first case fails when the selection is played, the second already when its template
        // is built. The label decides which, so its wording matters here.
        using var application = new RunningApplication(null, what.StartsWith("a selection")
            ? ScriptedGame.Template("gameselection", _ => throw new InvalidDataException(reason))
            : new(() => throw new InvalidDataException(reason)));
        application.Start();
        application.World.Step(LongEnough);
        Assert.Contains(application.World.Log.Entries, entry => entry.Text.Contains(reason));
        // The notice must wait for the player: the exit code is set only after its button has been
        // clicked.
        Assert.Null(application.World.ExitCode);
        var close = application.World.Scenes.FindAll<Button>(false).Single(static button => button.Object.Path.Contains("FailureNotice"));
        Input.Hands.Press(close.Rect.ScreenRect.Centre);
        application.World.Step(2);
        // Press and release are two frames apart, so that the interface sees both as separate
        // steps of one click.
        Input.Hands.Release();
        application.World.Step(2);
        Assert.Equal(1, application.World.ExitCode);
    }

    /// <summary>
    /// Its constructor asks for an interface without a binding, so building the game that binds it
    /// must fail.
    /// </summary>
    private sealed class Impossible(ISomethingThatNobodyBinds nothing)
    {
        public override string? ToString() => nothing.ToString();
    }

    private interface ISomethingThatNobodyBinds;
}
