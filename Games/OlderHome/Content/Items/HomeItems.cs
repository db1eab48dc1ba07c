/*
 * Gathers the palette of items and builds their objects. An entry holds a factory: Thing makes the
 * Item and a Model with the look inside, Body puts the touch collider beside it, and ItemMoves
 * adds the on and off animation where there is one. HomeStores and HomeDraws share Body but call
 * it only inside their factories, so the static tables do not wait on each other in a circle.
 */
namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;
using global::Home;

/// <summary>Everything that can stand in the home. What is stored of an item is its name here, so names stay.</summary>
internal static class HomeItems
{
    private const float MenuSize = 4;

    /// <summary>Degrees by which the telescope is turned: the moon hangs on the left.</summary>
    private const float ToTheMoon = -150;

    /// <summary>
    /// The white bar off the centre is what shows the turning; the round parts look much the same
    /// at any angle.
    /// </summary>
    private static readonly MeshRecipe Disc = new("Record", 700, static () => new Shape(
        Kit.Cylinder(.20f, .012f, .004f, 24).Paint(Palette.Ink).Gloss(.7f), Kit.Cylinder(.075f, .016f, .004f, 14).Paint(Palette.Red),
        Kit.Box(.05f, .018f, .025f, .004f, 1).At(.045f, 0, 0).Paint(Palette.White)));

    public static readonly GridPallette All = new()
    {
        Items =
        [
            Thing("Armchair", "As soft as moss, and warmer", 1, 1, 1.1f, () => Rooms.Armchair.Drawn(), ItemMoves.Sway),
            Thing("Gramophone", "Knows one song, and loves it", 1, 1, 1.2f, () => Rooms.Gramophone.Drawn(), ItemMoves.Music, extra: Record),
            Thing("Floor Lamp", "Moths send their regards", 1, 1, 1.7f, () => Art.Home.FloorLamp.Drawn(), ItemMoves.Light, size: 1.1f),
            Thing("Campfire", "Sausages not included", 1, 1, .7f, () => Nature.Campfire.Drawn(), ItemMoves.Sparks, light: true),
            Thing("Log Bench", "Seats two, or one and a hedgehog", 2, 1, .5f, () => Nature.BenchLog.Drawn(), size: 1.45f),
            Thing("Piano", "The neighbours live far away", 2, 1, 1.1f, () => Leisure.Piano.Drawn(), ItemMoves.Music, size: 1.25f),
            Thing("Telescope", "The moon waves back", 1, 1, 1.3f, () => Leisure.Telescope.Drawn(), ItemMoves.Look, turn: ToTheMoon),
            Thing("Tea Table", "The kettle is always on", 2, 1, .8f, () => Rooms.DiningTable.Drawn(), size: .95f),
            Thing("Tent", "For nights that are too fine to sleep indoors", 2, 2, 1.3f, () => Outdoors.Tent.Drawn()),
            Thing("Scarecrow", "Scares nobody, waves at everybody", 1, 1, 1.6f, () => Outdoors.Scarecrow.Drawn(), ItemMoves.Sway),
            Thing("Swing", "Higher!", 2, 1, 1.8f, () => Outdoors.Swing.Drawn(), ItemMoves.Sway),
            Thing("Trampoline", "The stars are almost in reach", 2, 2, .5f, () => Nursery.Trampoline.Drawn(), ItemMoves.Music),
            Thing("Rocking Horse", "Has won every race so far", 1, 1, 1.1f, () => Nursery.RockingHorse.Drawn(), ItemMoves.Rock),
            Thing("Blossom Tree", "It never stops", 2, 2, 2.2f, () => Outdoors.BlossomTree.Drawn()),
            Thing("Bird Bath", "Open day and night", 1, 1, .8f, () => Outdoors.BirdBath.Drawn()),
            Thing("Bear Rug", "Purrs when nobody listens", 2, 2, .1f, () => Leisure.BearRug.Airy(), isFlat: true),
            Thing("Arcade Machine", "Somebody left a coin in it", 1, 1, 1.5f, () => Art.Home.Arcade.Drawn(Palette.Blue),
                leadsToAGame: true),
            .. HomeStores.All, .. HomeDraws.All,
        ],
    };

    /// <summary>The root of an item: where it is touched, and what it looks like.</summary>
    /// <param name="height">Of the body that is touched, and that nobody walks through unless it is flat.</param>
    public static SceneObject Body(Item item, string name, float height, bool isFlat, params ReadOnlySpan<SceneObject> look)
    {
        // A little less than the cells it covers: 1 by 1 gives .88, so neighbours keep a gap
        // between their colliders.
        var (wide, deep) = (item.itemSize.X - .12f, item.itemSize.Y - .12f);
        // Brings the largest side to 4 in the menu: the Piano is 1.88 wide and gets 4 / 1.88 =
        // 2.13, the Floor Lamp is 1.7 high and gets 2.35.
        item.menuScale = MenuSize / MathF.Max(MathF.Max(wide, deep), height);
        var body = new SceneObject(name)
        {
            item, new SceneObject("Touch")
            {
                new BoxCollider { Size = new(wide, height, deep), Centre = new(0, height / 2, 0), IsTrigger = isFlat },
                new ItemCollider { item = item },
            },
        };
        foreach (var part in look) body.Add(part);
        return body;
    }

    /// <summary>Lies on the gramophone, and never rests.</summary>
    private static SceneObject Record() => new("Record", new Vector3(0, .575f, -.04f)) { Disc.Drawn(), new Rotate { RotateSpeed = new(0, 200, 0) } };

    /// <param name="leadsToAGame">To the lowest one of the tree, whichever that is.</param>
    private static GridPallette.Entry Thing(
        string name, string description, int wide, int deep, float height, Func<MeshRenderer> look, Func<SceneObject, Clip>? move = null,
        float size = 1, bool isFlat = false,
        bool light = false, Func<SceneObject>? extra = null, float turn = 0, bool leadsToAGame = false) => new(name, new(() =>
    {
        // Looked up when the item is made, not when the table is. An empty list of games leaves
        // both strings empty.
        var game = leadsToAGame && ArcadeGame.All is [var lowest, ..] ? lowest : null;
        var item = new Item
        {
            itemSize = new(wide, deep), displayName = name, description = description,
            sceneToLoad = game?.Scene ?? "", fromGameName = game?.Name ?? "",
        };
        // The fixed turn and size sit on Look, one level below Model, because the clips write to
        // Model: Off turns it to zero, and the telescope would lose its -150 degrees. Flat things
        // are raised .03 to keep out of the ground's plane.
        var drawn = new SceneObject("Look", new Vector3(0, isFlat ? .03f : 0, 0), new(0, turn, 0), size) { look() };
        var model = new SceneObject(ItemMoves.Model) { drawn };
        // Goes under Model, so the record squashes along with the gramophone.
        if (extra is not null) model.Add(extra());
        // Reaches nearly to the edge of the longer side: .96 for an item 2 wide.
        if (!isFlat) model.Add(new ContactShade { Radius = MathF.Max(wide, deep) * .48f });
        var body = Body(item, name, height, isFlat, model);
        if (light) body.Add(ItemMoves.Lamplight(.6f, 1.5f));
        if (move is null) return body;
        // The move needs the finished body, since it may hang its Extra object there. Only the
        // lamp starts switched on, and it is known by its name, so a new name must be changed here
        // too.
        item.InteractionAnimator = ItemMoves.Toggled(move(body), isOn: name == "Floor Lamp");
        body.Add(item.InteractionAnimator);
        return body;
    }));
}
