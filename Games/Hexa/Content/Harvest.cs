/*
 * Makes trees, rocks and crystals, and the pieces they leave when harvested. Source builds the
 * body they share and gets the template of its piece and the look of its chips; TreeOf adds size
 * and bowing on top. Piece builds what is picked up, with Floating to keep it at the height of
 * land or sea.
 */
namespace Quandrel.HexIsland;

using System.Numerics;
using Hexa;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What can be harvested, and the pieces that fly out of it.</summary>
public static class Harvest
{
    private static readonly Template<WorldResource> Log = new(static () => Piece(ResourceType.Wood, Timber.Billet.Drawn(), .62f)),
        Stone = new(static () => Piece(ResourceType.Stone, Nature.Pebble.Drawn(), .9f)),
        Gem = new(static () => Piece(ResourceType.Gem, Treasure.Amber.Drawn(), .85f));

    public static readonly Template Tree = TreeOf(Nature.Pine);

    public static readonly Template Rock =
        new(static () => Source("Rock", Nature.Rock.Drawn(), 5, Stone, Chips(Nature.Pebble, Palette.StoneLight, Palette.Stone)));

    public static readonly Template Crystal =
        new(static () => Source("Crystal", Nature.Crystal.Drawn(0xFFA62E), 4, Gem, Chips(Treasure.Amber, Rgba.White)));

    /// <param name="size">Beside a pine's.</param>
    public static Template TreeOf(MeshRecipe look, float size = 1) => new(() =>
    {
        // The look's name becomes the object's, and HarvestTool goes by it: "Pine" brings out the
        // axe, another name the pickaxe.
        var tree = Source(look.Name, look.Drawn(), 5, Log, Chips(Timber.Splinter, Palette.WoodLight, Palette.Leaf));
        // Only the model is scaled, so a small or large tree keeps the colliders and the shade of
        // a pine.
        tree.Find("Model")!.Transform.LocalScale = new(size);
        tree.Add(new Bowing { Look = tree.Find("Model/Model Rotator/Look")!.Transform });
        return tree;
    });

    /// <summary>
    /// TreeOf looks up "Model/Model Rotator/Look", so these names and their nesting must stay. The
    /// solid core of .26 is thinner than the trigger of .5, which lets the player come within the
    /// trigger.
    /// </summary>
    private static SceneObject Source(string name, MeshRenderer look, float health, Template<WorldResource> piece, ParticleStyle chips)
    {
        Particles flying = new() { Style = chips };
        return new(name)
        {
            new Harvestable { health = health, damageParticles = flying, resourceTemplate = piece },
            new SphereCollider { IsTrigger = true, Radius = .5f, Centre = new(0, .4f, 0) }, new ContactShade { Radius = .55f },
            new SceneObject("Chips", new Vector3(0, .6f, 0)) { flying },
            new SceneObject("Solid") { new CapsuleCollider { Radius = .26f, Height = 2, Centre = new(0, .9f, 0) } },
            new SceneObject("Model") { new SceneObject("Model Rotator") { new SceneObject("Look") { look } } },
        };
    }

    /// <summary>
    /// Floating requires a WorldResource on its own object, so the two belong together here.
    /// </summary>
    private static SceneObject Piece(ResourceType type, MeshRenderer mesh, float size) => new("Piece")
    {
        new WorldResource { type = type }, new SphereCollider { IsTrigger = true, Radius = .9f }, new Floating(),
        new SceneObject("Look", new Vector3(0, .2f, 0), angles: default, scale: size) { mesh },
    };

    private static ParticleStyle Chips(MeshRecipe mesh, params Rgba[] colours) => new()
    {
        Mesh = mesh, Colours = colours, Size = mesh == Timber.Splinter ? .15f : .14f, SizeSpread = .5f, Speed = 2.6f, Spread = 80, Gravity = 10,
        Life = .32f, Radius = .3f,
    };
}
