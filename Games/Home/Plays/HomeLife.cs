/*
 * Plays an ordinary visit to a furnished home and waits at each step for the scene or the save to
 * show its effect. Play runs Rest, Ripen and ChoosePet in a fixed order, as each leaves the
 * character where the next walk begins. Rest goes by positions, while Ripen and ChoosePet go by
 * the saved state. Both of these need a save that does not yet hold what they wait for.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Application.Pets;
using Quandrel.Home.Pets;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>A home that has grown for a while: a chest is put to ripen on its stand, and another pet moves in.</summary>
public sealed class HomeLife : Playthrough
{
    /// <summary>
    /// The one chest has no EndTimeUtc and the current pet is the Dog, while the Owl is unlocked
    /// but not chosen. Ripen and ChoosePet wait for just these two values to change; were they set
    /// here already, the waits would pass at once and prove nothing.
    /// </summary>
    protected override string Save => $$"""
        {
          "SessionCount": 3, "SoftCurrency": 400,
          "PetsSaveState": { "IsUnlocked": true, "UnlockedPets": ["Dog", "Owl", "Bunny"], "NewPets": ["Owl"], "CurrentPrimaryPet": "Dog" },
          "ChestUnlocks": { "ChestUnlockSlots": [ { "Data": { "DurationInSeconds": 5400, "Config": "default", "Guid": "{{Id(7)}}" } } ] },
          "FirstTimeUserExperienceSaveState": {
            "HasBuiltAnyGridSectionAtHome": true, "HasBuiltEnoughGridSectionAtHomeToAccessGames": true,
            "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true, "HasSeenChestSlotTutorial": true, "HasSeenItemTutorial": true
          },
          "GameSaveStates": { "home": { "GridSaveState": { "UnlockedSectionIds": ["garden", "yard", "house"], "GridItems": [
            {{Thing("Chest Slot", 4, 29)}}, {{Thing("Portal Runner", -5, 29)}}, {{Thing("Dice", 0, 24)}}, {{Thing("Toy Dispenser", -5, 24)}},
            {{Thing("Pet Basket", 5, 25)}}, {{Thing("Sofa", -2, 46)}}, {{Thing("Piano", -7, 46)}}, {{Thing("Goal", 4, 18)}}, {{Thing("Tree", -7, 18)}},
            {{Thing("Rug", -2, 40)}}, {{Thing("Floor Lamp", 2, 47)}}, {{Thing("Bookshelf", 3, 47)}}, {{Thing("Plant", 6, 46)}},
            {{Thing("Armchair", -6, 41)}}, {{Thing("Bench", -7, 13)}}, {{Thing("Flower Box", 5, 14)}}, {{Thing("Bird Bath", 5, 5)}},
            {{Thing("Gnome", -7, 5)}}
          ] } } }
        }
        """;

    private static Transform Character => Scenes.Find<PlayerCharacterVisuals>()!.Transform;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.Press("Home");
        await player.Press("Collect");
        await player.Press("Continue");
        await player.Rest(4);
        await player.Picture("life-1-home");
        await Rest(player);
        await Ripen(player);
        await ChoosePet(player, "Owl");
        // Taken before the walk, as the pet may set off while the player is still under way. From
        // about (0, 0, 11) to (0, 0, 3) he covers some 8 units, well over the 2 that the pet must
        // move.
        var before = Scenes.Find<PetBehaviour>()!.GetCurrentPosition();
        await player.Walk(Character, new(0, 0, 3), .4f);
        await player.Until(() => Vector3.Distance(before, Scenes.Find<PetBehaviour>()!.GetCurrentPosition()) > 2, "the pet to come along");
        await player.Picture("life-6-company");
    }

    /// <summary>On the sofa, where the pet joins in.</summary>
    private static async Task Rest(Player player)
    {
        var seat = new Vector3(.29f, .42f, 23.38f);
        await player.Walk(Character, new(.6f, 0, 18), .5f);
        await player.Walk(Character, new(.3f, 0, 22.65f), .12f);
        // The walk ends about .84 from the seat, (.3, 0, 22.65) against (.29, .42, 23.38), and its
        // tolerance is .12. Standing before the sofa therefore cannot pass for sitting; he has to
        // be moved onto it.
        await player.Until(() => Vector3.Distance(Character.Position, seat) < .1f, "the player to sit");
        await player.Until(() => Vector3.Distance(Scenes.Find<PetBehaviour>()!.GetCurrentPosition(), seat) < .7f, "the pet to sit beside");
        await player.Rest(1);
        await player.Picture("life-2-sofa");
        // Goes back by the point he came from, then on to z 13, close to where Ripen starts.
        await player.Walk(Character, new(.6f, 0, 18), .5f);
        await player.Walk(Character, new(.6f, 0, 13), .5f);
    }

    private static async Task Ripen(Player player)
    {
        await player.Walk(Character, new(2.5f, 0, 13.9f), .3f);
        await player.Rest(1);
        await player.Picture("life-3-chest");
        await player.Press("Start");
        // A missing key reads as null, so this waits until starting the chest has written an end
        // time into the first slot, the only one in the save.
        await player.Until(
            static () => ReadSave()["ChestUnlocks"]!["ChestUnlockSlots"]![0]!["Data"]!["EndTimeUtc"] is not null, "the timer to be saved");
        await player.Walk(Character, new(-1.2f, 0, 13.2f), .4f);     // round the pond
        await player.Walk(Character, new(0, 0, 11), .4f);
        await player.Rest(1);
        await player.Picture("life-4-clock");
    }

    private static async Task ChoosePet(Player player, string pet)
    {
        await player.Press("Paw");
        await player.Rest(1);
        // The button is recognised by a child object that bears the pet's name; when no button has
        // one, the lookup throws.
        await player.Press(() => Scenes.FindAll<PetSelectionButton>().Find(button => button.Object.FindDeep(pet) != null)!._button, pet);
        await player.Rest(1);
        await player.Picture("life-5-pets");
        await player.Hold(Key.Escape, .1f);
        // The save began with the Dog, so this passes only once the new choice is written.
        await player.Until(() => (string?)ReadSave()["PetsSaveState"]!["CurrentPrimaryPet"] == pet, $"{pet} to be saved");
        await player.Rest(2);
    }

    /// <summary>
    /// Only the number varies, in the first four bytes. The chest has 7, so a thing at (0, 7) would
    /// get the same id.
    /// </summary>
    private static string Id(int number) => Convert.ToBase64String(new Guid(number, 0, 0, 1, 2, 3, 4, 5, 6, 7, 8).ToByteArray());

    /// <summary>Looks at the player.</summary>
    private static string Thing(string id, int x, int z) =>
        $$"""{ "ItemId": "{{id}}", "Guid": "{{Id(x * 100 + z)}}", "Position": { "X": {{x}}, "Y": 0, "Z": {{z}} }, "RotationIndex": 2 }""";
}
