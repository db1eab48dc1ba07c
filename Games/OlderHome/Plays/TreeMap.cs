/*
 * Travels once through all places of the arcade and takes pictures on the way, some of them in the
 * middle of a flight. Each change of place is awaited by its state, IsOnMap, IsInside or the name
 * of the current game, before the next step presses anything. Walks that end in such a change go
 * through Approach, which Until calls repeatedly and which both steers and answers. The only value
 * compared is where he stands after leaving the house.
 */
namespace Quandrel.Playtest;

using global::Home;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>
/// Looks over the tree of the arcade, flies into a game and back, goes down into the garden, into the house and out of it, and up again.
/// </summary>
public sealed class TreeMap : Playthrough
{
    /// <summary>
    /// Pressed as a label and compared with the name of the running game, so it must match both.
    /// </summary>
    private const string Game = "Jumper";

    /// <summary>What there is to see in the garden: his chair by the lamp, the lit door, the pumpkins.</summary>
    private static readonly System.Numerics.Vector3[] Evening = [new(-1.8f, 0, -5.2f), new(0, 0, -4.6f), new(.2f, 0, -6)];

    private static GridManager Home => GridManager.instance!;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.PickGame("Arcade");
        // Goes by the list of games, so a game that is added there without a sign on the tree
        // fails here.
        foreach (var game in ArcadeGame.All) await player.See(game.Name + " Sign");
        await player.Rest(2);
        await player.Picture("treemap-1-tree");

        await player.Press(Game);
        // Short on purpose: the picture is to show the flight, so it comes before the wait for the
        // game.
        await player.Rest(.4);
        await player.Picture("treemap-2-flight");
        await player.Until(static () => ArcadeVisit.Current.Game.CurrentValue?.Name == Game, "the game");
        await player.Rest(1);
        await player.Press("Back");
        await ArcadeDoor.ReachTree(player);
        await player.Rest(.6);
        await player.Picture("treemap-3-back");
        await player.Rest(2);
        await player.Picture("treemap-4-last-game");

        await player.Press("Home");
        await player.Rest(.5);
        await player.Picture("treemap-5-down");
        // The picture before this shows him on the way down; from here on the steps need the
        // garden itself.
        await player.Until(static () => !Home.IsOnMap, "the garden");
        await player.Rest(1.5);
        await player.Picture("treemap-6-garden");
        await VisitHouse(player);
        await WinFriend(player);
        foreach (var place in Evening)
        {
            await player.FindWay(Home.player.Transform, place, .4f);
            await player.Rest(4);
        }

        await player.Picture("treemap-9-friend");
        await player.Press("Back");
        await player.Until(static () => Home.IsOnMap, "the way up");
        await player.Press(Game);
        await player.Until(static () => ArcadeVisit.Current.Game.CurrentValue?.Name == Game, "the game once more");
        await ArcadeDoor.Leave(player);
    }

    private static async Task WinFriend(Player player)
    {
        // He must stand near the machine before its price is pressed, and hold enough gems to pay
        // it.
        await player.FindWay(Home.player.Transform, new(1.2f, 0, -5));
        await player.Press("Friend Price");
        await player.See("Welcome to our tree!");
        await player.Press("Welcome to our tree!");
        await player.Rest(2);
    }

    private static async Task VisitHouse(Player player)
    {
        var walker = Home.player.Transform;
        await player.Walk(walker, new(0, 0, -4.4f));
        await player.Until(() => Approach(walker, new(0, 0, -1.5f), static () => Home.IsInside), "the way into the house");
        await player.Rest(1.6);
        await player.Picture("treemap-7-inside");
        // Read while he is still inside, then kept as a fixed goal for the whole way out.
        var exit = Home.warpPointToExterior.Transform.Position;
        await player.Until(() => Approach(walker, exit, static () => !Home.IsInside), "the way out of the house");
        await player.Rest(.6);
        await player.Picture("treemap-8-doorstep");
        // He must come out before the door, within one unit of its middle: (0, 0, -4.4) passes,
        // while a point at z = -1.5 would still be in the house.
        Player.Expect(true, walker.Position.Z is > -6 and < -2 && MathF.Abs(walker.Position.X) < 1, $"Out of the door, not at {walker.Position:0.0}");
        await player.Rest(1.5);
    }

    /// <summary>Walks on until something has come of it.</summary>
    private static bool Approach(Transform walker, System.Numerics.Vector3 goal, Func<bool> hasCome)
    {
        bool isDone = hasCome();
        // Steering by zero at the end stops him; otherwise the last direction would stay in force
        // after Until has returned.
        Player.Steer(isDone ? default : goal - walker.Position);
        return isDone;
    }
}
