/*
 * Holds the templates from which the heaps are filled: six toys to collect, and a bomb. Toy and
 * Bomb both wrap Build in a function, which puts together the model, body, collider and Item of
 * one object. Heaps chooses toys by their index in All and adds the bomb by itself.
 */
namespace Quandrel.ShapeTwin.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What swims in the tub.</summary>
public static class Toys
{
    private const float Size = 1.12f, Mass = 5;

    private static readonly ParticleStyle Fizz = new()
    {
        Mesh = Play.PlainBall, Colours = [Palette.White, Palette.Pink, Palette.VioletLight, Palette.Yellow], Size = .26f, Speed = 7, Spread = 100,
        Gravity = 11, Life = .9f, Radius = .4f, Glow = .5f,
    };

    public static readonly Template<Item> Duck = Toy("Duck", BathToys.Duck, .36f), Whale = Toy("Whale", BathToys.Whale, .37f),
        Octopus = Toy("Octopus", BathToys.Octopus, .36f),
        Frog = Toy("Frog", BathToys.Frog, .36f), Boat = Toy("Boat", BathToys.Boat, .38f), Fish = Toy("Fish", BathToys.Fish, .34f, turn: 24);

    /// <summary>Not to be picked: it throws the others about, and brings up what lay below.</summary>
    public static readonly Template<Item> Bomb = new(static () => Build("Bomb", BathToys.Bomb, .4f, Item.ItemType.Bomb));

    /// <summary>
    /// Static fields are filled from top to bottom, so this must stay below the six templates or it
    /// would hold nulls. The order counts too: Heaps begins at index level * 5 % 6, so the second
    /// heap starts with Fish. The bomb stays out, or it could become an objective.
    /// </summary>
    public static readonly Template<Item>[] All = [Duck, Whale, Octopus, Frog, Boat, Fish];

    private static readonly Template Blast = new(static () => new("Blast") { new Particles { Style = Fizz, Burst = 46, IsPassing = true } });

    private static Template<Item> Toy(string kind, MeshRecipe look, float radius, float turn = 0) =>
        new(() => Build(kind, look, radius, Item.ItemType.Collectable, turn));

    /// <param name="turn">Degrees by which it shows its side in the row.</param>
    private static SceneObject Build(string kind, MeshRecipe look, float radius, Item.ItemType type, float turn = 0)
    {
        var drawn = look.Drawn();
        drawn.OutlineWidth = 3;
        drawn.OutlineColour = Palette.Ink;
        var model = new SceneObject("Model", scale: Size) { drawn };
        // The scale of the model doesn't reach the collider, which sits on the parent, so the
        // radius is scaled here: .36 becomes about .40.
        var collider = new SphereCollider { Radius = radius * Size };
        var body = new Body { Mass = Mass, SpinDrag = .5f, Drag = .1f, Friction = .5f, Bounce = .12f };
        // The item gets the very instances that are added to the object below. Others work through
        // them: TakesABow moves the model, Trio recolours the outline, and a disabled collider
        // marks a toy as picked.
        var item = new Item
        {
            ItemID = kind, Type = type, _collider = collider, _outline = drawn, Model = model, Body = body, _menuRotation = new(34, turn, 0),
            _selectedOutlineWidth = 9,
            _explosionEffect = type == Item.ItemType.Bomb ? Blast : null,
        };
        return new(kind)
        {
            item, body, collider, new ItemCollider { MyItem = item }, model,
        };
    }
}
