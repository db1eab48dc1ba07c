/*
 * Measures difficulty by letting simple players take real towers. Play runs one player through
 * repeated attempts and returns the frames spent, which the first test compares between
 * BlindClicker and CarefulDelver. The other tests use fixed habits, such as holding on throughout
 * or letting go after a delay, and begin at several frames because the tower has turned further by
 * then. A change to speeds or towers can break these bounds without any error in the code.
 */
namespace Quandrel.Tests.Games.PileDelve;

using Quandrel.Runtime;
using Xunit;

/// <summary>Whether playing well pays: automatic players take the same towers.</summary>
public sealed class DifficultyTests
{
    /// <summary>
    /// An attempt is cut off after 5400 frames, which is 90 seconds.
    /// </summary>
    private const int MostAttempts = 20, MostFrames = 90 * 60, FramesToTryAgain = 60, FramesToLook = 60;

    [Theory]
    [InlineData(7)]
    [InlineData(9)]
    public void From_the_eighth_level_on_blind_clicking_takes_three_times_as_long_as_looking(int levelIndex)
    {
        int careful = 0, blind = 0;
        // Both players get the same seeds and their frames are summed over both, so one lucky run
        // weighs less. If looking takes 2000 frames in all, clicking must take at least 6000.
        for (int seed = 1; seed <= 2; seed++)
        {
            careful += Play(levelIndex, seed, static (ground, chance) => new CarefulDelver(ground.Engine, chance).IsHolding);
            blind += Play(levelIndex, seed, static (_, chance) => new BlindClicker(chance).IsHolding);
        }

        Assert.InRange(blind, careful * 3, int.MaxValue);
    }

    [Fact]
    public void Whoever_obeys_and_holds_on_comes_down_safely_at_first()
    {
        using var ground = new DelveGround(0);
        ground.Hold();
        ground.PlayUntil(() => ground.Result.IsCompleted);
        Assert.True(ground.Result.Result);
    }

    /// <summary>Also if it takes him half a second to read it, and he looks at nothing else.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whoever_lets_go_when_he_is_told_to_wins_the_first_towers(int levelIndex)
    {
        const int Reaction = 32, Rest = 45;
        // Seven starts, from frame 20 to frame 440.
        for (int start = 20; start < 450; start += 70)
        {
            using var ground = new DelveGround(levelIndex);
            ground.World.Step(start);
            while (!ground.Result.IsCompleted)
            {
                ground.Hold();
                // The end of the level has to stop the wait too, since a ball that reaches the
                // goal is not caught again.
                ground.PlayUntil(() => ground.Ball.IsCaught || ground.Result.IsCompleted);
                ground.World.Step(Reaction);
                // The level may have ended by now, won or lost; the assertion below tells which.
                if (ground.Result.IsCompleted) break;
                ground.LetGo();
                ground.World.Step(Rest);
            }

            Assert.True(ground.Result.Result, $"He began at frame {start}.");
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(4)]
    [InlineData(7)]
    [InlineData(11)]
    public void Whoever_holds_on_is_lost_later_wherever_he_begins(int levelIndex)
    {
        const int FramesBetween = 60, FramesOfTurn = 450;
        int won = 0;
        // Eight starts, from frame 0 to frame 420, of which one may win by luck.
        for (int start = 0; start < FramesOfTurn; start += FramesBetween)
        {
            using var ground = new DelveGround(levelIndex);
            ground.World.Step(start);
            ground.Hold();
            ground.PlayUntil(() => ground.Result.IsCompleted);
            if (ground.Result.Result) won++;
        }

        Assert.InRange(won, 0, 1);
    }

    /// <returns>Frames until the level is won, with all attempts in vain.</returns>
    private static int Play(int levelIndex, int seed, Func<DelveGround, Random, Func<bool>> sitDown)
    {
        // One source of chance serves all attempts: they differ from each other, yet the whole run
        // repeats for the same seed.
        var chance = new Random(seed);
        int frames = 0;
        for (int attempt = 0; attempt < MostAttempts; attempt++)
        {
            using var ground = new DelveGround(levelIndex);
            // These frames are not counted; the 60 after a failed attempt are.
            ground.World.Step(FramesToLook);
            var isHolding = sitDown(ground, chance);
            bool isHeld = false;
            for (int i = 0; i < MostFrames && !ground.Result.IsCompleted; i++, frames++)
            {
                // The player says each frame whether he holds, but a press or release is sent only
                // when that changes.
                if (isHolding() != isHeld)
                {
                    isHeld = !isHeld;
                    if (isHeld) ground.Hold();
                    else ground.LetGo();
                }

                ground.World.Step();
            }

            if (ground.Result is { IsCompleted: true, Result: true }) return frames;
            frames += FramesToTryAgain;
        }

        // Reached without a win. The sum is then at most 20 * (5400 + 60) = 109200, so a hopeless
        // player still yields a number to compare.
        return frames;
    }
}
