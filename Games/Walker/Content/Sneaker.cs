/*
 * Builds the sleepwalker whom the player steers: a dressed figure, two separate legs and the
 * WalkerCharacter that moves the feet. The figure's clips turn only hips, neck and arms, because
 * SneakerLegs bends the legs towards the feet in each late update. The animator, the spring bone
 * and the SneakerFace that the clips call all sit on the figure. When its trunk stops being
 * kinematic, SneakerLegs gives up posing and the jointed legs can fall with it. The caller
 * supplies the hips, the marker and the camera for his end, and gets the walker back through the
 * out parameter.
 */
namespace Quandrel.Walker;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Somebody in a nightcap on long legs, with all that can go limp.</summary>
public static class Sneaker
{
    /// <summary>From the middle to each foot.</summary>
    public const float Wide = .14f;

    private const float LegMass = .7f, LegCone = 80;
    private static readonly Vector3 ArmLeft = new(-74, 0, -30), ArmRight = new(-30, 0, 76);

    /// <summary>He sets his feet ahead, and shows us his face.</summary>
    private static readonly Vector3 ToUs = new(8, 36, 0);

    /// <summary>
    /// First and last keys are equal on every bone, so the loop closes without a jerk. The
    /// triggered clips that return here end on or near these same angles for that reason.
    /// </summary>
    private static readonly Clip Sneaks = new Clip("Sneak", 1.8f, loops: true) { FadeIn = .25f }
        .Turn("Hips", [(0, new(-9, 0, 3)), (.5f, new(-6, 0, -3)), (1, new(-9, 0, 3))]).Turn("Neck",
            [(0, ToUs), (.5f, new(6, 32, 3)), (1, ToUs)])
        .Turn("Arm.L", [(0, ArmLeft), (.5f, new(-60, 0, -44)), (1, ArmLeft)]).Turn("Arm.R", [(0, ArmRight), (.5f, new(-46, 0, 62)), (1, ArmRight)]);

    /// <summary>
    /// The gasp is shown at the start and the clenched mouth put back at .9; without the second
    /// call he would go on gasping after the clip.
    /// </summary>
    private static readonly Clip Startled = new Clip("Suprised", 1.1f)
        .Turn("Hips", [(0, new(-9, 0, 0)), (.12f, new(-24, 0, 0)), (.7f, new(-18, 0, 0)), (1, new(-9, 0, 3))])
        .Turn("Neck", [(0, ToUs), (.12f, new(-16, 0, 0)), (.3f, new(-10, 34, 0)), (.55f, new(-10, -34, 0)), (1, ToUs)])
        .Turn("Arm.L", [(0, ArmLeft), (.12f, new(-150, 0, -40)), (.7f, new(-140, 0, -30)), (1, ArmLeft)])
        .Turn("Arm.R", [(0, ArmRight), (.12f, new(-150, 0, 40)), (.7f, new(-140, 0, 30)), (1, ArmRight)])
        .Call<SneakerFace>(0, static face => face.Show(Faces.Gasp)).Call<SneakerFace>(.9f, static face => face.Show(Faces.Clench));

    private static readonly Clip Delighted = new Clip("Pleased", 1.3f)
        .Turn("Hips", [(0, new(-9, 0, 0)), (.25f, new(4, 0, 10)), (.5f, new(4, 0, -10)), (.75f, new(4, 0, 10)), (1, new(-9, 0, 3))])
        .Turn("Neck", [(0, ToUs), (.25f, new(-14, 34, -14)), (.5f, new(-14, 34, 14)), (.75f, new(-14, 34, -14)), (1, ToUs)])
        .Turn("Arm.L", [(0, ArmLeft), (.2f, new(-105, 0, 28)), (.8f, new(-105, 0, 28)), (1, ArmLeft)])
        .Turn("Arm.R", [(0, ArmRight), (.2f, new(-105, 0, -28)), (.8f, new(-105, 0, -28)), (1, ArmRight)])
        .Call<SneakerFace>(0, static face => face.Show(Faces.Tongue)).Call<SneakerFace>(.9f, static face => face.Show(Faces.Clench));

    /// <summary>
    /// Nothing puts the mouth back here, so the gasp stays on his face.
    /// </summary>
    private static readonly Clip Ends = new Clip("Die", .2f).Call<SneakerFace>(0, static face => face.Show(Faces.Gasp));

    /// <summary>
    /// The third argument names the state that follows. Die has none, so it does not lead back to
    /// sneaking. Triggers must use these exact keys, as SneakFeel does with "Pleased".
    /// </summary>
    private static readonly StateTable Moves = new StateTable().Add("Sneak", Sneaks).AddTriggered("Suprised", Startled,
        "Sneak").AddTriggered("Pleased", Delighted, "Sneak").AddTriggered("Die", Ends);

