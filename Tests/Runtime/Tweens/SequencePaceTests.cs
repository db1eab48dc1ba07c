/*
 * Builds 300 sequences from seeded random numbers and plays each twice: once plainly at normal
 * speed, once at another pace, completed at once or restarted midway. Play reduces a run to a
 * string of its calls and the final X of the moved parts, and the two strings must match.
 */
namespace Quandrel.Tests.Runtime.Tweens;

using Quandrel.Runtime;
using Xunit;

/// <summary>Sequences put together at random: what they call and where they end must not hang on how their time is cut into frames.</summary>
public sealed class SequencePaceTests
{
    private const int Sequences = 300;

    [Theory]
    [InlineData(0.37f, false, false)]
    [InlineData(7, false, false)]
    [InlineData(1, true, false)]
    [InlineData(1, false, true)]
    public void Every_pace_makes_the_same_calls_and_ends_at_the_same_place(float pace, bool completed, bool replayed)
    {
        // The seed is part of both tuples, so a failure names the sequence that broke.
        for (int seed = 0; seed < Sequences; seed++) Assert.Equal((seed, Play(seed, 1, false, false)), (seed, Play(seed, pace, completed, replayed)));
    }

    private static string Play(int seed, float pace, bool completed, bool replayed)
    {
        using var world = new World();
        var parts = new SceneObject("Parts");
        world.Scenes.Active.Add(parts);
        List<string> calls = [];
        var random = new Random(seed);
        var story = Compose(random, parts, calls, depth: 0).Loops(random.Next(1, 4), yoyo: random.Next(2) == 0);
        using var scale = world.Clock.RequestScale(pace, "test");
        if (completed) story.Complete();
        if (replayed) world.Step(7);
        // A story that ended within the seven frames is not restarted; its calls then stand as
        // they are.
        if (replayed && story.IsActive)
        {
            story.Restart();
            calls.Clear();
        }

        // The bound turns a story that never ends into a failed assertion instead of a hang.
        for (int i = 0; i < 10_000 && story.IsActive; i++) world.Step();
        Assert.False(story.IsActive);
        Assert.Empty(world.Log.Entries);
        // Sorting leaves the order of calls out of the comparison; which calls came and how often
        // still counts.
        return string.Join(' ', calls.Order().Concat(parts.Children.Select(static part => $"{part.Transform.Position.X}")));
    }

    private static Sequence Compose(Random random, SceneObject parts, List<string> calls, int depth)
    {
        var story = Tweens.Sequence();
        for (int i = random.Next(1, 5); i > 0; i--)
        {
            string name = $"{depth}.{i}";
            // Case 4 nests another sequence and can be drawn only at depths 0 and 1, so nesting
            // stops at depth 2.
            switch (random.Next(depth < 2 ? 5 : 4))
            {
                case 0: story.Call(() => calls.Add(name)); break;
                case 1: story.Wait(Time()); break;
                case 4: Add(Compose(random, parts, calls, depth + 1)); break;
                default:
                    var part = new SceneObject(name);
                    part.SetParent(parts);
                    Add(part.Transform.TweenMoveX(random.Next(1, 9), Time()));
                    break;
            }

            void Add(Tween tween)
            {
                tween.Delay(random.Next(3) == 0 ? Time() : 0).Loops(random.Next(1, 3), yoyo: random.Next(2) == 0)
                    .OnComplete(() => calls.Add("end of " + name));
                if (random.Next(3) == 0) story.Join(tween);
                else story.Append(tween);
            }
        }

        return story;

        // Whole frames from 0 to 12, so parts of no length occur and several parts can begin or
        // end together.
        float Time() => random.Next(0, 13) / 60f;
    }
}
