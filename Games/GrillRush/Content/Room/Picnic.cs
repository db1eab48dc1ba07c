namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Neighbours who can't wait: they have brought their burgers, and eat them on a bench across from the door.</summary>
internal static class Picnic
{
    private const float Seat = 0.36f, Apart = 0.45f, BenchSize = 1.1f;

    private static readonly Vector3 Place = new(-2.1f, 0, -12.4f);

    private static readonly StateTable Eating = new StateTable().Add("Eating", FigureClips.Eat);

    /// <summary>Checked, 2.5 by 2.</summary>
    public static readonly MeshRecipe Blanket = new("Picnic Blanket", 300, static () =>
    {
        var blanket = Kit.Sheet(2.7f, 2.2f, 1, 1).At(0, -0.008f, 0).Paint(0xF2605C);
        for (int x = 0; x < 5; x++)
            for (int z = 0; z < 4; z++)
                blanket.Add(Kit.Sheet(0.5f, 0.5f, 1, 1).At((x - 2) * 0.5f, 0, (z - 1.5f) * 0.5f).Paint((x + z) % 2 == 0 ? (Rgba)0xFF7F7A : 0xFFF6E8));
        return blanket;
    });

    public static SceneObject Build()
    {
        var picnic = new SceneObject("Picnic", Place, new(0, FloorPlan.CameraHeading, 0))
        {
            Scenery.Stand(Town.Bench, 0, 0, 0, BenchSize, 0.9f, 0.5f),
            new SceneObject("Blanket", position: new(0.1f, 0.02f, -1.5f)) { Blanket.Airy() },
            new SceneObject("Burgers", new Vector3(-0.5f, 0.02f, -1.4f), default, 1.5f) { Kitchen.Burger.Drawn() },
            new SceneObject("Fries", new Vector3(0.1f, 0.02f, -1.1f), new(0, 30, 0), 1.7f) { Kitchen.Fries.Drawn() },
            new SceneObject("Drink", new Vector3(0.75f, 0.02f, -1.25f), default, 1.6f) { Kitchen.Drink.Drawn() },
            Guest(Figure.Create(Outfit.Guest(4)), -Apart), Guest(Figure.Create(Outfit.Guest(9)), Apart),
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
        guest.Add(new Animator(Eating, Moves.FullHands));
        guest.Find("Rig/Load")!.Add(Goods.Burger.Create());
        return guest;
    }
}
