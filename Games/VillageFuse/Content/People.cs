/*
 * Puts a villager together on a seat and keeps his figure's pose in step with his animation. Build
 * makes the figure, animator, board block and character, ties them to each other and hangs them on
 * one seat object. From then on the animator's states are the shared signal: PersonFeel reads them
 * in each late update to choose ring or shade, heading and height, and the gasping asks them too.
 * State names are plain strings, so a renamed state must be changed in the tables and wherever
 * IsOn asks for it.
 */
namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Villagers on their seats.</summary>
internal static class People
{
    public const string GuideSeat = "Guide";

    /// <summary>Everybody is smaller than a house.</summary>
    public const float Size = .74f, GuideSize = .82f;

    /// <summary>What is said hangs below the feet, where it hides nobody who stands behind.</summary>
    private const float BeforeFeet = .5f;

    /// <summary>Hugs herself and shivers.</summary>
    private static readonly Clip Cold = new Clip("Cold", .16f, loops: true)
        .Turn("Hips", [(0, new(4, 0, -1.5f)), (.5f, new(4, 0, 1.5f)), (1, new(4, 0, -1.5f))])
        .Turn("Head", [(0, new(-14, 0, 3)), (.5f, new(-14, 0, -1)), (1, new(-14, 0, 3))])
        .Turn("Arm.R", [(0, new(-72, 0, -32))]).Turn("Arm.L", [(0, new(-62, 0, 32))])
        .Turn("Leg.L", [(0, new(0, 0, 5))]).Turn("Leg.R", [(0, new(0, 0, -5))]);

    /// <summary>Throws up her arms and trembles.</summary>
    private static readonly Clip Terror = new Clip("Terror", .22f, loops: true)
        .Turn("Hips", [(0, new(-4, 0, -3)), (.5f, new(-4, 0, 3)), (1, new(-4, 0, -3))])
        .Turn("Head", [(0, new(-10, 0, 4)), (.5f, new(-10, 0, -4)), (1, new(-10, 0, 4))])
        .Turn("Arm.R", [(0, new(-150, 0, 24)), (.5f, new(-165, 0, 40)), (1, new(-150, 0, 24))])
        .Turn("Arm.L", [(0, new(-165, 0, -40)), (.5f, new(-150, 0, -24)), (1, new(-165, 0, -40))]);

    /// <summary>
    /// Must stay below the two clips: static fields are set in the order they are written, and a
    /// table made earlier would be given null.
    /// </summary>
    private static readonly StateTable Moves = MovesWith(Cold), StormMoves = MovesWith(Terror);

    /// <summary>
    /// Both tables have the same states and differ only in the clip behind "Cold", so whoever asks
    /// for that state need not know whether there is a storm.
    /// </summary>
    private static StateTable MovesWith(Clip trouble) => new StateTable()
        .Add("Idle", FigureClips.WaveHand)
        .Add("Encouraging", FigureClips.Clap).Go("Idle", "Encouraging", When.Done)
        .Add("Rejoicing", FigureClips.Dance, next: "Idle").Go("Encouraging", "Rejoicing", When.Done)
        .AddWhile("Swimming", FigureClips.Cheer).AddTriggered("Jump", FigureClips.Jump, next: "Idle")
        .AddWhile("HappyWave", FigureClips.WaveHand).Go("HappyWave", "HappyWave", When.Done).AddWhile("Cold", trouble);

    /// <summary>
    /// A second table beside the moves, so somebody can look at the camera during any of them. The
    /// state has no clip; PersonFeel reads it as a flag.
    /// </summary>
    private static readonly StateTable Looks = new StateTable().Add("Away").AddWhile("LookAtCamera");

    public static Outfit Guide => Outfit.Guest(2) with { Hair = Hairs.Bunches, HairColour = Palette.Orange, Scarf = Palette.White };

