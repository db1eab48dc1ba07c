/*
 * Puts the whole scene together and links its parts. The engine is made first among the large
 * ones, since the camera, sea, light, boats, foreman, neighbours and reefs are all given it. Mood
 * and Water are shared in the same way, so each must be one instance. HeightAt tells the walking
 * ground where villagers can go, and DistanceToShallows tells the shore how near reefs and islands
 * are.
 */
namespace Quandrel.HamletCraft.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Village;

/// <summary>Open water with room for a village, and all that lives around it.</summary>
public static class HamletScene
{
    /// <summary>Of the middle of a piece of land, so that who stands in the water does so up to his knees.</summary>
    public const float Height = -.25f;

    /// <summary>Land may lie so many cells away from the first one.</summary>
    private const int Reach = 12;

    /// <summary>
    /// Blocks are one unit high with their middle at Height, so the top of the land is at -.25 + .5
    /// = .25, and the sea is measured from there.
    /// </summary>
    private const float LandTop = Height + .5f, Sea = LandTop + Hamlet.Shore, Part = .25f, Edge = .2f;

    /// <summary>Aside of the first view: at its upper edge they would be nothing but reflections.</summary>
    private static readonly (SeaIsland Land, Vector2 Place)[] Islands =
        [(SeaIsland.Palms, new(-13.8f, 3.7f)), (SeaIsland.Light, new(2.2f, 15.8f)), (SeaIsland.Palms, new(9, 12))];

    /// <summary>
    /// As an iterator this runs only while somebody goes through the result, and going through it
    /// twice would build two scenes with an engine each.
    /// </summary>
    public static IEnumerable<SceneObject> Build()
    {
        var grid = new CellGrid();
        var ground = new WalkGround { Size = new(2 * Reach), CellSize = Part, Margin = 0 };
        var fish = new BoxCollider { Size = new(9, .01f, 8), IsTrigger = true };
        SceneObject add = VillageCursor.Build(out var raise), erase = VillageCursor.Erase(), indicator = VillageCursor.Indicator();
        var cursor = new SceneObject("Cursor", active: false) { add, erase };
        var celebration = new SceneObject("Celebration", position: new(0, 2, 0)) { Fireworks.Build(out var fireworks) };
        var engine = new HamletCraftEngine
        {
            Settings = HamletLevels.Settings, _grid = grid, _navMesh = ground, BlockTemplates = VillageBlocks.Templates,
            _createEffect = VillageBlocks.Arrival, _characterTemplate = Villagers.Template, _farmTemplate = Fields.Template,
            _fishTemplate = Fishes.Template, _fishSpawnArea = fish, _levelEndAnimation = fireworks, _cursorParent = cursor, _addcursor = add,
            _erasecursor = erase, _ftueIndicator = indicator,
        };
        // Turns a walking cell into the place of its middle: column 0 is at .5 * .25 - 12 =
        // -11.875. This holds while the ground is centred on the origin and 2 * Reach wide. It is
        // set here because it needs the engine, which itself takes the ground.
        ground.HeightOf = (column, row) => HeightAt(engine, new((column + .5f) * Part - Reach, (row + .5f) * Part - Reach));
        // The engine takes the cursor made above, so the cursor can learn of the engine only now.
        raise.Engine = engine;

        yield return new SceneObject("Village", position: new(0, Height, 0)) { engine, grid };
        yield return new SceneObject("Ground") { ground };
        yield return new SceneObject("Fishing Ground", position: new(0, Sea + .012f, -.5f), layer: Layers.IgnorePicks) { fish };
        yield return cursor;
        yield return indicator;
        yield return celebration;
        // Made before the view, which needs it, though it joins the scene only with "Air" further
        // down.
        var air = new Mood { SunHeading = VillageView.FirstHeading };
        var view = new VillageView { Engine = engine, Air = air };
        yield return new SceneObject("Camera") { new OutputCamera { FieldOfView = VillageView.FieldOfView }, view };
        var water = new Water { Mirror = true, ShoreReach = 18, Foam = 0xFFF1E0 };
        yield return new SceneObject("Sea", position: new(0, Sea, 0))
        {
            water, new VillageShore { Engine = engine, Water = water, Reach = Reach, Others = DistanceToShallows }
        };
        yield return new SceneObject("Islands", position: new(0, Sea, 0)) { Islands.Select(static island => island.Land.Build(island.Place)) };
        yield return new SceneObject("Air") { air, new VillageLight { Engine = engine, Air = air, Water = water }, Ambience.Of(SoundBook.Sea) };
        foreach (var (x, z, turn, size) in ((float, float, float, float)[])[(7.4f, -3.0f, 75, .72f), (-7.6f, 5.2f, 40, .75f),
            (3.8f, 10.5f, 160, .8f)])
            yield return new SceneObject("Boat", new Vector3(x, Sea, z), new(0, turn, 0), size)
            {
                new MakingWay { Engine = engine, Room = 1.8f }, new SceneObject("Hull") { Harbour.Boat.Drawn(), new Afloat { Liveliness = .6f } },
            };
        yield return Foreman.Build(engine, LandTop);
        foreach (var neighbour in Neighbours.Build(engine, Sea)) yield return neighbour;
        foreach (var reef in Reefs.Build(engine, Sea)) yield return reef;
    }

    /// <summary>
    /// The nearest reef or island counts. Islands must keep at least one entry, as Min over nothing
    /// throws.
    /// </summary>
    private static float DistanceToShallows(Vector2 point) =>
        MathF.Min(Reefs.DistanceTo(point), Islands.Min(island => island.Land.DistanceTo(island.Place, point)));

    /// <summary>Villagers keep a little away from walls and shores, and pass from land to land.</summary>
    private static float? HeightAt(HamletCraftEngine engine, Vector2 place)
    {
        // Tries nine points: -.2, 0 and .2 both ways. Step and start are the same Edge, so the
        // sums meet 0 and the last value exactly.
        for (float x = -Edge; x <= Edge; x += Edge)
            for (float z = -Edge; z <= Edge; z += Edge)
            {
                // Rounding finds the cell whose middle is nearest, and the Y of place is the Z of
                // the world. A point at X .375 also asks at .575, which is cell 1: it can be
                // walked on only if there is land there too. That keeps people from the shore, yet
                // lets them cross between neighbouring pieces.
                var land = engine.GetBlock(new((int)MathF.Round(place.X + x), 0, (int)MathF.Round(place.Y + z)));
                // One bad point is enough to give no height. Only a block above closes the land; a
                // field on it isn't asked about.
                if (land == null || land.BlockAbove != null) return null;
            }

        return LandTop;
    }
}
