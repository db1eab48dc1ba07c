/*
 * Stands in for a real reward in tests of the reward flow. Its nested Handler passes each step to
 * Write, which notes the step and then throws if it is the one named by failsAt; a claim also
 * changes the save.
 */
namespace Quandrel.Tests.Application.Rewards;

using Quandrel.Application.Rewards;
using Quandrel.Application.SaveState;
using Quandrel.Tests.Application.SaveState;

/// <summary>A reward that writes down what happens to it, and fails at the step that the test names.</summary>
public sealed class TestReward(string name, List<string> book, ISaveStateController save, string failsAt = "") : RewardConfig
{
    public override string ToString() => name;

    /// <summary>Grants test rewards.</summary>
    public sealed class Handler(TestReward reward) : RewardHandler
    {
        protected override Task Load(CancellationToken ct) => Do("load");

        protected override void Claim(string source)
        {
            // Comes before Store, so a claim that fails leaves the save unchanged.
            Do("claim");
            reward.Store();
        }

        protected override Task Show(CancellationToken ct) => Do("show");

        protected override void Dispose() => Do("dispose");

        private Task Do(string step)
        {
            reward.Write(step);
            return Task.CompletedTask;
        }
    }

    private void Store() => save.ModifyState(new Change(static _ => { }), SerializationTime.Never);

    private void Write(string step)
    {
        // Noted before the throw, so a failing step appears in the book too.
        book.Add($"{step} {name}");
        if (step == failsAt) throw new InvalidDataException(name);
    }
}
