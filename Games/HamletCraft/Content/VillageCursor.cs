/*
 * Builds the marks that are laid over the village: the next block with its price, the red frame
 * for erasing, and the hand that shows a new player where to tap. Each method only makes a tree of
 * objects; the eraser and the hand start inactive and wait to be switched on. Build also gives out
 * the NextBlock component, which from then on sets colours, price and the choice between house and
 * land each frame.
 */
namespace Quandrel.HamletCraft.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Village;

/// <summary>What shows where the next block will stand, or which one will go.</summary>
public static class VillageCursor
{
    /// <summary>
    /// Measured from the middle of the cell: a storey has its foot half a cell below, at -.5, while
    /// the eaves and the land are set half a cell above.
    /// </summary>
    private const float Clearness = .62f, Line = 7, Floor = -.5f, Roof = .5f;

    /// <summary>
    /// Edges of 1.06 are a little longer than the 1 of a block's collider, which leaves .03 on each
    /// side around it; -.53 is half that height.
    /// </summary>
    private static readonly MeshRecipe Frame = new("Hamlet Frame", 200,
        static () => Kit.Box(1.06f, 1.06f, 1.06f, .08f, 1).At(0, -.53f, 0).TintA().Glow(.4f));

    /// <summary>The next block, half clear in a white line, with its price above.</summary>
    public static SceneObject Build(out NextBlock next)
    {
        // The first style lasts only until NextBlock updates and recolours wall and eaves; the
        // lawn keeps its grass colour.
        var style = HouseStyle.All[0];
        MeshRenderer wall = Clear(Hamlet.Storey, style.Wall, Line), lawn = Clear(Hamlet.Land, Palette.Grass, Line);
        var eaves = new MeshRenderer[BlockDirections.SIDESCOUNT];
        var house = new SceneObject("House") { new SceneObject("Storey", position: new(0, Floor, 0)) { wall } };
        // Steps of 90 degrees go round just once for four sides, so this angle and SIDESCOUNT
        // belong together.
        for (int side = 0; side < eaves.Length; side++)
        {
            eaves[side] = Clear(Hamlet.Eave(true, true), style.Roof, Line);
            house.Add(new SceneObject("Eave", new Vector3(0, Roof, 0), new(0, side * 90, 0)) { eaves[side] });
        }

        var land = new SceneObject("Land", position: new(0, Roof, 0)) { lawn };
        var price = new Label("", Theme.Plain(36));
        next = new() { House = house, Land = land, Wall = wall, Eaves = eaves, Price = price };
        return new("Next Block")
        {
            next, house, land,
            new SceneObject("Price", position: new(0, 1.35f, 0))
            {
                new WorldPanel { Nearness = 3 },
                new SceneObject("Bubble", RectTransform.At(Anchor.Centre, 0, 0, 132, 64))
                {
                    new BubbleFace { Radius = 24 }, Widgets.Icon(RectTransform.At(Anchor.Left, 10, 2, 50, 50), VillageScreen.Money),
                    new SceneObject("Amount", RectTransform.Fill(58, 6, 10, 4)) { price },
                },
            },
        };
    }

    /// <summary>Red around the block that will go.</summary>
    public static SceneObject Erase()
    {
        var frame = Clear(Frame, Palette.Red, 0);
        // Replaces the .62 that Clear has just set.
        frame.Opacity = .5f;
        return new("Eraser", active: false)
        {
            new SceneObject("Frame") { frame },
            new SceneObject("Sign", position: new(0, 1.1f, 0))
            {
                new WorldPanel { Nearness = 3 }, Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 0, 110, 110), "Trash"),
            },
        };
    }

    /// <summary>An arrow that hops over the place where a new player is to tap.</summary>
    public static SceneObject Indicator()
    {
        var ring = Play.Zone.Airy(Palette.Yellow);
        return new("Here", active: false)
        {
            new SceneObject("Mark")
            {
                // Pulsing takes the scale of .52 as its middle, so the ring swings between about
                // .47 and .57. The finger is its neighbour, not its child, and keeps its size.
                new Grounded(), new SceneObject("Ring", scale: .52f) { ring, new Pulsing() },
                new SceneObject("Finger", position: new(.06f, .1f, -.1f))
                {
                    new WorldPanel { Nearness = 4, SortOrder = 1 },
                    new SceneObject("Hand", RectTransform.At(Anchor.Centre, 24, -30, 88, 88))
                    {
                        new Image { Sprite = "Hand", Shadow = .35f }, new TappingFinger()
                    },
                },
            },
        };
    }

    private static MeshRenderer Clear(MeshRecipe mesh, Rgba colour, float line)
    {
        var drawn = mesh.Drawn(colour);
        (drawn.Opacity, drawn.OutlineWidth, drawn.Material.Glow) = (Clearness, line, .35f);
        return drawn;
    }
}
