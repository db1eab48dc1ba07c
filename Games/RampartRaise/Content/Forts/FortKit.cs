/*
 * Builds a fort as a scene object around a RampartRaiseFort, which is handed templates for its
 * blocks, building site, base and debris. The templates are shared by all forts, while Build makes
 * a new grid, plan, reach, flag and mark for the fort at hand. FortFlag then keeps flag and mark
 * in the colour of the owner, by event and by a look in each update. The origin of a fort is Floor
 * above the ground, so whatever lies on the ground is set down by that much.
 */
namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Followers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Village;

/// <summary>Forts with their building sites: the yard before them is where one unloads.</summary>
public static class FortKit
{
    private const float Floor = .5f, UnloadReach = 3.2f;

    /// <summary>Beside the yard, where one sees it before the walls.</summary>
    private static readonly Vector3 FlagPlace = new(-1.25f, 0, -.15f);

    private static readonly Rgba Lamplight = new(0xFF, 0xD8, 0x70, 150);

    /// <summary>
    /// Measured from the middle of the site, whose ground is at -.5: four bricks at the bottom,
    /// then two across them. The collector gets its slots in this order.
    /// </summary>
    private static readonly (float X, float Y, float Z)[] Slots =
        [(-.22f, -.44f, -.2f), (.22f, -.44f, -.2f), (-.22f, -.44f, .2f), (.22f, -.44f, .2f), (-.2f, -.2f, 0), (.2f, -.2f, 0)];

    private static readonly Template<ConstructionBlock> Block =
        BlockKit.Template(new(0xFFF1DE, 0xFFC65A, Palette.WoodDark, Palette.White), FortParts.Merlons);

    private static readonly ParticleStyle Dust = new()
    {
        Mesh = Hamlet.Puff, Pass = DrawPass.Soft, Colours = [new(0xFF, 0xF3, 0xE8, 220), new(0xE6, 0xD8, 0xEC, 200)], Size = .5f, Growth = 1.8f,
        Life = .8f, Speed = 2.2f,
        Spread = 85, Gravity = -.5f, Drag = .9f, Radius = .5f, Spin = 60,
    };

    /// <summary>
    /// The trigger is 3.2 in radius but 16 high, because the site climbs with the tower while those
    /// who unload stay below.
    /// </summary>
    private static readonly Template<Collector> Site = new(static () =>
    {
        var collector = new Collector { Construction = true, CollectionArea = new(), CollectionDistance = 1, _buildPieceEffect = BlockKit.Knock };
        var site = new SceneObject("Site")
        {
            collector, new CapsuleCollider { IsTrigger = true, Radius = UnloadReach, Height = UnloadReach * 5, Meets = Layers.Mask(Layers.Player) },
            new BuilderAtWork(),
            new SceneObject("Frame", new Vector3(0, -Floor, 0)) { FortParts.LowScaffold.Drawn(), new Breathing { Amount = .025f, PerSecond = 1.1f } },
        };
        foreach (var (x, y, z) in Slots)
        {
            // The turn comes from the place: -.22 * -.2 * 200 is 8.8 degrees, its neighbour gets
            // -8.8, and the upper two, with z = 0, lie straight.
            var slot = new SceneObject("Slot", new Vector3(x, y, z), new(0, x * z * 200, 0));
            site.Add(slot);
            collector.ConstructionSlots.Add(slot.Transform);
        }

        return site;
    });

    /// <summary>
    /// The collider is lifted by half its height, so it stands on the base and reaches from 0 to 3.
    /// </summary>
    private static readonly Template Base = new(static () =>
    {
        var flowers = new SceneObject("Flowers", new Vector3(0, .05f, 0), scale: .62f) { FrontGarden.FlowerBed.Drawn() };
        return new("Base")
        {
            new SceneObject("Footing") { FortParts.Footing.Drawn() }, flowers, new PlotGarden { Flowers = flowers.Transform },
            new BoxCollider { Size = new(1, 3, 1), Centre = new(0, 1.5f, 0) },
        };
    });