    /// <param name="id">Names the villager in the board's file.</param>
    /// <param name="cell">Of the seat, above its land.</param>
    public static VillageFuseCharacter Build(string id, Outfit outfit, Vector3Int cell, float size = Size,
        bool isInStorm = false, bool isInNeed = false)
    {
        var figure = Figure.Create(outfit, id);
        var animator = new Animator(isInStorm ? StormMoves : Moves, Looks);
        figure.Add(animator);
        (figure.Transform.LocalPosition, figure.Transform.LocalScale) = (new(0, Pieces.Floor, 0), new(size));
        var body = new BoxCollider { Size = new(.7f, 1, .7f) };
        var anchor = new SceneObject("Mouth", position: new Vector3(0, Pieces.Floor, 0) + BoardScene.ToUs * BeforeFeet);
        var closeUp = new VirtualCamera { Damping = .1f, Enabled = false };
        var block = new VillageFuseBlock { ID = id, _collider = body, _additiveMaterial = new Coat() };
        var villager = new VillageFuseCharacter
        {
            MyBlock = block, CloseUpCamera = closeUp, _speechBubbleAnchor = anchor.Transform, _animator = animator,
        };
        // Block and villager point to each other. The villager takes the block as he is made, so
        // the way back can only be set now.
        block.Character = villager;
        // Has the same scale as the figure, because PersonFeel reads the villager's size from it.
        var ring = new SceneObject("Ring", new Vector3(0, PersonFeel.RingHeight, 0), new(4, 0, 6), size) { Woodwork.SwimRing.Drawn() };
        var shade = new SceneObject("Shade", position: new(0, Pieces.Floor + .01f, 0)) { new ContactShade { Radius = .34f } };
        // Ring, shade and collider are beside the figure, not under it, so they neither lean nor
        // shrink with it.
        var seat = new SceneObject(id, position: cell)
        {
            block, block._additiveMaterial, body, villager, figure, anchor, ring,
            shade, new PersonFeel { Animator = animator, Figure = figure.Transform, Ring = ring, Shade = shade },
        };
        // In a storm "Cold" plays the terror clip, so this one question covers shivering and
        // terror alike.
        if (isInStorm || isInNeed)
            figure.Add(new Gasping { IsAfraid = () => animator.IsOn("Cold") || animator.IsOn("Swimming"), Size = 1.15f });
        seat.Add(new SceneObject("Close-up") { closeUp });
        seat.Add(new SpeakerView { Camera = closeUp });
        // Watches the scale of this figure and, once it has shrunk far enough, builds another in
        // the same outfit on the roof.
        seat.Add(new OnTheRoof { Outfit = outfit, Figure = figure.Transform });
        return villager;
    }
}

/// <summary>Turns somebody towards who watches, keeps him afloat while he swims, and gives him a voice.</summary>
internal sealed class PersonFeel : Component
{
    /// <summary>We look down on them: whoever looks up shows his face.</summary>
    private const float Lean = -8;

    /// <summary>
    /// Used by Build to place the ring and below to hang the swimmer in it; the two must agree.
    /// </summary>
    public const float RingHeight = .18f;

    /// <summary>Where the ring holds him, from his feet, as a share of his size.</summary>
    private const float Waist = .58f;

    /// <summary>
    /// Degrees by which he stands turned away from the camera, unless he looks at it or swims.
    /// </summary>
    private const float Aside = 12, TurnPace = 7;

    /// <summary>
    /// Null until the first late update, which then starts at the wanted heading instead of turning
    /// there from zero.
    /// </summary>
    private float? heading;

    public required Animator Animator { get; init; }
    public required Transform Figure { get; init; }
    public required SceneObject Ring { get; init; }

    /// <summary>Below his feet, where he has ground to stand on.</summary>
    public required SceneObject Shade { get; init; }

    protected override void OnLateUpdate()
    {
        bool isSwimming = Animator.IsOn("Swimming");
        Ring.SetActive(isSwimming);
        Shade.SetActive(!isSwimming);
        var camera = Stage.Current.Camera.Position - Transform.Position;
        // Measured from +z towards +x: a camera straight along +x gives 90, and 102 for somebody
        // who stands aside.
        float wanted = MathF.Atan2(camera.X, camera.Z) * 180 / MathF.PI + (Animator.IsOn("LookAtCamera") || isSwimming ? 0 : Aside);
        float now = heading ?? wanted;
        // Covers a share of what is left that depends on the time passed, so the pace is the same
        // at any frame rate: at 60 frames a second about 11 percent in each.
        heading = now + Angles3.Difference(now, wanted) * (1 - MathF.Exp(-TurnPace * Clock.Delta));
        Figure.LocalAngles = new(Lean, heading.Value, 0);
        // Lowers the feet until the waist is at the ring: at size .74 they are at .18 - .58 * .74,
        // about -.25. Out of the water they return to the floor.
        Figure.LocalPosition = Figure.LocalPosition with { Y = isSwimming ? RingHeight - Waist * Ring.Transform.LocalScale.X : Pieces.Floor };
    }
}
