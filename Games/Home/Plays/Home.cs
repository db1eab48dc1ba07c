/*
 * Plays through a home from a prepared save and checks what one more section costs. Grown writes
 * that save around a given time; Play presses its way in, lets PlayAbout use each of the Toys,
 * pays at the ring that GoldenRing finds and compares the coins left. Use is the step the toys
 * share: walk near, tap, wait until the character rests, take a picture. The coin check at the end
 * relies on the amount that Grown puts in.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Home.Pets;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>
/// An afternoon in a home that has grown for a while: its owner plays with all that stands there, the dog beside him, and buys a kitchen.
/// </summary>
public sealed class Home : Playthrough
{
    /// <summary>From where one taps on a toy.</summary>
    private const float Near = 2.6f;

    private static readonly Vector3 Garden = new(1.3f, 0, 10), Indoors = new(.6f, 0, 18), Kitchen = new(-8.6f, 0, 20.4f),
        KitchenDoor = new(-3.2f, 0, 18.6f);

    /// <summary>
    /// Static fields are set in the order they are written, so this array must stay below Indoors;
    /// above it, both indoor toys would start from (0, 0, 0).
    /// </summary>
    private static readonly (string Toy, Vector3 From)[] Toys =
    [
        ("Trampoline", new(-1, 0, 4.4f)), ("Swing", new(-1, 0, 9)), ("Rocking Horse", Indoors), ("Sofa", Indoors),
    ];

    protected override string Save => Grown(Begins);

    /// <summary>The save of somebody who has lived here for a while.</summary>
    public static string Grown(DateTime now) => $$"""
        {
          "LastSavedVersion": "1.0.0", "SessionCount": 9,
          "SoftCurrency": 420, "PremiumCurrency": 25, "HasGainedSoftCurrency": true, "HasGainedPremiumCurrency": true,
          "ExperienceSaveState": { "Level": 5, "CurrentExperienceTowardsNextLevel": 60, "MaximumLevel": 50 },
          "DailyLoginRewardsSaveState": { "LastClaimLocalTime": "{{now:s}}", "ClaimCount": 1 },
          "PetsSaveState": { "IsUnlocked": true, "UnlockedPets": ["Dog", "Owl", "Bunny"], "CurrentPrimaryPet": "Dog" },
          "ChestUnlocks": { "ChestUnlockSlots": [ {{Chest(1, now.AddMinutes(80))}}, {{Chest(2, now.AddMinutes(25))}}, {{Chest(3, now.AddMinutes(140))}} ] },
          "FirstTimeUserExperienceSaveState": {
            "HasBuiltAnyGridSectionAtHome": true, "HasBuiltEnoughGridSectionAtHomeToAccessGames": true,
            "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true, "HasSeenChestSlotTutorial": true, "HasSeenItemTutorial": true,
            "HasSpentSoftCurrencyOnAnyGridSection": true, "HasSeenSecondChest": true
          },
          "GameSaveStates": { "home": { "GridSaveState": { "UnlockedSectionIds": ["garden", "yard", "house"], "GridItems": [
            {{Thing("Trampoline", -7, 9)}}, {{Thing("Flower Box", 5, 14)}}, {{Thing("Bird Bath", 5, 5)}}, {{Thing("Gnome", -7, 5)}},
            {{Thing("Swing", -7, 18)}}, {{Thing("Goal", 4, 18)}}, {{Thing("Toy Dispenser", -7, 24)}}, {{Thing("Dice", 1, 26)}},
            {{Thing("Portal Runner", -5, 28)}}, {{Thing("Pet Basket", 5, 26)}},
            {{Thing("Sofa", -2, 46)}}, {{Thing("Piano", -7, 46)}}, {{Thing("Rug", -2, 40)}}, {{Thing("Floor Lamp", 2, 47)}},
            {{Thing("Bookshelf", 3, 47)}}, {{Thing("Plant", 6, 46)}}, {{Thing("Rocking Horse", 4, 41)}}, {{Thing("Armchair", -7, 41)}},
            {{Thing("Chest Slot", 5, 9)}}, {{Thing("Chest Slot", 6, 33)}}, {{Thing("Chest Slot", -7, 33)}}
          ] } } }
        }
        """;

    /// <summary>
    /// Looked up anew at each use, so no Transform is kept across a change of scene. It throws when
    /// no character is there, so Play first uses it after the wait for the dog.
    /// </summary>
    private static Transform Character => Scenes.Find<PlayerCharacterVisuals>()!.Transform;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.Press("Home");
        await player.Until(static () => Scenes.Find<PetBehaviour>() is not null, "the dog");
        await player.Rest(2);
        await player.Picture("home-1-garden");
        await PlayAbout(player);
        await player.FindWay(Character, KitchenDoor, 1);
        // The ring is looked for only now, from where he stands at the door, because NearestTo
        // goes by the distance from him; asked from the garden it could name another ring.
        await player.Walk(Character, GoldenRing.NearestTo(Character.Position) ?? throw new PlayException("No ring before the kitchen"), .3f);
        // Reaching the ring does not prove the purchase, so the save is read again until its
        // section list names the kitchen.
        await player.Until(
            static () => ReadSave()["GameSaveStates"]!["home"]!["GridSaveState"]!["UnlockedSectionIds"]!.ToJsonString().Contains("kitchen"),
            "the kitchen");
        await player.Rest(3);
        await player.Picture("home-6-kitchen");
        // Grown gives 420 coins and the kitchen takes 175, so exactly 245 must be left. Coins
        // gained or spent on the way would fail here too.
        Player.Expect(420 - 175, (int)ReadSave()["SoftCurrency"]!, "The coins after the kitchen");
        await player.FindWay(Character, Kitchen);
        await Use(player, "Chair");
        await player.FindWay(Character, Kitchen);       // around the table: on the straight way he would open the chest
        await player.FindWay(Character, Indoors);
        await player.FindWay(Character, Garden);
        await player.Rest(2);
    }

    /// <summary>With one toy after the other, from the garden to the sofa.</summary>
    public static async Task PlayAbout(Player player)
    {
        foreach (var (toy, from) in Toys)
        {
            await player.FindWay(Character, from);
            await Use(player, toy);
        }
    }

    /// <summary>Walks up to something until he sits on it, and has his fun.</summary>
    private static async Task Use(Player player, string toy)
    {
        // The scene must name the object after the toy, as in "Sofa Container"; a name that is not
        // found throws here.
        var place = Scenes.FindObject(toy + " Container")!.Transform.Position;
        await player.FindWay(Character, place, Near);
        await player.Tap(Seen(place));
        await player.Until(static () => Scenes.Find<PlayerCharacterEngine>()!.IsResting, $"the player on the {toy}");
        await player.Rest(4);
        await player.Picture($"toy-{toy.ToLowerInvariant().Replace(' ', '-')}");
    }

    private static Vector2 Seen(Vector3 place)
    {
        // Aims .3 above the container's position and asks the stage for the point in its curved
        // view, then drops the depth, as a tap needs only X and Y.
        var point = World.Current.Get<Stage>().CurvedScreenPoint(place + new Vector3(0, .3f, 0));
        return new(point.X, point.Y);
    }

    /// <summary>Looks at the player.</summary>
    private static string Thing(string id, int x, int z) =>
        $$"""{ "ItemId": "{{id}}", "Guid": "{{Id(x * 100 + z)}}", "Position": { "X": {{x}}, "Y": 0, "Z": {{z}} }, "RotationIndex": 2 }""";

    /// <summary>One that ripens on its stand.</summary>
    private static string Chest(int number, DateTime ready) => $$"""
        { "Data": { "EndTimeUtc": "{{ready:s}}Z", "DurationInSeconds": 10800, "Config": "default", "Guid": "{{Id(number)}}",
          "HasSlotBeenSeen": true } }
        """;

    /// <summary>
    /// The number fills the first four bytes of the Guid and the rest stay the same, so different
    /// numbers give different ids. Thing passes x * 100 + z: the Trampoline at (-7, 9) gets -691.
    /// Two things on one spot would share an id, and one at x 0 with z 1 to 3 would clash with a
    /// chest.
    /// </summary>
    private static string Id(int number) => Convert.ToBase64String(new Guid(number, 0, 0, 1, 2, 3, 4, 5, 6, 7, 8).ToByteArray());
}
