/*
 * Assembles trees as a spot with two children, the standing tree and its hidden stump. Tree and
 * Golden both go through Build, which gets the crowns and feet from Body and wires colliders,
 * particles and flash into TreeBehaviour and TreeFeel. Golden then hangs its light, picture and
 * gleam on the finished standing tree, so it depends on the order of children that Build and Body
 * set.
 */
namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.TimberFell.PowerUp;
using Quandrel.TimberFell.Trees;

/// <summary>Trees that can be felled, and what is left of them.</summary>
public static class TreeParts
{
    /// <summary>From how far away the axe reaches.</summary>
    private const float Reach = 1.6f, Trunk = 0.27f;

    /// <summary>A felled wood is full of them.</summary>
    private const float StumpSize = .8f;

    private static readonly Rgba[] FreshWood = [0xFFC070, 0xEFA04A, 0xFFE0A8];

    /// <summary>Small, or those of a hard blow would hide who strikes it.</summary>
    private static readonly MeshRecipe Chip = new("Wood Chip", 50, static () => Kit.Box(.42f, .12f, .22f, .04f, 1).At(0, -.06f, 0).TintA());

    public static readonly ParticleStyle Chips = new()
    {
        Mesh = Chip, Colours = FreshWood, Size = 0.2f, SizeSpread = 0.5f, Speed = 3.8f, Spread = 62, Gravity = 13, Life = 0.75f,
        Radius = 0.2f, Spin = 900,
    };

    private static readonly ParticleStyle Leaves = new()
    {
        Mesh = Timber.Splinter, Size = 0.11f, SizeSpread = 0.3f, Speed = 1.9f, Spread = 120, Gravity = 2.4f, Drag = 0.5f, Life = 1.5f, Radius = 0.7f,
        Spin = 260,
    };

    /// <param name="crowns">One for each state of damage.</param>
    /// <param name="leaves">What flutters down at each blow.</param>
    public static SceneObject Tree(TreeKind kind, MeshRecipe[] crowns, Rgba[] leaves, Vector3 place, float size) =>
        Build(kind.Name, state => Crown(crowns[state], kind.Wood, 1), kind.Wood, leaves, place, size, kind.Index, null);

    /// <summary>Gleams from afar, and leaves the present whose picture hangs in its crown: nobody shall take it for gold.</summary>
    public static SceneObject Golden(PowerUpType present, Vector3 place)
    {
        // The crown shrinks by 0.1 with each state of damage: 1.04, 0.94, 0.84 and so on. Type 0
        // is the place of Birch in TreeKind.All, so a golden tree shares that index.
        var tree = Build("Golden Tree", static state => Crown(Timber.GoldenCrown, Timber.Gold, 1.04f - state * 0.1f), Timber.Gold,
            [0xFFD257, 0xFFF2A6, 0xFFC62E], place, 1.12f, 0, present);
        var light = new SceneObject("Light");
        // Smaller Z is nearer to the camera: the rays at 0.7 lie behind the crown, the picture at
        // -0.2 before it.
        light.Add(WorldPanel.With("Rays", new RaysFace { Count = 11, Near = new(255, 236, 140, 120), TurnsPerSecond = 0.04f },
            new(430, 430), new(0, 1.5f, 0.7f), facesCamera: false));
        // Any present other than StrengthBoost shows the bolt, so a new type needs its own case
        // here.
        var promise = WorldPanel.With("Present", new Image { Sprite = present == PowerUpType.StrengthBoost ? "Fist" : "Bolt", Shadow = .3f },
            new(88, 88), new(0, 1.5f, -.2f));
        promise.Require<WorldPanel>().Nearness = 1;
        light.Add(promise);
        light.Add(new SceneObject("Gleam", new Vector3(0, 1.5f, 0))
        {
            new Particles
            {
                Style = new()
                {
                    Mesh = Treasure.StarShape, Colours = [0xFFFFFF, 0xFFF6C2], Glow = 1, Size = 0.32f, Speed = 0.5f, Spread = 180, Radius = 0.8f,
                    Gravity = -0.3f,
                    Rate = 8, Life = 1.5f, Spin = 90,
                },
                IsEmitting = true,
            },
        });
        // Build puts the standing tree first and the stump second. Were they swapped, the light
        // would hang on the stump.
        var standing = tree.Children[0];
        standing.Add(light);
        // Takes the first renderer under Model, counting on Body to add state 0 first. Light is
        // passed as one object, so rays, picture and gleam go together.
        standing.Add(new Shine { Crown = standing.Find("Model")!.GetAllInChildren<MeshRenderer>(true)[0], Light = light });
        return tree;
    }

