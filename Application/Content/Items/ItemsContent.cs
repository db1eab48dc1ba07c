/*
 * Registers the furniture and toys of the home, each as a config under its id and a model under a
 * prefixed address, and one list of all configs. Register() calls Add() for each item; Add() notes
 * the id and registers two factories, and the list is made from the noted ids. Models pass through
 * Stand(), which turns them and gives them a way to measure their size on a screen. That measure
 * loads the finished template again through Fit(), so it can only run once the template exists.
 * Ids reads the registered addresses, so it knows an item only after Register() has run.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.Items;
using Quandrel.Application.Items.UI;
using Quandrel.Art;
using Quandrel.Runtime;
using Furniture = Quandrel.Art.Home;

/// <summary>
/// All items of the home. Each config can be had by itself, under its id, and in the one list of them; its model stands under "Items/"
/// and the id, looks along +z and stands on its origin.
/// </summary>
public sealed class ItemsContent : Content
{
    /// <summary>A cup to be proud of stands as high as its winner.</summary>
    private const float TrophySize = 2;

    /// <summary>Those that belong to the home itself; and a trophy is won only once.</summary>
    public static readonly string[] Single = ["Portal Runner", "Chest Slot", "Chest Blue", "Trophy"];

    /// <summary>What the first land brings, which everybody buys in the first hour: in a chest it would be a twin.</summary>
    public static readonly string[] WithFirstLand =
    [
        "Bench", "Flower Box", "Bird Bath", "Gnome", "Tree", "Campfire", "Swing", "Sofa", "Rug", "Fireplace", "Floor Lamp", "Bookshelf", "Plant",
        "Armchair", "Fridge", "Stove", "Sink", "Dining Table", "Chair",
    ];

    /// <summary>
    /// Serves both to build the address of a model and to recognise one in Ids, so no other content
    /// should register addresses that begin with it unless they are items too.
    /// </summary>
    private const string Models = "Items/";

    /// <summary>
    /// Filled by Add() and read by the factory of the list at the end of Register(). It is never
    /// emptied, so a second Register() on the same object would list each item twice.
    /// </summary>
    private readonly List<string> ids = [];

    /// <summary>
    /// Found from the models and not from the ids field, which belongs to one instance:
    /// "Items/Sofa" loses its first six characters and gives "Sofa", while the config's own address
    /// "Sofa" lacks the prefix and is passed over. The query is lazy and goes through the addresses
    /// anew each time it is enumerated.
    /// </summary>
    public static IEnumerable<string> Ids =>
        Assets.GetAddresses().Where(static address => address.StartsWith(Models, StringComparison.Ordinal))
            .Select(static address => address[Models.Length..]);

    public override void Register()
    {
        // The first argument is the id that Single, WithFirstLand, the player levels and the level
        // chest use, so changing it means changing it there as well. The two texts after the model
        // are only shown and can be reworded freely.
        Add("Sofa", Furniture.Sofa, "Cloud Sofa", "Sit down for a minute. Get up next week.");
        Add("Bed", Furniture.Bed, "Cosy Bed", "Pillows fluffed, monsters evicted.");
        Add("Chair", Furniture.Chair, "Honest Chair", "Four legs, no opinions.");
        Add("Desk", Furniture.Desk, "Tidy Desk", "Just don't open the drawers.");
        Add("Bookshelf", Furniture.Bookshelf, "Story Shelf", "One day you will read them all. One day.");
        Add("Floor Lamp", Furniture.FloorLamp, "Moon Lamp", "Keeps the dark outside, where it lives.", interactable: true);
        Add("Rug", Leisure.BearRug, "Bear Rug", "No bears were harmed. He volunteered.");
        // Id and shown name can have nothing in common: WithFirstLand lists this one as "Plant",
        // never as "Gerald".
        Add("Plant", Furniture.Plant, "Gerald", "Please water Gerald.");
        Add("Television", Furniture.Television, "Fishy Television", "Only ever shows the sea. Nobody complains.", interactable: true);
        Add("Arcade", Furniture.Arcade, "Arcade Machine", "A game in a game. Don't think about it.", interactable: true);
        Add("Pet Basket", Furniture.Basket, "Snooze Basket", "For small friends with big dreams.");
        Add("Piano", Leisure.Piano, "Little Piano", "Knows one song. Plays it beautifully.", interactable: true);
        Add("Aquarium", Leisure.Aquarium, "Reef Castle", "The King is the orange one. Do bow.");
        Add("Telescope", Leisure.Telescope, "Stargazer's Eye", "The moon is waving. Wave back.");
        Add("Bathtub", Leisure.Bathtub, "Captain's Bath", "The duck is in command.", interactable: true);
        Add("Toy Dispenser", Leisure.ToyDispenser, "Sweet Machine", "One turn, one treat. Fine, two turns.", interactable: true);
        // The tint is handed to the recipe when it is drawn. An item without one passes null.
        Add("Dice", Leisure.Dice, "Giant Dice", "Let it decide who does the dishes.", interactable: true, tint: Palette.White);
        Add("Goal", Leisure.Goal, "Garden Goal", "The crowd goes wild. The crowd is a hedge.", interactable: true);
        Add("Bench", Town.Bench, "Chatty Bench", "Best seat for good news.");
        Add("Tree", Nature.RoundTree, "Singing Tree", "Home to birds with strong views on breakfast.");
        Add("Flower Box", Landmarks.FlowerBox, "Tulip Box", "Spring, delivered to your door.");
        Add("Campfire", Nature.Campfire, "Campfire", "Bring marshmallows and a ghost story.");
        Add("Fountain", Landmarks.Fountain, "Wishing Fountain", "Wishes come true in order of arrival.");
        // The cup is scaled on an object of its own inside "Model", so the model that Stand()
        // turns keeps a plain scale, and Fit() measures the cup at its doubled size as part of it.
        Add("Trophy", () => new SceneObject("Model") { new SceneObject("Cup", scale: TrophySize) { Treasure.Trophy.Drawn() } }, "Big Trophy",
            "For being here, and being brilliant at it.");
        Add("Armchair", Rooms.Armchair, "Thinking Chair", "For big thoughts and small naps.");
        Add("Coffee Table", Rooms.CoffeeTable, "Coffee Table", "Holds one cup, two books and three elbows.");
        Add("Fireplace", Rooms.Fireplace, "Crackling Fireplace", "Warm feet guaranteed. Socks sold separately.", interactable: true);
        Add("Clock", Rooms.Clock, "Grandfather Clock", "Tick. It will get back to you about the tock.");
        Add("Guitar", Rooms.Guitar, "Campfire Guitar", "Three chords are all you need.", interactable: true);
        Add("Gramophone", Rooms.Gramophone, "Golden Gramophone", "Plays the hits of a hundred years ago.", interactable: true);
        Add("Globe", Rooms.Globe, "Daydream Globe", "Spin it, point at it, start packing.", interactable: true);
        Add("Fridge", Rooms.Fridge, "Humming Fridge", "There is always room for one more pudding.");
        Add("Stove", Rooms.Stove, "Cheerful Stove", "Something smells good. Don't peek.");
        Add("Sink", Rooms.Sink, "Splashy Sink", "The dishes are nearly done. They always are.");
        Add("Dining Table", Rooms.DiningTable, "Dinner Table", "Everybody is invited. Bring a chair.");
        Add("Cake", Rooms.Cake, "Party Cake", "Three floors of yes, please.");
        Add("Night Table", Rooms.NightTable, "Night Table", "Keeps your dreams within reach.", interactable: true);
        Add("Wardrobe", Rooms.Wardrobe, "Roomy Wardrobe", "No lion, no witch. We checked.");
        Add("Washstand", Rooms.Washstand, "Washstand", "Brush for two minutes. Yes, two.");
        Add("Toilet", Rooms.Toilet, "The Throne", "Long may you reign.");
        Add("Teddy", Nursery.Teddy, "Bruno", "Has heard all your secrets. Told none.");
        Add("Blocks", Nursery.Blocks, "Block Castle", "Took all afternoon. Please walk slowly.");
        Add("Rocking Horse", Nursery.RockingHorse, "Lightning", "The fastest horse that never left the room.", interactable: true);
        // One of the eight items in the level chest, which finds it by this id.
        Add("Play Tent", Nursery.PlayTent, "Secret Hideout", "Password: please.");
        Add("Toy Train", Nursery.Train, "Round-Trip Express", "Next stop: here.");
        Add("Drum", Nursery.Drum, "Thunder Drum", "A present from somebody who lives far away.", interactable: true);
        Add("Ball Pit", Nursery.BallPit, "Ball Pit", "Somewhere in there is your other shoe.");
        Add("Trampoline", Nursery.Trampoline, "Star Jumper", "What goes up comes down giggling.", interactable: true);
        Add("Toy Chest", Nursery.ToyChest, "Toy Chest", "Closes if you sit on it. Don't sit on it.");
        Add("Duck", Nursery.Duck, "Admiral Quack", "The captain's boss.", interactable: true);
        Add("Pool", Outdoors.Pool, "Holiday Pool", "Last one in is a wet sock.");
        Add("Deck Chair", Outdoors.DeckChair, "Deck Chair", "Unfolds on the fourth try.");
        Add("Parasol", Outdoors.Parasol, "Sunny Parasol", "Shade, with stripes.");
        Add("Barbecue", Outdoors.Barbecue, "Sizzling Barbecue", "Three sausages. Count your friends.");
        // Needs the overload that takes a factory, as a swing is two meshes and not one recipe.
        Add("Swing", SwingModel, "Garden Swing", "Higher! Not that high.", interactable: true);
        Add("Apple Tree", Outdoors.AppleTree, "Apple Tree", "One a day. The rest is pie.");
        Add("Blossom Tree", Outdoors.BlossomTree, "Blossom Tree", "Snows in spring, and in pink.");
        Add("Vegetable Bed", Outdoors.VegetableBed, "Vegetable Bed", "The pumpkin thinks it is in charge.");
        Add("Scarecrow", Outdoors.Scarecrow, "Harold", "Scares nobody. Waves at everybody.");
        Add("Beehive", Outdoors.Beehive, "Busy Beehive", "Knock politely.");
        Add("Wheelbarrow", Outdoors.Wheelbarrow, "Flower Barrow", "Retired from heavy lifting.");
        Add("Scoreboard", Outdoors.Scoreboard, "Scoreboard", "You are winning. You always are.");
        Add("Tent", Outdoors.Tent, "Two-Friend Tent", "Sleeps two. Keeps one awake.");
        Add("Log Seat", Nature.BenchLog, "Story Log", "Comes with its own squirrel, some days.");
        Add("Lantern", Town.StreetLamp, "Garden Lantern", "Moths love it. So will you.", interactable: true);
        Add("Sand Castle", Outdoors.SandCastle, "Sand Castle", "Built to last until the tide.");
        Add("Surfboard", Outdoors.Surfboard, "Wave Catcher", "Waiting for a wave since Tuesday.");
        Add("Palm", Nature.Palm, "Lazy Palm", "Leans back, and so should you.");
        Add("Bird Bath", Outdoors.BirdBath, "Bird Bath", "Splashing is compulsory.");
        Add("Birdhouse", Outdoors.Birdhouse, "Tiny Villa", "Sea view, if you are a bird.");
        Add("Gnome", Outdoors.Gnome, "Norbert", "Moves when you are not looking.");
        Add("Flower Arch", Outdoors.FlowerArch, "Rose Arch", "Makes every walk an entrance.");
        // This item and the next two are also in Single, together with the trophy; a further piece
        // that belongs to the home itself has to be entered in both places.
        Add("Portal Runner", Landmarks.Portal, "Portal", "One step in, and you are somewhere fun.", interactable: true);
        Add("Chest Slot", Landmarks.Pedestal, "Chest Stand", "Chests ripen here, like cheese.", interactable: true);
        // Comes as a finished object and not as a recipe, so it is wrapped in a factory that makes
        // a new chest on each call.
        Add("Chest Blue", () => Chests.Common.Create("Model"), "Blue Chest", "Something in there wants to meet you.", interactable: true);
        // The ids are turned into configs only when the factory runs, and the list keeps the order
        // of the Add() calls above.
        Assets.Register(ItemsResourcesProvider.KEY, () => new ItemsResources { _itemConfigs = ids.ConvertAll(Config) });
    }

    /// <summary>The list has what a request for the single config gets.</summary>
    private static ItemConfig Config(string id)
    {
        // Loads by the id that Add() registered, so an id has to be registered before the list is
        // asked for. The handle is disposed on return; the list keeps the config itself.
        using var config = Assets.Load<ItemConfig>(id);
        return config.Result;
    }

    /// <summary>
    /// Wraps a single recipe in an object named "Model" and leaves the rest to the other overload,
    /// so both kinds of item are registered in the same way.
    /// </summary>
    private void Add(string id, MeshRecipe mesh, string name, string description, bool interactable = false, Rgba? tint = null) =>
        Add(id, () => new SceneObject("Model") { mesh.Drawn(tint) }, name, description, interactable);

    /// <summary>
    /// Takes a factory and not an object, because a model becomes a child of the template made
    /// around it: each run of the template's factory needs a new one.
    /// </summary>
    private void Add(string id, Func<SceneObject> model, string name, string description, bool interactable = false)
    {
        ids.Add(id);
        // The config points to its model by address only, so making a config doesn't build the
        // model.
        Assets.Register(id, () => new ItemConfig
        {
            _id = id, _template = new(Models + id), _interactable = interactable, _itemName = name, _description = description,
        });
        Assets.Register(Models + id, () => Stand(id, model()));
    }

    /// <summary>
    /// The seat is an object of its own, placed at the height of the swing, so it can be moved or
    /// turned about that point while the frame stays still.
    /// </summary>
    private static SceneObject SwingModel() => new("Model")
    {
        Outdoors.SwingFrame.Drawn(), new SceneObject("Seat", position: new(0, Outdoors.SwingHeight, 0)) { Outdoors.SwingSeat.Drawn() },
    };

    private static SceneObject Stand(string id, SceneObject model)
    {
        // Half a turn about the vertical axis brings the front round to +z. It is made on the
        // model and not on the root, whose own angles stay free for whoever places the item.
        model.Transform.LocalAngles = new(0, 180, 0);
        // The measure is handed over as a function because Fit() loads the very template that is
        // being built here; calling it now would ask for it before it is done. The model has to
        // stay the first child, as Fit() looks for it at index 0.
        return new SceneObject(id) { new UIItemBehaviour { _measureUIScale = () => Fit(id) }, model };
    }

    /// <summary>Of the model as it was made: an instance may stand anywhere.</summary>
    private static float Fit(string id)
    {
        // Measures the first child of the template, the turned model that Stand() put there, and
        // drops the bounds as only the scale is wanted. The result is worked out before the handle
        // is disposed.
        using var template = Assets.Load<Template>(Models + id);
        return ModelStand.Fit(template.Result.Inert.Children[0], out _);
    }
}
