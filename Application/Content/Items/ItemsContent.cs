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
    private const string Models = "Items/";

    private readonly List<string> ids = [];

    public override void Register()
    {
        Add("Sofa", Furniture.Sofa, "Cloud Sofa", "Sit down for a minute. Get up next week.");
        Add("Bed", Furniture.Bed, "Cosy Bed", "Pillows fluffed, monsters evicted.");
        Add("Chair", Furniture.Chair, "Honest Chair", "Four legs, no opinions.");
        Add("Desk", Furniture.Desk, "Tidy Desk", "Just don't open the drawers.");
        Add("Bookshelf", Furniture.Bookshelf, "Story Shelf", "One day you will read them all. One day.");
        Add("Floor Lamp", Furniture.FloorLamp, "Moon Lamp", "Keeps the dark outside, where it lives.", interactable: true);
        Add("Rug", Leisure.BearRug, "Bear Rug", "No bears were harmed. He volunteered.");
        Add("Plant", Furniture.Plant, "Gerald", "Please water Gerald.");
        Add("Television", Furniture.Television, "Fishy Television", "Only ever shows the sea. Nobody complains.");
        Add("Arcade", Furniture.Arcade, "Arcade Machine", "A game in a game. Don't think about it.");
        Add("Pet Basket", Furniture.Basket, "Snooze Basket", "For small friends with big dreams.");
        Add("Piano", Leisure.Piano, "Little Piano", "Knows one song. Plays it beautifully.");
        Add("Aquarium", Leisure.Aquarium, "Reef Castle", "The King is the orange one. Do bow.");
        Add("Telescope", Leisure.Telescope, "Stargazer's Eye", "The moon is waving. Wave back.");
        Add("Bathtub", Leisure.Bathtub, "Captain's Bath", "The duck is in command.");
        Add("Toy Dispenser", Leisure.ToyDispenser, "Sweet Machine", "One turn, one treat. Fine, two turns.", interactable: true);
        Add("Dice", Leisure.Dice, "Giant Dice", "Let it decide who does the dishes.", interactable: true, tint: Palette.White);
        Add("Goal", Leisure.Goal, "Garden Goal", "The crowd goes wild. The crowd is a hedge.", interactable: true);
        Add("Bench", Town.Bench, "Chatty Bench", "Best seat for good news.");
        Add("Tree", Nature.RoundTree, "Singing Tree", "Home to birds with strong views on breakfast.");
        Add("Flower Box", Landmarks.FlowerBox, "Tulip Box", "Spring, delivered to your door.");
        Add("Campfire", Nature.Campfire, "Campfire", "Bring marshmallows and a ghost story.");
        Add("Fountain", Landmarks.Fountain, "Wishing Fountain", "Wishes come true in order of arrival.");
        Add("Trophy", Treasure.Trophy, "Big Trophy", "For being here, and being brilliant at it.");
        Add("Portal Runner", Landmarks.Portal, "Portal", "One step in, and you are somewhere fun.", interactable: true);
        Add("Chest Slot", Landmarks.Pedestal, "Chest Stand", "Chests ripen here, like cheese.", interactable: true);
        Add("Chest Blue", () => Chests.Blue.Create("Model"), "Blue Chest", "Something in there wants to meet you.", interactable: true);
        Assets.Register(ItemsResourcesProvider.KEY, () => new ItemsResources { _itemConfigs = ids.ConvertAll(Config) });
    }

    /// <summary>The list has what a request for the single config gets.</summary>
    private static ItemConfig Config(string id)
    {
        using var config = Assets.Load<ItemConfig>(id);
        return config.Result;
    }

    private void Add(string id, MeshRecipe mesh, string name, string description, bool interactable = false, Rgba? tint = null) =>
        Add(id, () => new SceneObject("Model") { mesh.Drawn(tint) }, name, description, interactable);

    private void Add(string id, Func<SceneObject> model, string name, string description, bool interactable = false)
    {
        ids.Add(id);
        Assets.Register(id, () => new ItemConfig
        {
            _id = id, _template = new(Models + id), _interactable = interactable, _itemName = name, _description = description,
        });
        Assets.Register(Models + id, () => Stand(id, model()));
    }

    private static SceneObject Stand(string id, SceneObject model)
    {
        model.Transform.LocalAngles = new(0, 180, 0);
        return new SceneObject(id) { new UIItemBehaviour { _uiScale = ModelStand.Fit(model, out _) }, model };
    }
}