    private static readonly Template Debris = new(static () =>
    {
        // Held in a variable because the debris carries it and Jolting has to set off the same
        // one.
        var jolt = new ImpulseSource { Strength = new(.05f, -.15f, 0), Seconds = .4f };
        var debris = new SceneObject("Debris")
        {
            new Particles { Style = Dust, Burst = 9, IsPassing = true }, jolt, new Jolting { Jolt = jolt },
            SeaEffects.Heard(SoundBook.WoodBreak, .8f),
        };
        // Whole-number division sets the pieces in rows of two: i = 4 gives (-.5, .1, .4) * .6 =
        // (-.3, .06, .24). They meet only the ground, so they push nobody.
        for (int i = 0; i < 5; i++)
            debris.Add(new SceneObject("Rubble", new Vector3(i % 2 - .5f, i % 3 * .3f - .2f, i / 2 * .4f - .4f) * .6f, new(i * 40, i * 70, i * 20),
                layer: Layers.IgnorePicks)
            {
                FortParts.Rubble.Drawn(i % 2 == 0 ? (Rgba)0xFFF1DE : 0xE6C8B4), new Body(),
                new BoxCollider { Size = new(.32f, .2f, .25f), Meets = Layers.Mask(Layers.Ground) },
                new Fading { After = 1.3f + i * .12f },
            });
        // The last piece starts to fade at 1.3 + 4 * .12 = 1.78 seconds; the whole has to outlast
        // it, or rubble vanishes at a stroke.
        debris.Add(new Fading { After = 3, Seconds = .1f });
        return debris;
    });

    /// <summary>
    /// The yard is x and z on the ground: (4, 6) puts the fort at (4, .5, 6). Cells of the plan
    /// count from there, one unit each. With Sides.Nobody as its side the fort is free for all.
    /// </summary>
    public static SceneObject Build(Vector2 yard, int side, Vector3Int[] plan, int prebuilt = 0)
    {
        var slots = new SceneObject("Plan");
        foreach (var cell in plan) slots.Add(new SceneObject("Slot", (Vector3)cell));
        // Made beforehand, since the fort or its FortFlag recolours the same renderers that hang
        // in the scene.
        MeshRenderer fill = Soft(FortParts.ReachFill), outline = FortParts.Reach.Airy(), flag = Play.Flag.Drawn(), mark = Play.Zone.Airy();
        // Both meshes have radius 1, so the scale is the radius; at 0 nothing shows until it is
        // scaled up. It ends up .03 above the ground, clear of the grass.
        var reach = new SceneObject("Reach", new Vector3(0, .03f - Floor, 0), scale: 0) { new SceneObject("Fill") { fill },
            new SceneObject("Outline") { outline } };
        var grid = new CellGrid();
        var fort = new RampartRaiseFort
        {
            _grid = grid, _hideOnPlay = slots, _blockTemplate = Block, _collectorTemplate = Site, _createEffect = BlockKit.Arrival,
            _groundSlot = Base,
            _activateOnStart = true, _archerTemplate = Archers.Of(side), _attackRadiusFill = fill, _attackRadiusOutline = outline,
            _attackRadiusVisual = reach,
            _fillColorMultiplier = new(255, 255, 255, 44), _destroyedBlockTemplate = Debris, Id = side, FreeForAll = side == Sides.Nobody,
            _prebuildCount = prebuilt,
        };
        return new("Fort", new Vector3(yard.X, Floor, yard.Y))
        {
            grid, fort, slots, reach, new FortFlag { Fort = fort, Flag = flag, Mark = mark },
            new SceneObject("Flag", FlagPlace - Floor * Vector3.UnitY, new(0, 25, 0), .95f) { flag },
            new SceneObject("Mark", new Vector3(0, .01f - Floor, -.1f), scale: .62f) { mark },
            new SceneObject("Light", new Vector3(0, .02f - Floor, .2f)) { new ContactShade { Radius = 1.6f, Colour = Lamplight } },
        };
    }

    /// <summary>
    /// The pass is set on the renderer, not on the recipe.
    /// </summary>
    private static MeshRenderer Soft(MeshRecipe mesh)
    {
        var drawn = mesh.Drawn();
        drawn.Pass = DrawPass.Soft;
        return drawn;
    }
}

/// <summary>The flag and the place to unload show whose fort it is, or that anybody may have it; a change of hands is a jump of the flag.</summary>
public sealed class FortFlag : Component
{
    public required RampartRaiseFort Fort { get; init; }
    public required MeshRenderer Flag { get; init; }
    public required MeshRenderer Mark { get; init; }

    /// <summary>
    /// What was last hoisted. It starts as false, so a fort that is free from the beginning gets
    /// its colour in the first update.
    /// </summary>
    private bool isFree;

    /// <summary>
    /// A claim from one side by another leaves FreeForAll false before and after; only this event
    /// tells of it.
    /// </summary>
    protected override void OnCreated() => Fort.Claimed += Hoist;

    protected override void OnUpdate()
    {
        if (isFree != Fort.FreeForAll) Hoist();
    }

    private void Hoist()
    {
        // Noted first of all, so that the next update finds no difference and the flag doesn't
        // jump twice.
        isFree = Fort.FreeForAll;
        // While the fort is free its Id doesn't count, whatever it holds.
        Flag.Colour = Mark.Colour = Sides.Colours[isFree ? Sides.Nobody : Fort.Id];
        Flag.Transform.TweenPunchScale(new(.3f), .5f, 3, .6f);
    }
}
