/*
 * Plays rounds of a game against a loading screen and a milestone bar that merely note when they
 * are called. RunRound begins a round, runs it and disposes it, while the fields decide whether
 * the player is sent home, unlocks a game or chooses to leave. The notes form one line of words,
 * which AssertLeftBehind compares before it checks that the scene is unloaded and the interface
 * unblocked.
 */
namespace Quandrel.Tests.Shared.Rounds;

using Quandrel.Application.LoadingScreen;
using Quandrel.Application.UIBlocker;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.Rounds;
using Quandrel.Shared.SceneEngines;
using Quandrel.Shared.Scenes;
using Xunit;

public sealed class RoundTests : IDisposable
{
    private readonly World world = new();
    private readonly UIBlockerController blocker = new();
    private readonly List<string> seen = [];
    private readonly RoundController rounds;
    private readonly CancellationTokenSource visit = new();
    private bool isSentHome, isUnlocking;
    /// <summary>
    /// This task never completes, so by default the player does not ask to go home.
    /// </summary>
    private Task goingHome = new TaskCompletionSource().Task;

    public RoundTests()
    {
        Assets.RegisterScene("Game", static () => [new SceneObject("Root") { new Table() }]);
        var engines = new SceneEnginesController();
        // The answers read the fields when they are called, not here, so a test can still set them
        // after the constructor has run.
        var bar = Blank.Of<IMilestoneBarController>(
            ("TryForcingPlayerHomeDuringFTUE", () => Task.FromResult(isSentHome)),
            ("TryUnlockGameThroughMilestoneReached", () => Task.FromResult(isUnlocking)),
            ("WaitUntilUserConfirmedToGoHome", () => goingHome), ("HideMilestoneBar", () => Note("bar hidden")));
        var curtain = Blank.Of<ILoadingScreenController>(("HideLoadingScreen", () => Note("open")), ("ShowLoadingScreen", () => Note("covered")));
        rounds = new(new ScenesController(engines), engines, bar, curtain, blocker);
    }

    /// <summary>
    /// Being sent home skips the play altogether. Unlocking a game lets it finish but still ends in
    /// leaving, and choosing to go home cancels a play that is under way.
    /// </summary>
    [Theory]
    [InlineData(false, false, false, "open play covered bar hidden")]
    [InlineData(true, false, false, "open covered bar hidden")]
    [InlineData(false, true, false, "open play covered bar hidden")]
    [InlineData(false, false, true, "open play cancelled covered bar hidden")]
    public void A_round_ends_covered_and_empty_and_tells_who_leaves(bool sentHome, bool unlocking, bool goesHome, string expected)
    {
        (isSentHome, isUnlocking) = (sentHome, unlocking);
        var home = new TaskCompletionSource();
        goingHome = home.Task;
        // A play that is to be interrupted waits for its cancellation; otherwise it finishes at
        // once.
        var leaving = RunRound(goesHome ? Wait.Cancelled : _ => Task.CompletedTask);
        world.Step(2);
        // The player confirms after the round has got going, which is why the play appears in the
        // notes before it is cancelled.
        if (goesHome) home.SetResult();
        world.Step(2);
        Assert.Equal(sentHome || unlocking || goesHome, leaving.Result);
        AssertLeftBehind(expected);
    }

    [Fact]
    public void A_game_that_fails_or_is_closed_leaves_nothing_behind()
    {
        // A failing play leaves "covered" out of the notes, but the bar is hidden and the scene
        // unloaded as usual.
        var failing = RunRound(static _ => throw new InvalidOperationException("a hole in the table"));
        world.Step(2);
        Assert.Equal("a hole in the table", failing.Exception!.InnerException!.Message);
        AssertLeftBehind("open play bar hidden");

        var closed = RunRound(Wait.Cancelled);
        world.Step(2);
        // The task is checked without another frame, so the round has to clean up within the
        // cancellation itself. This case comes last because the token source cannot be used again.
        visit.Cancel();
        Assert.True(closed.IsCanceled);
        AssertLeftBehind("open play cancelled bar hidden");
    }

    [Fact]
    public void A_scene_without_the_engine_that_is_played_says_so()
    {
        var beginning = rounds.Begin("Game", default);
        world.Step(2);
        Assert.NotNull(beginning.Result.GetEngine<Table>());
        // The scene holds a Table but no IUIBlock. The error has to name both the scene and the
        // missing type.
        var error = Assert.Throws<InvalidOperationException>(() => beginning.Result.GetEngine<IUIBlock>());
        Assert.Contains("\"Game\" has no IUIBlock", error.Message);
    }

    public void Dispose() => world.Dispose();

    private async Task<bool> RunRound(Func<CancellationToken, Task> play)
    {
        // The round is disposed before the returned task completes, so whoever sees the result
        // also sees the cleaned-up state.
        await using var round = await rounds.Begin("Game", visit.Token);
        return await round.Run(Play, static () => 3, visit.Token);

        async Task Play(CancellationToken ct)
        {
            seen.Add("play");
            // The interface must be free as soon as the play begins; a failure here surfaces
            // through the task of the round.
            Assert.Equal(UIBlockType.None, blocker.CurrentBlockType.CurrentValue);
            try { await play(ct); }
            catch (OperationCanceledException)
            {
                seen.Add("cancelled");
                // Passed on so that the round itself learns of the cancellation and does not take
                // the play for finished.
                throw;
            }
        }
    }

    private void AssertLeftBehind(string expected)
    {
        Assert.Equal(expected, string.Join(' ', seen));
        Assert.DoesNotContain(Scenes.Loaded, static scene => scene.Name == "Game");
        Assert.Equal(UIBlockType.None, blocker.CurrentBlockType.CurrentValue);
        // Emptied so that a second round in the same test is compared from its own beginning.
        seen.Clear();
    }

    private Task Note(string what)
    {
        seen.Add(what);
        return Task.CompletedTask;
    }

    /// <summary>
    /// Has no behaviour; it gives the scene an engine that can be asked for by type.
    /// </summary>
    private sealed class Table : Component;
}
