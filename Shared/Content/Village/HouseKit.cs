/*
 * Makes the set of parts that a village block can show, all placed around the block's middle.
 * Build creates ground, piers, roofs and chimney at once, but hands over door, window and stilts
 * as functions that build when called. It chooses nothing among the roofs: hip roof, dome and
 * gable are all made. The eaves are stored in the order of the BlockDirection numbers, so an index
 * into them is a side.
 */
namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Village;

/// <summary>Builds all that a block of a village can show, one unit wide, its middle at the object's own place.</summary>
public static class HouseKit
{
    /// <summary>
    /// Heights from the block's middle. Ground and piers use -Floor, which is .5: they lie on top
    /// of their block, while a house stands at its bottom.
    /// </summary>
    private const float Floor = -.5f, Roof = .5f, Leaf = .185f;

    /// <summary>Where people go who leave a house: onto the lawn before it.</summary>
    private static readonly Vector3 WalkPoint = new(Leaf, -.03f, -.42f);

    private static readonly ParticleStyle Smoke = new()
    {
        Mesh = Hamlet.Puff, Pass = DrawPass.Soft, Colours = [new(0xFF, 0xF6, 0xEE, 150), new(0xFF, 0xE9, 0xE4, 150)],
        Size = .15f, Growth = 3.2f, Life = 2.2f, Speed = .5f, Spread = 9, Gravity = -.06f, Rate = 2.5f, Radius = .03f, Spin = 20,
    };

    /// <summary>The parts, to be put below the block with its look.</summary>
    /// <param name="smoke">Of its chimney; none: a soft veil.</param>
    /// <param name="isDusk">The lamps on its piers shine.</param>
    public static HouseParts Build(HouseStyle style, ParticleStyle? smoke = null, bool isDusk = true) => new()
    {
        _ground = At("Ground", -Floor, Hamlet.Land.Drawn(style.Lawns.Even), Hamlet.Shallows.Airy()),
        _houseBase = At("House", Floor, Hamlet.Storey.Drawn(style.Wall)),
        _pierFront = Pier(BlockDirection.Front, isDusk), _pierLeft = Pier(BlockDirection.Left, isDusk),
        _pierBack = Pier(BlockDirection.Back, isDusk), _pierRight = Pier(BlockDirection.Right, isDusk),
        _roofEdges = [.. Enumerable.Range(0, BlockDirections.SIDESCOUNT)
            .Select(side => On((BlockDirection)side, "Eave", Roof, Hamlet.Eave(true, true).Drawn(style.Roof)))],
        _singleRoof = At("Hip Roof", Roof, Town.HipRoof.Drawn(style.Roof, style.Wall)),
        _singleRoofB = At("Dome", Roof, Town.Dome.Drawn(style.Roof, style.Wall)),
        _singleRoofC = At("Gable", Roof, Town.Gable.Drawn(style.Roof, style.Wall)),
        _chimney = Chimney(smoke ?? Smoke),
        _bottomEdgeFront = Foot(BlockDirection.Front), _bottomEdgeLeft = Foot(BlockDirection.Left), _bottomEdgeBack = Foot(BlockDirection.Back),
        _bottomEdgeRight = Foot(BlockDirection.Right),
        _door = new(() => Door(style)), _window = new(() => Window(style)), _support = new(static () => At("Stilts", Floor, Hamlet.Stilts.Drawn())),
        _farmSpot = At("Farm Spot", -Floor + .004f, Play.Patch.Airy(Palette.Path)),
    };

    /// <summary>
    /// The height goes to a child for each look, while the part itself stays at the block's middle.
    /// Therefore a part can be turned about that middle, and whatever is added to it directly must
    /// bring its own height.
    /// </summary>
    private static SceneObject At(string name, float height, params ReadOnlySpan<MeshRenderer> looks)
    {
        var part = new SceneObject(name);
        foreach (var look in looks) part.Add(new SceneObject("Look", position: new(0, height, 0)) { look });
        return part;
    }

    /// <summary>
    /// Turning the part about the block's middle swings a look modelled for one side round to the
    /// given side.
    /// </summary>
    private static SceneObject On(BlockDirection side, string name, float height, MeshRenderer look)
    {
        var part = At(name, height, look);
        part.Transform.LocalRotation = side.ToRotation();
        return part;
    }

    private static SceneObject Foot(BlockDirection side) => On(side, "Foot", Floor, Hamlet.Foot.Airy());

    private static SceneObject Pier(BlockDirection side, bool isLit)
    {
        var pier = On(side, "Pier", -Floor, Hamlet.Pier.Drawn());
        if (!isLit) return pier;
        var halo = Hamlet.Puff.Drawn(0xFFC45C);
        (halo.Pass, halo.Opacity) = (DrawPass.Soft, .5f);
        // Hangs on the pier itself, not on its raised look, so -Floor is added here; without it
        // the glow would sit half a unit below the lamp.
        pier.Add(new SceneObject("Halo", Hamlet.PierLamp + new Vector3(0, -Floor, 0), scale: .5f) { halo });
        return pier;
    }

    /// <summary>
    /// The stack starts at .48, sunk .02 into the roof's height so that no gap shows; the smoke
    /// leaves it .6 higher.
    /// </summary>
    private static SceneObject Chimney(ParticleStyle smoke) => new("Chimney")
    {
        new SceneObject("Stack", position: new(.14f, Roof - .02f, .16f))
        {
            Town.Chimney.Drawn(), new SceneObject("Smoke", position: new Vector3(0, .6f, 0)) { new Particles { Style = smoke, IsEmitting = true } },
        },
    };

    /// <summary>
    /// The walk point is measured from the door, whose offset it cancels: -.185 + .185 is 0 across,
    /// -.47 - .03 is the floor at -.5, and -.55 - .42 puts it at -.97.
    /// </summary>
    private static SceneObject Door(HouseStyle style) => new("Door Frame")
    {
        new SceneObject("Frame", position: new(0, Floor, 0)) { Hamlet.DoorFrame.Airy(style.Roof) },
        new SceneObject("Door", position: new(-Leaf, Floor + .03f, -.55f))
        {
            Hamlet.DoorLeaf.Drawn(style.Door), new SceneObject("Walk Point", WalkPoint),
        },
    };

    private static SceneObject Window(HouseStyle style)
    {
        // Thrown anew at each call, so windows of one house can differ if the function is run more
        // than once.
        var look = Dice.Value < .5f ? Hamlet.FlowerWindow : Hamlet.Window;
        return At("Window", Floor, look.Airy(style.Shutters));
    }
}