    public static SceneObject Build(Template marker, int markers, VirtualCamera dieCamera, Transform hips, out WalkerCharacter walker)
    {
        var outfit = Outfit.Player with { Clothes = FigureParts.Jumper, Hat = Hats.Nightcap, HatColour = Palette.Yellow };
        var figure = Figure.Create(outfit, "Sleepwalker");
        figure.Find("Rig/Hips/Neck/Head/Hat")!.Require<MeshRenderer>().Material.Glow = .22f;
        Faces.Frighten(figure, -.012f, -.045f, Faces.Clench);
        FigureBones.Add(figure);
        // Both leg joints are tied to this body, so it has to be fetched before Leg is called.
        var trunk = figure.Require<Body>();
        // The figure's own legs lose their meshes, since Leg builds the ones that are seen;
        // otherwise he would show four.
        foreach (string side in (string[])["L", "R"]) figure.Find("Rig/Leg." + side)!.Require<MeshRenderer>().Mesh = null;
        var animator = new Animator(Moves);
        var bone = new SpringBone { Part = figure.Find("Rig")!.Transform };
        var head = figure.Find("Rig/Hips/Neck/Head")!;
        figure.Add(animator);
        figure.Add(bone);
        figure.Add(new SneakerFace { Mouth = head.Find("Mouth")!.Require<MeshRenderer>() });

        var body = new SceneObject("Body") { figure };
        var lookAt = new SceneObject("Look At", new Vector3(0, 0, 10));
        SceneObject left = Leg(outfit, -1, trunk, out var leftFoot), right = Leg(outfit, 1, trunk, out var rightFoot);
        // The walker gets the foot objects, not the legs: it places the feet, and SneakerLegs
        // follows with hip and knee. The sole colliders are the ones tagged for StepableItem.
        walker = new()
        {
            _leftFoot = leftFoot.Transform, _rightFoot = rightFoot.Transform, _hips = hips, _stepRotation = new(-28, 0, 0),
            _stepRotationCurve = new((0, 0), (.35f, .1f), (1, 1)),
            _stepHeight = .32f, _hipStepHeight = .07f, _hipMinHeight = .74f, _hipMaxHeight = .93f, _stepSpeed = 1.25f,
            _characterRenderer = body.Transform, _stepMarker = marker,
            _stepMarkerCount = markers, _footColliderLeft = leftFoot.Find("Sole")!.Require<BoxCollider>(),
            _footColliderRight = rightFoot.Find("Sole")!.Require<BoxCollider>(),
            _lookAtTarget = lookAt.Transform, _lookAtDistance = 2.4f, _animator = animator, _bodyDynamicBone = bone, _slipInpulse = 3.2f,
            _slipForce = 5, _dieCamera = dieCamera,
        };
        return new("Walker")
        {
            walker, body, left, right, lookAt,
            new SneakerLegs
            {
                Walker = walker, Figure = figure.Transform, Left = left.Transform, Right = right.Transform,
                Pupils = head.Find("Eyes/Pupils")!.Transform,
            },
        };
    }

    /// <summary>A body of its own below the hip, with a knee to look at; the foot goes where the walker puts it.</summary>
    private static SceneObject Leg(Outfit outfit, int side, Body trunk, out SceneObject foot)
    {
        // Set one hip height below the leg's origin, which itself starts at hip height, so the
        // foot begins on the floor. One foot mesh serves both sides: an x scale of -1 mirrors it
        // for the left. The Sole carries the player tag, without which StepableItem ignores the
        // contact.
        foot = new SceneObject("Foot", new Vector3(0, -Figure.Hip, 0))
        {
            new SceneObject("Shape", new Transform
            {
                LocalPosition = new(0, Midnight.Ankle, 0), LocalScale = new(side, 1, 1),
            }) { Midnight.Foot.Drawn(null, outfit.Skin) },
            new SceneObject("Sole", Vector3.Zero, tag: StepableItem.PLAYER_TAG)
            {
                new BoxCollider { IsTrigger = true, Size = new(.17f, .16f, .34f), Centre = new(0, .06f, .06f) },
            },
        };
        // The side is -1 for left and 1 for right, so the legs start at x = -.14 and x = .14.
        return new(side < 0 ? "Left Leg" : "Right Leg", new Vector3(side * Wide, Figure.Hip, 0), layer: Layers.Limbs)
        {
            new CapsuleCollider
            {
                // Stays off while he walks; SneakerLegs enables it when he goes limp. The mask
                // leaves out the limbs' own layer, so the two legs do not collide with each other.
                Radius = .09f, Height = .95f, Centre = new(0, -.50f, 0), Meets = ~Layers.Mask(Layers.Limbs, Layers.Default), Enabled = false,
            },
            new Body { Mass = LegMass, IsKinematic = true, Drag = .3f, SpinDrag = 2 },
            new BallJoint { ConnectedBody = trunk, Axis = -Vector3.UnitY, Cone = LegCone },
            new SceneObject("Thigh")
            {
                Midnight.Thigh.Drawn(outfit.Trousers),
                new SceneObject("Knee", new Vector3(0, -Midnight.Bone, 0)) { Midnight.Shin.Drawn(outfit.Trousers, outfit.Skin) },
            },
            foot,
        };
    }
}
