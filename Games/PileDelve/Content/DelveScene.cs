/*
 * Builds the objects of a level and holds the measures that place camera, ball, friend and pole.
 * Build is an iterator, so nothing is made until it is enumerated, and a second enumeration makes
 * a second scene. Its order follows the dependencies: the friend needs the stack, the engine needs
 * both and the camera, and the ball needs the engine. Only then can the engine be given its ball,
 * before the first object is handed out.
 */
namespace Quandrel.PileDelve.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.PressInput;

/// <summary>The scene of every level: a tower without rings, the ball, its friend, and all skies, of which a level takes one.</summary>
public static class DelveScene
{
    private const float FieldOfView = 30, BoostFieldOfView = 36;
    /// <summary>
    /// The pitch both swings the seat around the ball and tilts the camera, so the two stay in
    /// step. LookBelow is subtracted, so its negative value lifts the seat by 0.95.
    /// </summary>
    private const float CameraDistance = 16.4f, CameraPitch = 29, LookBelow = -0.95f;
    /// <summary>
    /// Companion takes its side and its pace from the sign and size of TowerSpeed: a positive one
    /// puts the pet at negative x, across from the friend.
    /// </summary>
    private const float BallLane = 1.75f, TowerSpeed = 48;

    /// <summary>Between the ball and us, so that both see his face.</summary>
    private const float TowardsBall = 203;

    private const int PolePieces = 15;

    /// <summary>From the ball.</summary>
    internal static readonly Vector3 CameraSeat = Vector3.Transform(new(0, 0, -CameraDistance), Angles3.ToRotation(CameraPitch, 0, 0))
        - new Vector3(0, LookBelow, 0);

    public static IEnumerable<SceneObject> Build()
    {
        // Rings and engine share this one material, so a change of its colour shows on the wedges
        // that use it. _hardSegmentColor holds the colour it starts with.
        var hard = new Material("Hard") { Colour = Palette.HarmDark };
        var camera = new OutputCamera { FieldOfView = FieldOfView };
        var cameraParent = new SceneObject("Camera Parent") { View(camera) };
        var stack = new Stack
        {
            _levels = RingSets.Levels(hard), _goalRing = Goal(), _defaultRotateSpeed = TowerSpeed,
            _softMaterials = Array.ConvertAll(TowerLook.All, static look => look.Soft), RingMaterial = TowerLook.All[0].Soft,
        };
        var friend = Friend(stack);
        var skies = Skies.Build();
        var engine = new PileDelveEngine
        {
            _backgrounds = skies, _stack = stack, _player = friend.Transform, _config = Rewards, _ballThumpSound = SoundBook.Bounce,
            _hardMaterial = hard, _hardSegmentColor = hard.Colour, _camera = camera, _defaultFov = FieldOfView, _boostFov = BoostFieldOfView,
        };
        // Must follow the camera and the engine, because the ball looks up the DivingCamera
        // through engine._camera. The link back is set two lines below, as neither can be complete
        // before the other.
        var ball = DelveBall.Build(engine, friend.Require<Animator>(), cameraParent.Transform);
        ball.Transform.LocalPosition = new(0, 0, -BallLane);
        engine._ball = ball;

        yield return new SceneObject("Engine") { engine };
        yield return new SceneObject("Press Input") { new PressInputEngine() };
        yield return cameraParent;
        yield return Ambience.Of(SoundBook.Breeze);
        foreach (var sky in skies) yield return sky;
        yield return new SceneObject("Tower") { stack, stack._goalRing.Object };
        yield return Pole();
        yield return friend;
        yield return new SceneObject("Chapter") { new Opening { Engine = engine } };
        yield return ball.Object;
    }

    /// <summary>The first three levels pay for the garden, the yard and the house of a new player. A deeper tower never pays less.</summary>
    public static readonly PileDelveRewardsConfig Rewards = new()
    {
        _levelsForRewardsDuringFirstLevels = 3, _levelsForRewards = 5, _experienceForLoss = 5,
        _rewardsForFirstLevels = [new(50, 38), new(50, 39), new(51, 40), new(51, 42), new(51, 45), new(51, 48)],
        _rewards = new(51, 52),
    };

    private static SceneObject View(OutputCamera camera) => new("Camera", CameraSeat, angles: new(CameraPitch, 0, 0)) { camera, new DivingCamera() };

