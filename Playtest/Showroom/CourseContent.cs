/*
 * Lays out the course that Stroll walks, along Z from -6 to 30. The steps rise at 5 and 10, the
 * slope leads down from 15 to 19, chair and bed stand at 23 and the wall at 27. Solid makes the
 * colliders of tiles, steps, wall and furniture, and Step and Furniture build on it; only the
 * slope is put together by hand, because it is tilted about its upper edge.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using House = Quandrel.Art.Home;

/// <summary>
/// Everything that may come under the feet of the player's character, one behind the other: a floor of many pieces, two steps, a
/// slope, a wall, a chair and a bed.
/// </summary>
public sealed class CourseContent : Content
{
    public const string Key = "Showroom/Course";

    /// <summary>
    /// Stroll ends its crossing at SlopeEnd and judges the climb by StepHeight.
    /// </summary>
    public const float StepHeight = .5f, SlopeEnd = 19;

    private const int Wide = 12, Deep = 36, Behind = 6;
    private const float Path = 5, FirstStep = 5, SecondStep = 10, SlopeStart = 15;

    /// <summary>
    /// Y is the height to sit or lie at. It also serves as the height of the collider, and Stroll
    /// expects the character at exactly this place on the chair.
    /// </summary>
    public static readonly Vector3 Chair = new(-2, .46f, 23), Bed = new(2, .46f, 23);

    private static readonly MeshRecipe Floor = Ground.Tiles("Course Floor", Wide, Deep, Palette.MintLight, Palette.White);
    private static readonly MeshRecipe Low = Block("Low", StepHeight, SecondStep - FirstStep, Palette.Yellow);
    private static readonly MeshRecipe High = Block("High", 2 * StepHeight, SlopeStart - SecondStep, Palette.Orange);
    private static readonly MeshRecipe Ramp = Block("Slope", StepHeight, SlopeLength, Palette.Violet);

    /// <summary>
    /// The slanted side, not the way along the floor: 4 forwards and 1 down give about 4.12.
    /// </summary>
    private static float SlopeLength => new Vector2(SlopeEnd - SlopeStart, 2 * StepHeight).Length();

    public override void Register() => Assets.RegisterScene(Key, Build);

    private static IEnumerable<SceneObject> Build()
    {
        yield return SceneCamera.Build();
        yield return new SceneObject("Air") { new Mood() };
        yield return PlayerCharacterParts.Character();
        // The middle of the floor: 36 / 2 - 6 = 12. These are whole numbers, so an odd depth would
        // shift the floor against its tiles.
        yield return new SceneObject("Floor", position: new(0, 0, Deep / 2 - Behind)) { Floor.Drawn() };
        // One collider for each of the 432 tiles, so that the character crosses many seams,
        // although the floor is drawn as one mesh. The tiles are 1 high and start at -1, which
        // puts their tops at 0.
        for (int x = 0; x < Wide; x++)
            for (int z = 0; z < Deep; z++)
                yield return Solid("Tile", new(x - Wide / 2 + .5f, -1, z - Behind + .5f), new(1, 1, 1));

        yield return Step(Low, StepHeight, FirstStep, SecondStep);
        yield return Step(High, 2 * StepHeight, SecondStep, SlopeStart);
        // A drop of 1 over 4 gives about 14 degrees.
        float fall = MathF.Atan2(2 * StepHeight, SlopeEnd - SlopeStart) * 180 / MathF.PI;
        // The origin lies on the upper edge, where the second step ends. Collider and look are
        // both shifted down and forwards, so that their top face runs through this edge and
        // reaches the floor at SlopeEnd.
        yield return new SceneObject("Slope", new Vector3(0, 2 * StepHeight, SlopeStart), new(fall, 0, 0), 1, layer: Layers.Ground)
        {
            new BoxCollider { Size = new(Path, StepHeight, SlopeLength), Centre = new(0, -StepHeight / 2, SlopeLength / 2) },
            new SceneObject("Look", position: new(0, -StepHeight, SlopeLength / 2)) { Ramp.Drawn() },
        };
        yield return Solid("Wall", new(0, 0, 27), new(Wide, 1.2f, .5f), House.Wall(Wide));
        yield return Furniture(House.Chair, Chair, new(.48f, Chair.Y, .46f), heading: 0);
        yield return PlayerCharacterParts.Waypoint("Goal", Chair);
        yield return PlayerCharacterParts.Seat(Chair, heading: 180);
        yield return Furniture(House.Bed, Bed, new(1, Bed.Y, 1.9f), heading: 0);
        yield return PlayerCharacterParts.Mattress(Bed, heading: 180);
    }

    private static MeshRecipe Block(string name, float height, float depth, Rgba colour) =>
        new("Course " + name, 200, () => Kit.Box(Path, height, depth, .06f, 1).Paint(colour));

    /// <summary>
    /// A step is solid from the floor up to its height and lies midway between its ends, so 5 to 10
    /// puts it at 7.5. The steps alone carry the tag "Climbable".
    /// </summary>
    private static SceneObject Step(MeshRecipe look, float height, float from, float to)
    {
        var step = Solid("Step", new(0, 0, (from + to) / 2), new(Path, height, to - from), look);
        step.Tag = "Climbable";
        return step;
    }

    private static SceneObject Furniture(MeshRecipe look, Vector3 place, Vector3 size, float heading)
    {
        // The place carries the sitting height in Y, so it is set to 0 here to stand the piece on
        // the floor.
        var thing = Solid(look.Name, place with { Y = 0 }, size, look);
        thing.Transform.LocalAngles = new(0, heading, 0);
        return thing;
    }

    /// <param name="place">The middle of its underside.</param>
    private static SceneObject Solid(string name, Vector3 place, Vector3 size, MeshRecipe? look = null)
    {
        // The collider is raised by half its height, as the place means the underside. Tiles pass
        // no look, because the floor is drawn as a whole.
        var solid = new SceneObject(name, place, layer: Layers.Ground) { new BoxCollider { Size = size, Centre = new(0, size.Y / 2, 0) } };
        if (look is not null) solid.Add(look.Drawn());
        return solid;
    }
}