    private static SceneObject Crown(MeshRecipe mesh, (Rgba Bark, Rgba Marks) wood, float size) =>
        new("Crown", scale: size) { mesh.Drawn(wood.Bark, wood.Marks) };

    /// <summary>A crown and a foot for each state of damage.</summary>
    private static (SceneObject Model, SceneObject Feet, SceneObject[] States) Body(Func<int, SceneObject> crownOf, (Rgba Bark, Rgba Marks) wood)
    {
        // Model has its origin at the height of the notch, Feet at the ground. They are separate
        // objects, so the part above the cut can move without the part below.
        var (model, feet) = (new SceneObject("Model", new Vector3(0, Timber.Notch, 0)), new SceneObject("Feet"));
        var states = new SceneObject[Timber.States];
        for (int i = 0; i < states.Length; i++)
        {
            // Only state 0 starts active. A foot is no child of its crown, so FootOfCrown gets a
            // reference to it to link the two.
            var foot = new SceneObject("Foot", Vector3.Zero, active: i == 0) { Timber.Feet[i].Airy(wood.Bark, wood.Marks) };
            feet.Add(foot);
            states[i] = new("State " + i, Vector3.Zero, active: i == 0) { crownOf(i), new FootOfCrown { Foot = foot } };
            model.Add(states[i]);
        }

        return (model, feet, states);
    }

    private static SceneObject Build(
        string name, Func<int, SceneObject> crownOf, (Rgba Bark, Rgba Marks) wood, Rgba[] leaves, Vector3 place, float size, int type,
        PowerUpType? present)
    {
        var (chips, crumbs) = (new Particles { Style = Chips }, new Particles { Style = Chips, StartColour = FreshWood[0] });
        var falling = new Particles { Style = Leaves with { Colours = leaves } };
        // The spot is scaled by size, so the radius is divided by it to keep the reach the same
        // for all trees: at 1.12 it is about 1.43 here and 1.6 in the world. The trunk's radius
        // below is not divided and grows with the tree.
        var reach = new CapsuleCollider { Radius = Reach / size, Height = 4, Centre = new(0, 1, 0), IsTrigger = true };
        var (model, feet, states) = Body(crownOf, wood);
        var stump = new SceneObject("Stump", active: false)
        {
            new SceneObject("Wood", scale: StumpSize) { Timber.Stump.Drawn(wood.Bark, wood.Marks) }, new ContactShade { Radius = 0.45f },
        };
        // Golden and power-up both come from present, so a tree is golden exactly when it has
        // something to leave.
        var tree = new TreeBehaviour
        {
            _modelContainer = model.Transform, _damageParticles = chips, _subDamageParticles = crumbs, _damageStates = states, _trigger = reach,
            _isGolden = present is not null, _powerUp = present, _treeTypeIndex = type,
        };
        var jolt = new ImpulseSource { Strength = new(0.02f, -0.05f, 0), Seconds = 0.22f };
        var flash = WorldPanel.With("Flash", new RaysFace { Count = 7, Near = new(255, 244, 170, 255) }, new(64, 64),
            new(0, Timber.Notch + 0.05f, -0.24f));
        flash.Require<WorldPanel>().Nearness = 0.1f;       // trees behind him flash behind him
        // TreeFeel switches the flash on at each blow and off when its tween ends.
        flash.SetActive(false);
        // The solid collider has its own object, so that TreeFeel can switch it off on felling
        // while the standing tree stays active.
        var trunk = new SceneObject("Trunk") { new CapsuleCollider { Radius = Trunk, Height = 2, Centre = new(0, 1, 0) } };
        var standing = new SceneObject(name)
        {
            tree, reach, model, feet, jolt, new ContactShade { Radius = 0.85f },
            new SceneObject("Chips", new Vector3(0, Timber.Notch, 0)) { chips, new SceneObject("Crumbs") { crumbs } },
            new SceneObject("Leaves", new Vector3(0, 1.5f, 0)) { falling },
            trunk, flash,
        };
        standing.Add(new TreeFeel { Tree = tree, Leaves = falling, Jolt = jolt, Flash = flash, Feet = feet, Trunk = trunk, Stump = stump });
        // The stump is a sibling of the standing tree, not its child: TreeFeel shows it when the
        // standing tree is switched off, and a child would vanish along with it.
        return new(name + " Spot", place, default, size) { standing, stump };
    }
}
