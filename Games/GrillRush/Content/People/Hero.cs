/*
 * Assembles the player: the hero himself, the point the camera watches and two cameras, all handed
 * to one engine component on the root. Hero, View, Zoom and Follow are siblings, so the hero's
 * turns do not carry the other objects along. Overlook moves View relative to the hero, and the
 * follow camera is tied to View, while the zoom camera is tied to the hero directly. Build makes
 * many parts ahead of the tree, because they are placed in it and also handed to the component
 * that drives them.
 */
namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GrillRush.Animations;
using Quandrel.GrillRush.PlayerCharacter;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.WaypointGuide;

/// <summary>The player.</summary>
internal static class Hero
{
    private const float ZoomDistance = 20, Radius = 0.33f;

    /// <summary>Among so many, he is the one whom one looks at.</summary>
    private const float Size = 1.16f;

    /// <summary>
    /// What the cameras look at, from the feet. Above the player lies the top bar, so he stands a little low in the picture.
    /// </summary>
    private static readonly Vector3 Ahead = new(0.2f, 0.5f, 1.5f), Shown = new(0.2f, 0.5f, 0.3f);

    private static readonly ParticleStyle Dust = new()
    {
        Mesh = Diner.Puff, Pass = DrawPass.Soft, Size = 0.26f, Speed = 0.5f, Spread = 70, Gravity = -0.3f, Life = 0.5f, Radius = 0.2f,
        Rate = 22, Growth = 1.8f,
        Colours = [new Rgba(255, 255, 255, 150), new Rgba(255, 230, 120, 160)],
    };

    private static readonly ParticleStyle Notes = new()
    {
        Mesh = Diner.Note, Size = 0.55f, Speed = 6.5f, Spread = 28, Gravity = 14, Life = 1.1f, Radius = 0.3f, Spin = 500,
    };

    /// <summary>
    /// A star lives 0.9 seconds, within the 1.2 that the upgrade effect gives to Passing; a longer
    /// life here needs a longer time there.
    /// </summary>
    private static readonly ParticleStyle Stars = new()
    {
        Mesh = Treasure.StarShape, Size = 0.5f, Speed = 4.4f, Spread = 70, Gravity = 5, Life = 0.9f, Radius = 0.5f, Glow = 0.4f,
    };