    /// <summary>Beside the ball on the inner lane, where there are no spikes.</summary>
    private static SceneObject Friend(Stack tower)
    {
        const float scale = 0.86f, lane = 1.14f, aside = 0.84f;
        var friend = Figure.Create(Outfit.Player, "Friend");
        friend.Tag = "Player";
        // Puts him on a circle of radius 1.14: with 0.84 aside, z is about -0.77. The ball falls
        // further out, at 1.75.
        friend.Transform.LocalPosition = new(aside, 0, -MathF.Sqrt(lane * lane - aside * aside));
        friend.Transform.LocalAngles = new(0, TowardsBall, 0);
        friend.Transform.LocalScale = new(scale);
        friend.Add(new Animator(FriendMoves));
        friend.Add(new Rooting { Tower = tower });
        return friend;
    }

    /// <summary>
    /// Goal picks from these with i / 2 for segments 1, 3, 5 and 7, so there must be at least four.
    /// </summary>
    private static readonly PetKind[] Guests = [Pets.Penguin, Pets.Bunny, Pets.Fox, Pets.Panda];

    private static readonly StateTable Glad = new StateTable().Add("Happy", PetClips.Happy);

    /// <summary>
    /// Jump and Startle return to Watch by themselves, while Walk and Bounce last as long as their
    /// flag is on. Cheer and Lie have no way back of their own; only the moves from any state lead
    /// out of them.
    /// </summary>
    private static readonly StateTable FriendMoves = new StateTable()
        .Add("Watch", FigureClips.Idle)
        .Add("Jump", Rooting.Hop, next: "Watch")
        .Add("Startle", FigureClips.Hurt, next: "Watch")
        .Add("Cheer", FigureClips.Cheer)
        .Add("Lie", FigureClips.Lie)
        .Add("Walk", FigureClips.Walk).Go("Watch", "Walk", When.On("moving")).Go("Walk", "Watch", When.Off("moving"))
        .Add("Bounce", Rooting.Hop).Go("Watch", "Bounce", When.On("Bounce")).Go("Bounce", "Watch", When.Off("Bounce"))
        .GoFromAny("Lie", When.On("Dead"))
        .GoFromAny("Cheer", When.Trigger("Win"))
        .GoFromAny("Startle", When.Trigger("Startle"))
        .GoFromAny("Jump", When.Trigger("Jump"));

    /// <summary>
    /// Eight wedges of 45 degrees close the circle. The odd ones carry a flag and a guest as
    /// children, so these turn with the ring; 1 and 5 get red flags, 3 and 7 blue ones.
    /// </summary>
    private static Ring Goal()
    {
        var ring = new Ring();
        var goal = new SceneObject("Goal") { ring };
        for (int i = 0; i < 8; i++)
        {
            var segment = RingSets.GoalSegment(i);
            segment.Transform.LocalAngles = new(0, -45 * i, 0);
            if (i % 2 == 1) segment.Object.Add(Flag(i % 4 == 1 ? Palette.Red : Palette.Blue));
            if (i % 2 == 1) segment.Object.Add(Guest(Guests[i / 2]));
            goal.Add(segment.Object);
        }

        return ring;
    }

    /// <summary>Has waited at the bottom to see him come down.</summary>
    private static SceneObject Guest(PetKind kind)
    {
        // The place is relative to the wedge, which lies towards -z, so the half turn makes the
        // guest look outwards.
        var guest = Pet.Create(kind, name: "Guest");
        (guest.Transform.LocalPosition, guest.Transform.LocalAngles, guest.Transform.LocalScale) = (new(.42f, 0, -2.2f), new(0, 180, 0), new(1.25f));
        guest.Add(new Animator(Glad));
        guest.Add(new Spectator());
        return guest;
    }

    private static SceneObject Flag(Rgba colour) => new("Flag", position: new(-.6f, 0, -2.55f), scale: 0.62f) { Play.Flag.Drawn(colour) };

    /// <summary>Scenery without end: what the fall leaves behind above comes up again from below.</summary>
    /// <param name="depth">After so many units it repeats.</param>
    public static Returning Falling(float depth) => new() { Way = -Vector3.UnitY, Depth = depth, Behind = depth / 2 - CameraSeat.Y, Growth = 0 };

    private static SceneObject Pole()
    {
        // A piece holds two storeys, 2.8 units, so white and sand go on alternating from piece to
        // piece. Falling gets the full 15 * 2.8 = 42 as its depth; any other value would leave a
        // gap or an overlap where the pole repeats.
        const float step = 2 * DelveMeshes.PoleHeight, halfRing = DelveMeshes.Thickness / 2;
        var pole = new SceneObject("Pole") { Falling(PolePieces * step) };
        for (int i = 0; i < PolePieces; i++) pole.Add(new SceneObject("Piece", new Vector3(0, i * step - halfRing, 0)) { DelveMeshes.Pole.Drawn() });
        return pole;
    }
}
