/*
 * Puts together the player's character: a figure with a carrier on its hips, the body that moves
 * and collides, and the engine that is given both. The parts are made first and then wired to each
 * other, as several of them are shared: the animator serves behaviour and facing, the stack fills
 * the load on the carrier, and the cheers, haste and compass hang on the body but are handed to
 * the engine. Other code finds the body by its tag and the needle by its name.
 */
namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.WaypointGuide;
using Quandrel.TimberFell.PlayerCharacter;
using Quandrel.TimberFell.PowerUp;
using Quandrel.TimberFell.Trees;
using Quandrel.TimberFell.WoodLogs;

/// <summary>The player's character with an axe in its hand and a carrier on its back.</summary>
public static class Lumberjack
{
    /// <summary>What shows him the way.</summary>
    public const string Needle = "Needle";

    /// <summary>Where his hips carry the load.</summary>
    public static readonly Vector3 Back = new(0, 0.12f, -0.52f);

    /// <summary>
    /// Grasp is the radius of the trigger that reaches for logs, wider than the body's .34.
    /// </summary>
    private const float Middle = 0.7f, Grasp = 0.8f;

    /// <summary>How deep the body stands in the floor, so that it is carried from the first step on.</summary>
    private const float Sole = 0.001f;

    /// <summary>
    /// The highest capacity index is 8, the last of nine values; a value more or less needs another
    /// index.
    /// </summary>
    private static readonly PlayerCharacterConfig Abilities = new()
    {
        _strengthValues = [10, 13, 17, 21, 26, 32, 39, 47], _strengthIncreasePerLevel = 9,
        _capacityValues = [12, 17, 22, 28, 34, 40, 47, 54, 60], _capacityIncreasePerLevel = 6, _maxCapacityLevelIndex = 8,
    };

    private static readonly ParticleStyle Cheers = new()
    {
        Mesh = Treasure.StarShape, Colours = [Palette.YellowLight, Palette.White, Palette.Mint], Glow = 0.6f, Size = 0.36f, Speed = 5.5f,
        Spread = 70, Gravity = 8, Life = 0.9f,
        Radius = 0.4f,
    };

    private static readonly ParticleStyle Haste = new()
    {
        Mesh = Diner.Puff, Pass = DrawPass.Soft, Colours = [new Rgba(255, 255, 255, 150), new Rgba(255, 230, 120, 160)], Size = 0.3f, Speed = 0.5f,
        Spread = 70, Gravity = -0.3f, Life = 0.5f, Growth = 1.8f,
        Radius = 0.25f, Rate = 22,
    };

    public static SceneObject Build(TreeEngine trees, SoundGeneratorBehaviour sounds, out SceneObject body, out WoodLogCollectionStack stack)
    {
        var figure = Figure.Create(Outfit.Player, "Lumberjack");
        var animator = LumberjackMoves.Animator();
        var load = new SceneObject("Load", Vector3.Zero);
        var pack = new SceneObject("Pack", Vector3.Zero) { load };
        // Pack and load are two objects because two parts work on them: the stack lays logs into
        // the load, StackFeel is given the pack around it. On the hips both follow the figure's
        // moves.
        var carrier = new SceneObject("Carrier", Back) { Lumberyard.Carrier.Drawn(), pack };
        figure.Find("Rig/Hips")!.Add(carrier);
        figure.Add(animator);
        figure.Add(new FeetPace());
        figure.Add(new ContactShade { Radius = 0.5f, Floor = 0 });

        // A lambda can't capture an out parameter, so the count below is read through this local.
        var carried = stack = new WoodLogCollectionStack
        {
            _stackRoot = load.Transform, _heightPerItem = Timber.StackRise, _secondRowOffset = -Timber.StackStep
        };
        var detector = new PowerUpTriggerDetector();
        var rigid = new Body { Locked = Axes.Turn };
        // The axe comes with scale 0 and can't be seen until something makes it grow.
        var behaviour = new PlayerCharacterBehaviour
        {
            _animator = animator, _rigidbody = rigid, _powerUpTriggerDetector = detector,
            _axeTemplate = new(static () => new("Axe", Vector3.Zero, new(0, 35, 0), scale: 0) { Tools.Axe.Drawn() }),
        };
        figure.Add(new PlayerCharacterAnimationEvents { _playerCharacter = behaviour });
        // LeadingArrows looks for the needle under the player and for Arrow under the needle, so
        // these names and this nesting must stay. The larger white arrow lies a little lower and
        // shows as a rim.
        var needle = new SceneObject(Needle, new Vector3(0, 0.12f, 0), active: false)
        {
            new SceneObject("Arrow", scale: 0.62f)
            {
                new OutOfSight(), new BeyondHat(),
                GuidingArrow.Drawn(),
                new SceneObject("Edge", new Vector3(0, -0.07f, 0.01f), Vector3.Zero, 1.3f) { GuidingArrow.Drawn(Palette.White) },
            },
        };
        var compass = new WaypointGuideCompass { _compassNeedle = needle.Transform };
        var cheers = new Particles { Style = Cheers };
        // It emits from the start, but its object is inactive: switching that on and off is what
        // shows the haste.
        var haste = new SceneObject("Haste", new Vector3(0, 0.2f, 0), active: false) { new Particles { Style = Haste, IsEmitting = true } };
        var facing = new Facing
        {
            Character = behaviour, Trees = trees, Moves = animator, Hips = figure.Find("Rig/Hips")!.Transform,
            Neck = figure.FindDeep("Neck")!.Transform, Arm = figure.FindDeep("Arm.R")!.Transform, Carrier = carrier.Transform,
        };
        // The capsule is 1.5 high with its centre at .749, so its lower end is at -.001. The
        // figure stands in Skin beside the needle and the effects, so what is done to Skin alone
        // leaves them as they are.
        body = new SceneObject("Body", layer: Layers.Player, tag: "Player")
        {
            rigid, new CapsuleCollider { Radius = 0.34f, Height = 1.5f, Centre = new(0, 0.75f - Sole, 0) }, behaviour, detector, compass,
            new SceneObject("Skin") { facing, figure },
            new SceneObject("Reach") { stack, new CapsuleCollider { Radius = Grasp, Height = 2, Centre = new(0, 0.8f, 0), IsTrigger = true } },
            new SceneObject("Cheers", new Vector3(0, Middle, 0)) { cheers },
            new StackFeel { Load = pack.Transform, Count = () => carried.Count.CurrentValue, Sounds = sounds },
            needle, haste,
        };
        // The companion is a sibling of the body, not its child, so it isn't carried along when
        // the body moves.
        return new SceneObject("Player Character")
        {
            new PlayerCharacterEngine
            {
                _playerCharacterConfig = Abilities, _playerCharacterBehaviour = behaviour, _woodLogCollectionStack = stack,
                _upgradeParticleSystem = cheers,
                _waypointGuideCompass = compass, _powerupEffect = haste,
            },
            body, Companion.Build(figure),
        };
    }
}
