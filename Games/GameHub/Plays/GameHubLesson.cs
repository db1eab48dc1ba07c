namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>
/// A new player earns the first coins and a chest in the falling ball, comes to the house of games, and is led through it: the chest, the
/// first room, and back into the game that stands there now.
/// </summary>
public sealed class GameHubLesson : Playthrough
{
    /// <summary>Enough for a second room: that may not keep him from the game that he has just chosen.</summary>
    protected override string Save => """{ "SoftCurrency": 200 }""";

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.Press("Pile Delve");
        while (!HasEarnedEnough()) await Win(player);
        await player.Press("Return Home Button");
        await player.See("Choose a game");
        await player.Rest(2);
        await player.Picture("lesson-0-list");
        await Owner.Enter(player);
        await player.See("GO TO THE CHEST");
        await player.Picture("lesson-1-chest");
        await Owner.Learn(player, static () => Sight.Find("UNLOCK YOUR FIRST GAME ROOM") is not null, "the first room");
        await player.Rest(1);
        await player.Picture("lesson-2-pad");
        await Owner.Learn(player, static () => Sight.Find("Build!") is not null, "its building");
        await player.Rest(1);
        await player.Picture("lesson-3-build");
        await Owner.Learn(player, static () => Sight.Find("Add a game") is not null, "a place for a game");
        await player.Rest(1);
        await player.Picture("lesson-4-empty");
        var middle = Scenes.Find<PlayerCharacterVisuals>()!.Transform.Position + new Vector3(0, .5f, 0);
        Player.Expect(0, Physics.OverlapSphere(middle, .2f, new Collider[1], Layers.Mask(Layers.Ground)), "Furniture that grew around the player");
        await player.Press("Add a game");
        await player.Rest(1);
        await player.Picture("lesson-5-shelf");
        await Owner.Learn(player, static () => Delver.HasBegun, "the game");

        var save = ReadSave();
        Player.Expect("""[{"Index":0,"IsUnlocked":true,"AssignedGame":"PileDelve"}]""", Rooms(save), "The room");
        Player.Expect(true, (bool)save["FirstTimeUserExperienceSaveState"]!["HasSeenGameHubFirstPhase"]!, "The first phase is over");
        Player.Expect(0, save["ChestUnlocks"]!["ChestUnlockSlots"]!.AsArray().Count(static slot => slot!["Data"] is not null), "Chests left");
    }

    internal static string Rooms(System.Text.Json.Nodes.JsonNode save)
    {
        var rooms = save["GameSaveStates"]!["gamehub"]!["Rooms"]!.DeepClone().AsArray();
        foreach (var room in rooms)
        {
            room!.AsObject().Remove("UnlockEndTime");
            room.AsObject().Remove("UnlockDuration");
        }

        return rooms.ToJsonString();
    }

    /// <summary>Three levels; from then on the game leads home, not to its next one.</summary>
    private static bool HasEarnedEnough() =>
        ReadSave()["GameSaveStates"]?["piledelve"]?["CurrentLevelIndex"] is { } levels && (int)levels >= 3 && HasChest();

    private static bool HasChest() =>
        ReadSave()["ChestUnlocks"]?["ChestUnlockSlots"]?.AsArray().Any(static slot => slot?["Data"] is not null) == true;

    private static async Task Win(Player player)
    {
        await Delver.Begin(player);
        await Delver.Fall(player, Delver.IsSafe, static _ => Sight.Find("Victory!") is not null, "the victory");
        Input.Hands.Release();
        await player.Press("Continue");
        await player.Until(static () => Delver.HasBegun || Sight.FindButton("Send home") is not null || HasEarnedEnough(), "the next level");
        if (Sight.FindButton("Send home") is not null) await player.Press("Send home");
    }
}
