namespace Quandrel.Playtest;

using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>The way into a game of the arcade and out again.</summary>
public static class ArcadeDoor
{
    /// <summary>From the first start of the application.</summary>
    /// <param name="sign">What is to be seen once the game has begun.</param>
    public static async Task Enter(Player player, string game, string sign)
    {
        await player.Press("Accept all");
        await player.PickGame("Arcade");
        await player.PickFromList(game);
        await player.See(sign);
        await player.Rest(1);
    }

    /// <summary>By the arcade's own key, and on to the choice of games.</summary>
    public static async Task Leave(Player player)
    {
        await player.Press("Back");
        await ReachTree(player);
        await player.Press("Back");
        await player.See("Choose a game");
    }

    /// <summary>Where all the games stand. He looks around first: a press in the same moment would count as a second one.</summary>
    public static async Task ReachTree(Player player)
    {
        await player.Until(static () => ArcadeVisit.Current.Scene == ArcadeVisit.HOME, "the tree");
        await player.Rest(1);
    }

    /// <summary>All objects there are: who plays for an hour must not gather more and more of them.</summary>
    public static int CountThings() => Scenes.Loaded.Sum(static scene => scene.Roots.Sum(Count));

    private static int Count(SceneObject thing) => 1 + thing.Children.Sum(Count);
}
