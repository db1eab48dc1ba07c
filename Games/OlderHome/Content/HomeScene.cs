/*
 * Yields the objects of the home one by one, built around a single grid manager that many of the
 * later parts take. Build is an iterator, so the code after a yield runs only when the caller asks
 * for the next object, and going through it twice builds two homes. The grid goes out first and is
 * furnished next; the hands are hung on the player last.
 */
namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Village;
using global::Home;

/// <summary>Puts the home together: the grid, the garden around it, the tree, who lives there, and the screens over it all.</summary>
internal static class HomeScene
{
    private const float HandHeight = .9f;

    /// <summary>
    /// How a new player finds his home: item, cell, quarter turns. What comes with a plot leaves the way free from its middle, where its price is, to
    /// the door.
    /// </summary>
    private static readonly (string Item, int X, int Y, int Turns)[] Furniture =
    [
        ("Armchair", -3, -5, 1), ("Floor Lamp", -3, -4, 0), ("Bear Rug", -3, -7, 0), ("Friend Machine", 2, -4, 0), ("Pumpkin Patch", 1, -7, 0),
        ("Gramophone", 3, -5, 0),
        ("Campfire", -2, -10, 0), ("Log Bench", 2, -11, 0), ("Log Bench", -7, -9, 0), ("Lost Chest", 3, -9, 0),
        ("Apple Tree", 6, -6, 0), ("Swing", 6, -8, 0),
        ("Honey Stand", -7, -5, 0), ("Scarecrow", -7, -8, 0), ("Watering Gnome", -5, -5, 0),
        ("Blossom Tree", 6, -10, 0), ("Bird Bath", 7, -11, 0), ("Lost Chest", 4, -11, 0),
        ("Trampoline", -7, -11, 0), ("Rocking Horse", -5, -11, 0), ("Lost Chest", -4, -11, 0),
    ];

    /// <summary>
    /// Names from HomeItems, one of each; they are stored as ids without being looked up, unlike
    /// those in Furniture.
    /// </summary>
    private static readonly string[] InDrawer = ["Watering Gnome", "Telescope", "Arcade Machine", "Piano"];

    public static IEnumerable<SceneObject> Build()
    {
        var cells = new CellGrid();
        var line = new LineShape { Width = .09f, EndWidth = .05f, Colour = 0x8FE3FF };
        // Made before the grid, which holds it and the line, but handed out further down.
        var fed = new SceneObject("Fed", active: false)
        {
            new SceneObject("Sign", new Vector3(0, 1.5f, 0), scale: 1.3f) { Treasure.Bolt.Airy(Palette.Yellow), new Bobbing() },
        };
        var grid = new GridManager
        {
            grid = cells, canvas = new() { Band = CanvasBand.Hud }, pallette = HomeItems.All, gridOffset = default,
            cellTemplate = new(static () => new("Cell") { new Cell() }),
            groundTemplate = HomeEffects.Tile, itemMask = Layers.Mask(Layers.IgnorePicks, Layers.Player),
            movePointEffectTemplate = HomeEffects.Here, placeItemEffectTemplate = HomeEffects.Landing,
            placementIndicatorTemplate = HomeEffects.CellFits, placementIndicatorNegativeTemplate = HomeEffects.CellBlocked,
            segmentButtonTemplate = Prices.Land, segmentIndicatorTemplate = HomeEffects.ForSale, boostIndicator = fed, boostIndicatorLine = line,
        };
        yield return new SceneObject("Home Grid") { cells, grid, new SoundSource(), new HomeSounds { Grid = grid }, new GivesWay { Grid = grid } };
        // Runs after the caller has taken the grid object and before the screens are built, so
        // those find cells and items in place.
        Furnish(grid);
        foreach (var screen in HomeScreens.Build(grid)) yield return screen;
        var purse = OlderPurse.Build();
        // Inactive parts are searched too; a purse without a GlancesBack would stop the build here
        // with a null reference.
        purse.GetInChildren<GlancesBack>(includeInactive: true)!.IsActor = true;
        yield return purse;
        yield return new SceneObject("Friends") { new CloseFriends() };
        yield return new SceneObject("Evening Play") { new PlaysBall { Grid = grid } };
        yield return OlderWardrobe.Build();
        yield return fed;
        yield return new SceneObject("Feeding", active: false) { line };
        yield return new SceneObject("Air") { OldGarden.Night() };
        yield return Ambience.Of(SoundBook.Night);
        foreach (var thing in OldGarden.Build(grid)) yield return thing;
        foreach (var thing in HomeViews.Build(grid)) yield return thing;
        foreach (var thing in TreeMap.Build(grid)) yield return thing;
        yield return FirstChores.Build(grid);
        var hands = new SceneObject("Hands", new Vector3(0, HandHeight, 0));
        // The grid's player must be set by now. The hands become its child and move with it, and
        // the emitter's particles take their transform as target.
        grid.player.Object.Add(hands);
        yield return HomeEffects.Emitter(hands.Transform);
    }

    private static void Furnish(GridManager grid)
    {
        // Cells come first, because GetCell below can only find what was created. Camp, for one,
        // gives x from -3 to 3 and y from -11 to -9, 21 cells.
        foreach (var plot in Plot.All)
            foreach (var cell in plot.Cells) grid.CreateCell(cell, plot.Id, createGround: true);
        // An unknown name or a spot without a cell is passed over in silence. The Campfire at (-2,
        // -10) falls within Camp, so it has a cell.
        foreach (var (name, x, y, turns) in Furniture)
            if (grid.pallette.TryFind(name, out var template) && grid.GetCell(new(x, y, 0)) is { } cell) grid.CreateItem(template, cell, turns);
        foreach (string name in InDrawer) grid.itemInventory.Add(new() { itemID = name, count = 1 });
    }
}
