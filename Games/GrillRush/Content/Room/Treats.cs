/*
 * Sets out burgers as decoration: a heap for the counter, one for a table, and a single burger for
 * a pet. Both heaps come from Heaped and share one mesh. Only the one on a table changes later:
 * ClearsForGuests reads the state of its table on each update and shrinks or regrows the heap.
 */
namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GrillRush.Economy;
using Quandrel.Runtime;

/// <summary>Burgers that are not for sale: they make hungry.</summary>
internal static class Treats
{
    private const float OnCounter = 1.3f, OnTable = 1.2f, ForPet = 1.05f;

    private static readonly Vector3 BeforePaws = new(0, 0, 0.5f);

    /// <summary>Four on a plate, 0.9 wide.</summary>
    private static readonly MeshRecipe Heap = new("Burger Heap", 1300, static () =>
    {
        const float apart = 0.24f;
        var heap = new Shape(Kit.Lathe([(0, 0, 0), (0.4f, 0, 0), (0.47f, 0.035f, 0), (0, 0.035f, 0)], 20, null, 1).Paint(Palette.White));
        // Three lie at 60, 180 and 300 degrees, each 0.24 from the middle; the fourth rests on
        // them, one burger higher.
        for (int i = 0; i < 3; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / 3);
            heap.Add(Kitchen.PlainBurger.Shape().At(sin * apart, 0.03f, cos * apart));
        }

        return heap.Add(Kitchen.PlainBurger.Shape().At(0, 0.03f + Goods.BurgerHeight, 0));
    });

    public static SceneObject ForCounter(Vector3 place) => Heaped(place, OnCounter);

    /// <summary>Stands on a table until somebody brings his own.</summary>
    public static SceneObject ForTable(Vector3 place, CustomerTable table)
    {
        // The heap is a child of its own, so that it can be switched off while the object with the
        // component stays active and can bring it back.
        var heap = Heaped(Vector3.Zero, OnTable);
        return new("Treat", place) { heap, new ClearsForGuests { Table = table, Heap = heap } };
    }

    public static void GiveTo(SceneObject pet) =>
        pet.Add(new SceneObject("Burger", BeforePaws, default, ForPet) { Kitchen.PlainBurger.Drawn() });

    private static SceneObject Heaped(Vector3 place, float size) => new("Heap", place, new(0, FloorPlan.CameraHeading, 0), size) { Heap.Drawn() };

    private sealed class ClearsForGuests : Component
    {
        private const float PerSecond = 9, Gone = 0.02f;

        private float share = 1;

        public required CustomerTable Table { get; init; }

        public required SceneObject Heap { get; init; }

        protected override void OnUpdate()
        {
            // Guests, burgers or trash: any one of them sends the share to 0, and it returns to 1
            // only when all three are gone.
            share = share.Nearing(Table.SeatedCustomers > 0 || Table.HasBurgersLeft || Table.HasTrash ? 0 : 1, PerSecond);
            Transform.LocalScale = new(share);
            Heap.SetActive(share > Gone);
        }
    }
}
