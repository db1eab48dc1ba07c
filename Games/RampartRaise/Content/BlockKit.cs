/*
 * Assembles a block from the parts HouseKit makes for a style, and holds the effects for its
 * arrival and for a piece that finds its place. Template defers to Build, which chooses the roof
 * edges, gives the roof parts a material of their own, adds a deck and hands the parts to a
 * ConstructionBlock. What is drawn hangs below one "Look" object, which Rising moves when the
 * block is enabled, so the block's own position stays free for others to set.
 */
namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Followers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Village;

/// <summary>Blocks that houses and forts are built of, one unit wide, and how they arrive.</summary>
public static class BlockKit
{
    /// <summary>
    /// Height of the deck and of custom edges above the block's origin.
    /// </summary>
    private const float Roof = .5f;
    private const string SideMaterial = "Fort ID";

    private static readonly ParticleStyle Dust = new()
    {
        Mesh = Hamlet.Puff, Pass = DrawPass.Soft, Colours = [new(0xFF, 0xFF, 0xFF, 200), new(0xFF, 0xF2, 0xDC, 200)], Size = .3f, Growth = 1.9f,
        Life = .6f,
        Speed = 2, Spread = 90, Gravity = -.4f, Drag = .9f, Radius = .5f, Spin = 60,
    };

    /// <summary>
    /// Lives longest of the two styles in Arrival, .7 s, and so ends before the 1.5 s set in its
    /// Fading.
    /// </summary>
    private static readonly ParticleStyle Chips = new()
    {
        Mesh = Play.Cube, Colours = [Palette.Yellow, Palette.White, Palette.MintLight, Palette.Pink], Size = .09f, Speed = 4, Spread = 60,
        Gravity = 9, Life = .7f,
        Radius = .4f, Glow = .3f,
    };

    private static readonly ParticleStyle Crumbs = new()
    {
        Mesh = Play.Cube, Colours = [Palette.CreamDark, Palette.OrangeLight, Palette.White], Size = .05f, Speed = 1.8f, Spread = 80, Gravity = 8,
        Life = .4f,
        Radius = .12f,
    };

    /// <summary>A block stands: a puff around its foot, chips, a blow of the hammer.</summary>
    public static readonly Template Arrival = new(static () => new("Arrival")
    {
        new SceneObject("Foot", new Vector3(0, -.4f, 0)) { new Particles { Style = Dust, Burst = 12, IsPassing = true } },
        new SceneObject("Chips", new Vector3(0, .3f, 0)) { new Particles { Style = Chips, Burst = 14, IsPassing = true } },
        SeaEffects.Heard(SoundBook.Build, .8f), new Fading { After = 1.5f, Seconds = .1f },
    });

    /// <summary>A piece has found its place.</summary>
    public static readonly Template Knock = new(static () => new("Knock")
    {
        new Particles { Style = Crumbs, Burst = 5, IsPassing = true }, SeaEffects.Heard(SoundBook.Hammer, .35f),
    });

    /// <param name="edge">Ends a flat roof along its -z side; none: tiles.</param>
    public static Template<ConstructionBlock> Template(HouseStyle style, MeshRecipe? edge = null) => new(() => Build(style, edge));

    private static SceneObject Build(HouseStyle style, MeshRecipe? edge)
    {
        var parts = HouseKit.Build(style);
        // A given recipe replaces all of the kit's roof edges. The index matters: edge i is turned
        // by i * 90 degrees and read below by (int)BlockDirection, so both must keep the same
        // order.
        var edges = edge is null ? parts._roofEdges : [.. Enumerable.Range(0, BlockDirections.SIDESCOUNT).Select(side => Edge(edge, side))];
        // Only roof edges and single roofs change their material; base, chimney and bottom edges
        // keep theirs.
        foreach (var part in (ReadOnlySpan<SceneObject>)[.. edges, parts._singleRoof, parts._singleRoofB, parts._singleRoofC]) TakeSide(part);
        var deck = new SceneObject("Deck", new Vector3(0, Roof, 0)) { Hamlet.Deck.Airy(Rgba.Lerp(style.Wall, Palette.WoodLight, .35f)) };
        // As a child of the base, the deck moves with it and needs no place in the list below.
        parts._houseBase.Add(deck);
        var look = new SceneObject("Look");
        var block = new SceneObject("Block")
        {
            look, new Rising { Look = look.Transform },
            new ConstructionBlock
            {
                houseBase = parts._houseBase, chimney = parts._chimney, singleRoof = parts._singleRoof, singleRoofB = parts._singleRoofB,
                singleRoofC = parts._singleRoofC, door = parts._door, window = parts._window,
                roofEdgeFront = edges[(int)BlockDirection.Front], roofEdgeLeft = edges[(int)BlockDirection.Left],
                roofEdgeBack = edges[(int)BlockDirection.Back], roofEdgeRight = edges[(int)BlockDirection.Right],
                bottomEdgeFront = parts._bottomEdgeFront, bottomEdgeLeft = parts._bottomEdgeLeft, bottomEdgeBack = parts._bottomEdgeBack,
                bottomEdgeRight = parts._bottomEdgeRight,
            },
        };
        // A part left out here, and not a child of one that is listed, would not rise with the
        // rest.
        foreach (var part in (ReadOnlySpan<SceneObject>)[parts._houseBase, parts._chimney, parts._singleRoof, parts._singleRoofB, parts._singleRoofC,
            .. edges,
            parts._bottomEdgeFront, parts._bottomEdgeLeft, parts._bottomEdgeBack, parts._bottomEdgeRight]) look.Add(part);
        return block;
    }

    /// <summary>
    /// The outer object turns about the block's middle and the inner one only lifts, so a recipe
    /// made for the -z side fits each side: side 2 is turned by 180 degrees.
    /// </summary>
    private static SceneObject Edge(MeshRecipe edge, int side) => new("Edge", Vector3.Zero, new(0, side * 90, 0))
    {
        new SceneObject("Look", new Vector3(0, Roof, 0)) { edge.Drawn() },
    };

    /// <summary>Lets the colour of a side change what is drawn there.</summary>
    private static SceneObject TakeSide(SceneObject part)
    {
        // Each renderer gets a new material that takes over both its colours, so recolouring one
        // side leaves the others alone. Inactive parts are included, since they may be shown
        // later.
        foreach (var look in part.GetAllInChildren<MeshRenderer>(includeInactive: true))
            look.SharedMaterial = new(SideMaterial) { Colour = look.Colour, SecondColour = look.SecondColour };
        return part;
    }
}

/// <summary>Springs up out of the ground, or out of the roof below, when it comes.</summary>
public sealed class Rising : Component
{
    /// <summary>
    /// A deck at .5 starts at .5 - .95 = -.45, below the block's origin.
    /// </summary>
    private const float Seconds = .42f, Depth = .95f;

    public required Transform Look { get; init; }

    protected override void OnEnabled()
    {
        // Has to come before the tween, which starts from where Look is; otherwise there would be
        // no way to travel. OutBack shoots a little past zero before it settles. This runs again
        // whenever the component is enabled.
        Look.LocalPosition = new(0, -Depth, 0);
        Look.TweenLocalMove(Vector3.Zero, Seconds).Ease(Ease.OutBack);
    }
}
