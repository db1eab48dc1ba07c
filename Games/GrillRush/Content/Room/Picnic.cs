/*
 * Builds a small scene on the lawn from ready figures and food, under one parent that is placed
 * and turned as a whole. Guest is a helper of its own: it seats a figure that it is given and puts
 * a burger in its hands.
 */
namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Neighbours who can't wait: across from the door they grill on the lawn.</summary>
internal static class Picnic
{
    private const float Seat = 0.36f;

    private static readonly Vector3 Place = new(-2.1f, 0, -12.4f);

    private static readonly StateTable Eating = new StateTable().Add("Eating", FigureClips.Eat);

    /// <summary>Checked, 2.5 by 2.</summary>
    public static readonly MeshRecipe Blanket = new("Picnic Blanket", 300, static () =>
    {
        // The ground sheet shows as a border of 0.1 around the checks and lies 0.008 below them,
        // so that they do not flicker.
        var blanket = Kit.Sheet(2.7f, 2.2f, 1, 1).At(0, -0.008f, 0).Paint(0xF2605C);
        for (int x = 0; x < 5; x++)
            for (int z = 0; z < 4; z++)
                blanket.Add(Kit.Sheet(0.5f, 0.5f, 1, 1).At((x - 2) * 0.5f, 0, (z - 1.5f) * 0.5f).Paint((x + z) % 2 == 0 ? (Rgba)0xFF7F7A : 0xFFF6E8));
        return blanket;
    });

    public static SceneObject Build()
    {
        var grill = Kitchenware.Barbecue();
        grill.Transform.LocalPosition = new(0.4f, 0, 0.2f);
        var hungry = BurgerFriends.Neighbour(9, new(0.95f, 0, 0.1f));
        hungry.Transform.LocalAngles = new(0, 180, 0);
        // Everything within is placed as if one looked straight at it; the parent turns it all to
        // the camera's heading.
        var picnic = new SceneObject("Picnic", Place, new(0, FloorPlan.CameraHeading, 0))
        {
            grill, hungry,
            new SceneObject("Blanket", position: new(0.1f, 0.02f, -1.5f)) { Blanket.Airy() },
            new SceneObject("Burgers", new Vector3(-0.5f, 0.02f, -1.4f), default, 1.5f) { Kitchen.Burger.Drawn() },
            new SceneObject("Fries", new Vector3(0.1f, 0.02f, -1.1f), new(0, 30, 0), 1.7f) { Kitchen.Fries.Drawn() },
            new SceneObject("Drink", new Vector3(0.75f, 0.02f, -1.25f), default, 1.6f) { Kitchen.Drink.Drawn() },
        };
        var dog = Pet.Create(Pets.Dog, name: "Dog");
        (dog.Transform.LocalPosition, dog.Transform.LocalAngles) = (new(0.55f, 0.02f, -1.95f), new(0, 250, 0));
        picnic.Add(dog);
        return picnic;
    }

    /// <summary>Sits and eats.</summary>
    public static SceneObject Guest(SceneObject guest, float x)
    {
        (guest.Transform.LocalPosition, guest.Transform.LocalAngles) = (new(x, Seat, -0.1f), new(0, 180 - x * 20, 0));
        // The place and turn set above replace the figure's own: at x = 0.5 it is turned by 170
        // degrees, at -0.5 by 190.
        guest.Add(new Animator(Eating, Moves.FullHands));
        // The figure must have this child, or the call throws.
        guest.Find("Rig/Load")!.Add(Goods.Burger.Create());
        return guest;
    }
}
