/*
 * Refreshes a house's balconies and roof garden whenever the block raises Dressed. Decorate and
 * Plant make each piece when it is first needed; after that Refresh only shows or hides it. What a
 * piece looks like follows from the block's coordinates through Number, so the same place gets the
 * same choice.
 */
namespace Quandrel.HamletCraft.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Village;

/// <summary>
/// Shows that houses are lived in: blank walls have balconies, from which people wave, and flat roofs a garden until the next storey comes.
/// Stands beside the block, after its <see cref="HouseLook"/>.
/// </summary>
internal sealed class HomeLife : Component
{
    private const float Floor = -.5f, Roof = .5f, Person = .31f;

    /// <summary>One balcony in so many has somebody on it.</summary>
    private const int Busy = 2;

    private static readonly (MeshRecipe Look, float Size)[] Gardens = [(Outdoors.Parasol, .38f), (Outdoors.AppleTree, .30f), (Town.Chimney, 1)];

    private static readonly ParticleStyle Smoke = new()
    {
        Mesh = Hamlet.Puff, Pass = DrawPass.Soft, Colours = [new(0xFF, 0xFA, 0xF4, 170)], Size = .14f, Growth = 3, Life = 2.2f, Speed = .5f,
        Spread = 9, Gravity = -.06f, Rate = 2.5f, Radius = .03f, Spin = 20,
    };

    private readonly SceneObject?[] _walls = new SceneObject?[BlockDirections.SIDESCOUNT];
    private SceneObject? _garden;
    private IHouseBlock _house = null!;

    public required Block Block { get; init; }
    public required HouseParts Parts { get; init; }
    public required HouseStyle Style { get; init; }

    /// <summary>
    /// Turns a place into a fixed number: (1, 2, -1) gives 5 + 6 - 7 = 4. Abs matters because the
    /// remainder of a negative number is negative in C# and would be no index into Gardens.
    /// </summary>
    private int Number => Math.Abs(Block.Coordinates.X * 5 + Block.Coordinates.Y * 3 + Block.Coordinates.Z * 7);

    protected override void OnCreated()
    {
        // From here on _house is set, and Refresh relies on that, as it runs only through this
        // event.
        _house = Block;
        _house.Dressed += Refresh;
    }

    private void Refresh()
    {
        // At height 0 there is land, with neither walls nor a roof.
        if (Block.Coordinates.Y == 0) return;
        for (int side = 0; side < BlockDirections.SIDESCOUNT; side++)
        {
            bool isBlank = _house.IsBlankWall((BlockDirection)side);
            var wall = _walls[side];
            // A side that has never been blank has no object at all. One that was blank keeps its
            // object, and so its person, for when the wall is blank again.
            if (wall == null && isBlank) wall = _walls[side] = Decorate(side);
            if (wall != null) wall.SetActive(isBlank);
            // Houses start at Y 1, so roses stay on the lowest storey only. "Roses" must exist and
            // have a child for each side, in the order of BlockDirection.
            if (Block.Coordinates.Y > 1) Parts._houseBase.Find("Roses")!.Children[side].SetActive(false);
        }

        // Reads which roof parts are showing at this moment, so they must be set before Dressed is
        // raised. A single one of them, or a block above, takes the place of the garden.
        bool isOpen = _house.GetNeighbour(BlockDirection.Above) is null
            && !Parts._singleRoof.ActiveSelf && !Parts._singleRoofB.ActiveSelf && !Parts._singleRoofC.ActiveSelf && !Parts._chimney.ActiveSelf;
        if (isOpen && _garden == null) Object.Add(_garden = Plant());
        if (_garden != null) _garden.SetActive(isOpen);
    }

    private SceneObject Decorate(int side)
    {
        var wall = new SceneObject("Wall", new Transform { LocalPosition = new(0, Floor, 0), LocalRotation = ((BlockDirection)side).ToRotation() });
        Object.Add(wall);
        // The lowest storey gets a porthole, and nobody waves from it.
        if (Block.Coordinates.Y == 1)
        {
            wall.Add(Balcony.Porthole.Airy());
            return wall;
        }

        wall.Add(Balcony.Look.Airy(Style.Shutters));
        // With Number 4, sides 0 and 2 have somebody and side 1 has not; with an odd Number it is
        // the other way round.
        if ((Number + side) % Busy > 0) return wall;
        var person = PlainFigure.Create(Outfit.Guest(Number * 4 + side), "Person");
        (person.Transform.LocalPosition, person.Transform.LocalAngles, person.Transform.LocalScale) =
            (new(0, Balcony.Floor, -Balcony.Out), new(0, 180, 0), new(Person));
        person.Add(new ClipPlayer(FigureClips.WaveHand) { PlaysAtOnce = true });
        wall.Add(person);
        return wall;
    }

    private SceneObject Plant()
    {
        // Number 4 picks entry 1 of the three, the apple tree, and turns it by 160 degrees.
        var (look, size) = Gardens[Number % Gardens.Length];
        var garden = new SceneObject("Roof Garden", new Vector3(0, Roof, 0), new(0, Number * 40, 0), size) { look.Drawn() };
        // Only the chimney smokes. The smoke is its child at the height of the mesh, so it stays
        // at the top if the size changes.
        if (look == Town.Chimney)
            garden.Add(new SceneObject("Smoke", new Vector3(0, look.Mesh.Size.Y, 0)) { new Particles { Style = Smoke, IsEmitting = true } });
        return garden;
    }
}
