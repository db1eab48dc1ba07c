namespace Quandrel.Tests.Games.BargeBrawl;

using Quandrel.BargeBrawl;
using Quandrel.BargeBrawl.SaveState;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Xunit;

public sealed class VisitTests
{
    private const string Save = """{ "UnlockedGames": ["bargebrawl"] }""";

    [Fact]
    public void A_victory_a_loss_and_going_home_count_and_report_once_each()
    {
        using var visit = new Visit(Save);
        visit.Play(Begin);
        visit.Play(player => new BargeCaptain(player).Sail(() => Record(visit) == (1, 0)));
        visit.Play(ExpectLastLook);
        visit.Play(static player => player.Press("Continue"));
        visit.Play(static player => player.Until(static () => Scenes.FindAll<RaftBehaviour>().Count == 2 && BargeCaptain.CanSail, "the second level"));
        Assert.Equal((1, 0), Record(visit));

        visit.Play(player => player.Until(() =>
        {
            var raft = BargeCaptain.Raft;
            if (raft != null) Sink(raft);
            return Record(visit) == (1, 1);
        }, "the end of the raft"));
        visit.Play(ExpectLastLook);
        visit.Play(static player => player.Press("Try again"));
        visit.Play(static player => player.Until(static () => BargeCaptain.CanSail, "another try"));
        Assert.Equal((1, 1), Record(visit));
        visit.Play(static player => player.Press("Return Home Button"));
        visit.Play(static player => player.See("Choose a game"));
        Assert.Equal((1, 1), Record(visit));

        Assert.Equal(
            [
                "bb_level_start lvl=1 attempt=1", "bb_home_island_focus lvl=1 attempt=1", "bb_level_win lvl=1 attempt=1", "bb_level_start lvl=2 attempt=1",
                "bb_level_fail lvl=2 attempt=1", "bb_level_start lvl=2 attempt=2", "bb_level_cancel lvl=2 attempt=2",
            ], visit.Reports.Where(static report => report.StartsWith("bb_", StringComparison.Ordinal))
                .Select(static report => string.Join(' ', report.Split(' ').Take(3))));
    }

    private static async Task Begin(Player player)
    {
        await player.PickGame("Barge Brawl");
        await player.Until(static () => BargeCaptain.CanSail, "to sail");
    }

    /// <summary>What is decided is stored before the player has seen it: he may close the window any time.</summary>
    private static async Task ExpectLastLook(Player player)
    {
        await player.Rest(.5);
        Assert.False(BargeCaptain.HasWon || BargeCaptain.HasLost);
    }

    /// <summary>A ball on one piece after the other.</summary>
    private static void Sink(RaftBehaviour raft)
    {
        var touch = new CapsuleCollider { IsTrigger = true, Meets = 0 };
        Template nothing = new(static () => new SceneObject("Nothing"));
        Scenes.Active.Add(new SceneObject("Ball") { touch, new Projectile { _explosionEffect = nothing, _splashEffect = nothing } });
        raft.Pieces[^1].OnTriggerEnter(touch);
    }

    private static (int Level, int Attempt) Record(Visit visit)
    {
        foreach (var record in visit.Save[BargeBrawlConstants.GAME_ID])
            foreach (var state in record.As<BargeBrawlSaveState, IBargeBrawlSaveState>()) return (state.CurrentLevelIndex, state.CurrentAttemptIndex);
        return (-1, -1);
    }
}
