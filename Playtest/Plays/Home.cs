/*
 * Earns coins in the tower, spends them on three sections of the home, opens two chests and visits
 * the portal's map. Progress is read in two ways: texts on the screen for chests and doors, the
 * save for sections. The sections are bought from near to far, and the blue chest is opened
 * between the yard and the house.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>
/// A new player's road home: coins earned in the tower become floor, floor brings chests and the first pet, and the portal leads to the
/// next game. Everything stands in its place after a restart.
/// </summary>
public sealed class Home : Playthrough
{
    /// <summary>
    /// The three points lie on one line at X 0, ordered by Z, and are visited in that order.
    /// </summary>
    private static readonly Vector3 GardenGate = new(0, 0, 1.7f), YardGate = new(0, 0, 7.7f), HouseGate = new(0, 0, 15.7f);

    /// <summary>
    /// Looked up at every use, so no object of an earlier scene is held on to.
    /// </summary>
    private static Transform Character => Scenes.Find<PlayerCharacterVisuals>()!.Transform;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await Earn(player);
        await player.See("Chest waiting!");
        await player.Rest(1);
        await player.Picture("home-00-call");
        await player.Press("Home");
        await player.See("Drag to move");
        await player.Rest(1.5);
        await player.Picture("home-01-start");
        await Buy(player, GardenGate, "garden");
        await player.Rest(1);
        await player.Picture("home-02-garden");
        await player.Press("Open now");
        await Receive(player, "home-02-opening");
        await Buy(player, YardGate, "yard");
        await player.Rest(1);
        await player.Picture("home-03-yard");
        await OpenBlueChest(player);
        await Buy(player, HouseGate, "house");
        await player.Picture("home-06-house");
        await Enter(player, "Portal Runner", "Where to?");
        await player.Rest(1.5);
        await player.Picture("home-07-map");
        await player.Press("Cross");
        await player.Miss("Where to?");
        await player.Rest(2);
        await player.Picture("home-08-back");
    }

    private static async Task OpenBlueChest(Player player)
    {
        await Enter(player, "Chest Blue", "Continue");
        await Receive(player, "home-04-chest");
    }

    /// <summary>Takes whatever comes of a chest: rewards, and levels with rewards of their own.</summary>
    private static async Task Receive(Player player, string picture)
    {
        // Counts rounds of about a second without a "Continue". A press sets the count back to 0,
        // and the loop's step makes it 1, so five more empty looks end the wait. One fixed number
        // of presses would not do, as a level can bring further rewards.
        const int quiet = 6;
        await player.See("Continue");
        await player.Rest(1);
        await player.Picture(picture);
        for (int waited = 0; waited < quiet; waited++)
        {
            if (Sight.FindButton("Continue") is not null)
            {
                await player.Press("Continue");
                waited = 0;
            }

            await player.Rest(1);
        }
    }

    /// <summary>Walks towards a thing until something comes of it.</summary>
    private static async Task Enter(Player player, string item, string sign)
    {
        // Things are found by name: "Chest Blue" becomes "Chest Blue Container". A missing one
        // ends the play with its name.
        var goal = Scenes.FindObject(item + " Container") ?? throw new PlayException($"There is no {item}");
        await player.WalkInto(Character, goal.Transform.Position, sign);
    }

    private static async Task Earn(Player player)
    {
        await player.Press("Pile Delve");
        for (int level = 1; level <= 3; level++)
        {
            await Delver.Begin(player);
            await Delver.Fall(player, Delver.IsSafe, static _ => Sight.Find("Victory!") is not null, "the victory");
            // Fall leaves the finger as it was at the victory, so it must be lifted before the
            // button is pressed.
            Input.Hands.Release();
            await player.Press("Continue");
        }

        await player.Press("Send home");
        await player.Press("Return Home Button");
    }

    /// <summary>Stands still before a section until it has opened.</summary>
    private static async Task Buy(Player player, Vector3 gate, string section)
    {
        await player.Walk(Character, gate, .3f);
        // Missing parts of the save give null, which counts as not yet open and keeps the wait
        // going. The ids are searched as plain text, so a section's name must not occur within
        // another id.
        await player.Until(() => ReadSave()["GameSaveStates"]?["home"]?["GridSaveState"]?["UnlockedSectionIds"] is { } ids && ids.ToJsonString().Contains(section), $"the {section}");
        await player.Rest(2.5);
    }
}
