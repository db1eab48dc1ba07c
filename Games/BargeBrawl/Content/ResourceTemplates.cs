/*
 * Defines what can be picked up from the water: wood, metal and persons. Wood and metal come from
 * the shared Thing and differ in name, type, foam and mesh, while Person is put together
 * separately, with a figure, a life ring and a waypoint target. All get a trigger from Touch, foam
 * from Foam and an Adrift that links the resource to its foam and waves. The root carries the
 * trigger, and a "Floating" child carries the look.
 */
namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.WaypointGuide;

/// <summary>What floats: logs, metal and people.</summary>
public static class ResourceTemplates
{
    /// <summary>Whoever's ring touches a raft has been reached.</summary>
    private const float Reach = .42f, RingReach = .64f;

    /// <summary>So much higher than their middles logs and metal float: else only a sliver would look out of the foam.</summary>
    public const float Draught = .05f;

    /// <summary>Dark: it has to be seen in white foam.</summary>
    private static readonly Rgba Iron = 0x5D6B9E;

    /// <summary>
    /// The mesh is passed as a function, so each log gets its own renderer.
    /// </summary>
    public static readonly Template<ResourceBehaviour> Wood =
        Thing("Wood", ResourceType.Wood, new(.49f, 1, .18f), static () => Rafting.Driftwood.Drawn());

    public static readonly Template<ResourceBehaviour> Metal =
        Thing("Metal", ResourceType.Metal, new(.25f, 1, .20f), static () => Rafting.Ingot.Drawn(Iron));

    public static readonly Template<ResourceBehaviour> Person = new(static () =>
    {
        // The ring hangs a little below the figure's origin and is also handed to Sailor, so both
        // must use this object.
        SceneObject marker = new("Marker"), ring = new("Ring", new Vector3(0, -.05f, 0)) { Waves.LifeRing.Drawn() };
        var figure = Sailors.Figure(out var paddle);
        var target = new WaypointGuideTarget { _marker = marker.Transform };
        // The wider RingReach replaces the default reach: .64 instead of .42, so a person is
        // touched from further off than a log.
        var (animator, coat, collider) = (new Animator(Sailors.Moves), new Coat(), Touch(RingReach));
        var person = new CharacterResourceBehaviour
        {
            _collider = collider, _type = ResourceType.Character, _mainCharacterMaterial = Teams.Player, _outline = coat, _animator = animator,
            _splashEffect = SeaEffects.Splash, _waypointGuideTarget = target,
        };
        var waves = new Afloat { Liveliness = 1.3f };
        var foam = Foam(new(.59f, 1, .55f));
        // The animator and coat go on the figure, not on the root, although the person component
        // on the root holds references to them.
        figure.Add(animator);
        figure.Add(coat);
        // Whether this is the captain is asked through a function, since the template serves
        // everybody and the answer belongs to the single person.
        return new("Person", layer: SeaLayers.Afloat)
        {
            person, target, collider, marker, new Unseated { Person = person },
            new Adrift { Resource = person, Foam = foam.Transform, Waves = waves },
            new Outlaw { Figure = figure }, new Stature { Person = person, Figure = figure.Transform },
            new Sailor
            {
                IsCaptain = () => person.IsMainCharacter, Animator = animator, Figure = figure, Ring = ring.Transform, Paddle = paddle.Transform
            },
            foam, new SceneObject("Floating") { waves, figure, ring },
        };
    });

    private static Template<ResourceBehaviour> Thing(string name, ResourceType type, Vector3 foamed, Func<MeshRenderer> draw) => new(() =>
    {
        var collider = Touch();
        var resource = new ResourceBehaviour { _collider = collider, _type = type };
        var waves = new Afloat();
        var foam = Foam(foamed);
        // Only the floating look is raised by Draught; trigger and foam stay at the root's height.
        // RaftTemplates subtracts the same constant where things are laid down, so change it with
        // both in mind.
        return new(name, layer: SeaLayers.Afloat)
        {
            resource, collider, new Adrift { Resource = resource, Foam = foam.Transform, Waves = waves }, foam,
            new SceneObject("Floating", new Vector3(0, Draught, 0)) { waves, draw() },
        };
    });

    /// <summary>
    /// A height of twice the radius leaves no straight part, so the capsule is a ball. As a trigger
    /// it pushes no raft away, and Refloating passes over it when it gathers coasts.
    /// </summary>
    private static CapsuleCollider Touch(float reach = Reach) =>
        new() { Radius = reach, Height = reach * 2, IsTrigger = true, Meets = SeaLayers.OnlyRafts };

    /// <summary>
    /// The size sits on the inner "Look", so that scaling the outer object, which Adrift holds,
    /// multiplies it instead of overwriting it.
    /// </summary>
    private static SceneObject Foam(Vector3 size)
    {
        var look = new SceneObject("Look") { Waves.Ripple.Airy(Weather.Halo) };
        look.Transform.LocalScale = size;
        return new("Foam") { look };
    }
}
