namespace Quandrel.Tests.Games.GameSelection;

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

    /// <summary>Players won battle after battle, and waited for the chest.</summary>
    [Fact]
    public void What_brings_no_coins_says_so_on_its_card()
    {
        using var visit = new Visit("""{ "UnlockedGames": ["PileDelve", "TimberFell"] }""");
        var forFun = GameManifest.Games.ToDictionary(static game => game.Inert.DisplayName, static game => game.Inert._isForFun);
        var cards = Scenes.FindAll<GameCard>();
        Assert.All(cards, card => Assert.Equal(forFun[card._gameTitleText.Text], card._funMarker.IsActive));
        Assert.Equal(2, cards.DistinctBy(static card => card._funMarker.IsActive).Count());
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
}