    public static SceneObject Build(IReadOnlyList<DoorTriggerBehaviour> doors)
    {
        var figure = Figure.Create(Outfit.Player, "Figure");
        var animator = new Animator(Moves.Hero, Moves.Hands);
        figure.Add(animator);
        figure.Add(new FeetPace { Moving = "speed" });
        // As a child of the figure it is scaled by Size with him. It starts inactive, and the
        // engine gets hold of it.
        var backpack = new SceneObject("Backpack", position: new(0, 0.62f, -0.36f), active: false) { Diner.Backpack.Drawn(Palette.Red) };
        figure.Add(backpack);

        // Turning is locked, so a push moves him without spinning him. ElbowRoom adds to this
        // body's velocity.
        var body = new Body { Locked = Axes.Turn };
        var behaviour = new GrillRushPlayerCharacterBehaviour { _animator = animator, _rigidbody = body };
        // What he carries hangs here: the engine stacks on its transform, and Bearing gets the
        // object. It lies inside Skin, so the stack is scaled by 1.16 along with the figure.
        var load = figure.Find("Rig/Load")!;
        var target = new SceneObject("Purse", position: new(0, 0.45f, 0));
        var bearing = new Bearing { Walker = body, Neck = figure.FindDeep("Neck")!.Transform, Load = load };
        var speed = new SceneObject("Speed Effect", position: new(0, 0.15f, 0), active: false) { new Particles { Style = Dust, IsEmitting = true } };
        var money = new Particles { Style = Notes };
        var upgrade = new SceneObject("Upgrade Effect", position: new(0, 0.6f, 0), active: false)
        {
            new Particles { Style = Stars, Burst = 18 }, new Passing { Seconds = 1.2f },
        };
        // Needle and compass need each other: the compass takes the needle's transform, and the
        // arrow on the needle takes the compass. So the needle is made empty, then the compass,
        // and the arrow comes last.
        var needle = new SceneObject("Needle", position: new(0, 0.12f, 0), active: false);
        var compass = new WaypointGuideCompass { _compassNeedle = needle.Transform, _hideDistance = 1.8f, _showDistance = 2.2f };
        // The white copy is 1.3 times as large and lies 0.07 lower, so it shows as a rim around
        // the arrow.
        needle.Add(new SceneObject("Arrow", scale: 0.7f)
        {
            GuidingArrow.Drawn(), new AheadOfHim { Compass = compass },
            new SceneObject("Edge", new Vector3(0, -0.07f, 0.01f), Vector3.Zero, 1.3f) { GuidingArrow.Drawn(Palette.White) },
        });
        var voices = new SoundSource();
        // The tag belongs here and not on the root named "Player": ElbowRoom looks for it and
        // takes the Body from the same object. Body and capsule lie outside Skin, so Size changes
        // his looks but not the room he takes up.
        var hero = new SceneObject("Hero", layer: Layers.Player, tag: "Player")
        {
            new WalkAgent { Radius = Radius, Priority = 0 },      // it never goes anywhere by itself, but the others walk around it
            voices, new Ears { Source = voices },
            body, new CapsuleCollider { Radius = Radius, Height = 1.5f, Centre = new(0, 0.749f, 0) }, behaviour, compass,
            new SceneObject("Skin", scale: Size)
            {
                bearing, figure, new ContactShade { Radius = 0.39f },
            }, target, speed,
            new SceneObject("Money", position: new(0, 0.9f, 0)) { money }, upgrade, needle,
        };
        // Set before the view is made, as Overlook takes its first position from his.
        hero.Transform.LocalPosition = FloorPlan.GameStart;
        var view = new SceneObject("View") { new Overlook { Player = hero.Transform, Compass = compass } };
        var follow = Shot(view.Transform, Ahead, FloorPlan.CameraDistance);
        var zoom = Shot(hero.Transform, Shown, ZoomDistance);
        return new("Player")
        {
            new GrillRushPlayerCharacterEngine
            {
                // Backpack, speed effect and upgrade effect were built inactive, so they stay
                // unseen until somebody switches them on through references like these.
                _characterBehaviour = behaviour, _followCharacterCamera = follow, _zoomCamera = zoom, _waypointGuideCompass = compass,
                _backpack = backpack,
                _movementSpeedEffect = speed, _upgradeEffect = upgrade, _moneyParticles = money, _doors = doors, _moneyTemplate = Goods.Bill,
                _moneyTarget = target.Transform,
                _stackParent = load.Transform, _burgerOffset = Goods.BurgerHeight, _trashOffset = Goods.TrashHeight,
                _burgerBoxOffset = Goods.BoxHeight, _burgerBoxSetback = 0,
            },
            hero, view, new SceneObject("Zoom", angles: new(FloorPlan.CameraHeight, FloorPlan.CameraHeading, 0))
            {
                zoom, new ShowsTheWay { Shot = zoom, Player = hero.Transform },
            },
            new SceneObject("Follow", angles: new(FloorPlan.CameraHeight, FloorPlan.CameraHeading, 0)) { follow },
        };
    }

    /// <summary>
    /// Sets the camera back from the point it looks at, along its line of sight. With a distance of
    /// 20 it stands 20 metres before Shown, which therefore falls in the middle of the picture.
    /// This holds only while the object that carries the camera has the same height and heading
    /// angles, as Zoom and Follow do.
    /// </summary>
    private static VirtualCamera Shot(Transform target, Vector3 aim, float distance) => new()
    {
        Follow = target, FieldOfView = FloorPlan.FieldOfView,
        FollowOffset = aim - Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(FloorPlan.CameraHeight, FloorPlan.CameraHeading, 0)) * distance,
    };
}
