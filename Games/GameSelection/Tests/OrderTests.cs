namespace Quandrel.Tests.Games.GameSelection;

using Quandrel.Application.GameFlow;
using Quandrel.Application.GameInitialization;
using Quandrel.Desktop;
using Quandrel.GameSelection.UI;
using Quandrel.Runtime;
using Xunit;

public sealed class OrderTests
{
    /// <summary>Whoever presses where a game was must not get another.</summary>
    [Theory]
    [InlineData("")]
    [InlineData(""" "PileDelve", "SomerHop" """)]
    public void A_game_keeps_its_place_whatever_has_been_played(string played)
    {
        using var visit = new Visit($$"""{ "UnlockedGames": ["PileDelve", "TimberFell", "SomerHop", "MunchSwell"], "VisitedGames": [{{played}}] }""");
        var cards = Scenes.FindAll<GameCard>().GroupBy(static card => card.Object.Parent).ToList();
        var order = GameManifest.Games.ConvertAll(static game => game.Inert.DisplayName);
        Assert.NotEmpty(cards);
        foreach (var row in cards)
        {
            var places = row.OrderBy(static card => card.Object.SiblingIndex).Select(card => order.IndexOf(card._gameTitleText.Text)).ToList();
            Assert.Equal(places.Order(), places);
        }
    }

    /// <summary>No hand leads into a game that would send the player home before his first move.</summary>
    [Theory]
    [InlineData(149, false)]
    [InlineData(150, true)]
    public void The_hand_points_home_while_a_first_chest_waits_there(int coins, bool isHome)
    {
        using var visit = new Visit($$"""
            { "SoftCurrency": {{coins}}, "ChestUnlocks": { "TutorialChestsGiven": 1, "ChestUnlockSlots": [ { "Data": { "Config": "tutorial" } } ] } }
            """);
        var root = Scenes.Find<GameSelectionUiRoot>()!;
        Assert.Equal((isHome, !isHome), (root._wayHome.IsActive, root._adviceHand.IsActive));
    }

    [Fact]
    public void A_game_that_has_just_been_won_leads_the_player_back_into_it_once()
    {
        using var visit = new Visit("""{ "UnlockedGames": ["PileDelve", "TimberFell", "SomerHop"] }""");
        visit.Get<IGameFlowController>().GameToPlayOn = new(new GameId("SomerHop"));
        Assert.Equal("Somer Hop", ComeBack(visit));
        Assert.Null(ComeBack(visit));
    }

    [Fact]
    public void Whoever_plays_on_is_back_in_his_game_without_choosing_again()
    {
        using var visit = new Visit("""{ "UnlockedGames": ["PileDelve", "SomerHop"] }""");
        var flow = visit.Get<IGameFlowController>();
        visit.Play(async player =>
        {
            await player.PickGame("Pile Delve");
            await player.See("Hold to fall!");
            (flow.GameToPlayOn, flow.IsPlayingOn) = (new(new GameId("PileDelve")), true);
            await player.Press("Return Home Button");
            await player.Miss("Hold to fall!");
            await player.See("Hold to fall!");
            await player.Press("Return Home Button");
            await player.See("Choose a game");
        });
    }

    /// <summary>Whoever has one game is told what it is good for, as long as there is room beside it.</summary>
    [Theory]
    [InlineData("", "Start here! It brings coins for your garden.")]
    [InlineData(""" "HasGainedSoftCurrency": true """, "Play on! Each new level brings another game.")]
    [InlineData(""" "UnlockedGames": ["PileDelve", "SomerHop"] """, null)]
    public void An_only_game_comes_with_advice(string save, string? advice)
    {
        using var visit = new Visit($"{{ {save} }}");
        var found = Scenes.Find<GameSelectionUiRoot>()!._advice;
        Assert.Equal(advice, found.Object.IsActive ? found.Text : null);
    }

    /// <returns>The game that asks to be played on.</returns>
    private static string? ComeBack(Visit visit)
    {
        visit.Play(static async player =>
        {
            await player.PickGame("Pile Delve");
            await player.Miss("Choose a game");
            await player.Press("Return Home Button");
            await player.See("Choose a game");
        });
        return Scenes.FindAll<GameCard>().Find(static card => card._playOnMarker.IsActive)?._gameTitleText.Text;
    }
}
