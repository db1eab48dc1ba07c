/*
 * Sets up a playable level for the tests and gives them a finger. The constructor loads the scene,
 * prepares the engine and starts Gameplay without awaiting it; Result completes when the level is
 * won or lost. Time passes only when World is stepped, so a test presses through Hold and LetGo
 * and then steps. Dispose also judges the test, as an error in the log fails it.
 */
namespace Quandrel.Tests.Games.PileDelve;

using Quandrel.PileDelve;
using Quandrel.PileDelve.Content;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.Shared.PressInput;
using R3;
using Xunit;

/// <summary>A level in its own scene, played by a finger that tests lead.</summary>
public sealed class DelveGround : IDisposable
{
    public DelveGround(int levelIndex)
    {
        // The fixed seed gives the same tower for the same level at each run. World and Press
        // already exist here, because property initialisers run before the constructor's body.
        World.Random = new(11);
        new PileDelveContent().Register();
        var loading = Scenes.Load("PileDelve/PileDelve");
        // The load needs frames to finish, and its result is read right after.
        World.Step(2);
        Scenes.Active = loading.Result;
        Engine = Scenes.Find<PileDelveEngine>()!;
        Engine.InitialSetup(levelIndex, Press);
        Result = Engine.Gameplay(default);
        World.Step();
    }

    public World World { get; } = new();
    public PileDelveEngine Engine { get; }
    public ReactiveProperty<PressStatus> Press { get; } = new(PressStatus.Released);
    public Task<bool> Result { get; }

    public BallBehaviour Ball => Engine._ball;
    public Stack Stack => Engine._stack;
    public int Progress => Engine.LevelProgress.CurrentValue;

    /// <summary>
    /// Looked up at each call, so it changes as the ball falls; keep it in a variable to follow one
    /// segment.
    /// </summary>
    public Segment Below => Ball.GetSegmentBelow()!;

    public void Hold() => Press.Value = PressStatus.Down;

    public void LetGo() => Press.Value = PressStatus.Up;

    public void PlayUntil(Func<bool> condition, int most = 3000)
    {
        // The condition is tested before each step and once more by the assertion. One with side
        // effects must therefore stay true once it has been true.
        for (int i = 0; i < most && !condition(); i++) World.Step();
        Assert.True(condition(), $"This did not happen within {most} frames.");
    }

    /// <summary>Plays as a careful player does: falls over what is soft, lands over what is hard.</summary>
    public void PlayToTheEnd()
    {
        // The finger is moved from within the condition, once a frame, and a press is sent only
        // when the ball is not yet doing what is wanted.
        PlayUntil(() =>
        {
            if (Result.IsCompleted) return true;
            bool isSafe = Delver.IsSafe(Ball);
            if (isSafe && !Ball.IsFalling) Hold();
            else if (!isSafe && Ball.IsFalling) LetGo();
            return false;
        }, 20000);
    }

    public void Dispose()
    {
        Assert.DoesNotContain(World.Log.Entries, static entry => entry.Level == LogLevel.Error);
        World.Dispose();
    }
}
