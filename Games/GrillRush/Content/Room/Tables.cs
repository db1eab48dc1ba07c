/*
 * Builds one table with its stools, cloth, stains, piles and tips, and hands it all to ForSale,
 * which makes the returned object. Build looks up place and seat count in FloorPlan, sets up the
 * furniture, then the piles through Stock. The providers that come out of Stock are wired into the
 * CustomerTable, so they have to exist before it does. Caller and table share the same tips
 * provider.
 */
namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GrillRush.Customers;
using Quandrel.GrillRush.Economy;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The tables. Their seats are on the far side, so that nobody turns the back to the camera.</summary>
internal static class Tables
{
    private const float SeatAt = 1.12f, TableTop = 0.785f;

    /// <summary>Beside the table: before it they would lie under the words that speak of them.</summary>
    public static readonly Vector3 Tips = new(-1.5f, 0, -0.25f);

    /// <summary>However much lies there, it is one small heap: a table is looked at for its guests.</summary>
    private const int LeftoversSeen = 4;

    /// <summary>
    /// Degrees about the table's middle, 0 being due north. The first row is for two guests, so a
    /// table may have only 2 to 4 seats: three give row 1, with -55, 24 and 100.
    /// </summary>
    private static readonly float[][] Seats = [[-14, 62], [-55, 24, 100], [-78, -16, 46, 108]];

    private static readonly Rgba[] Carpets = [0x6ED8BE, 0xFFC2D4, 0xBFE3FF];

    /// <summary>
    /// Both clips switch "Stains" by name: Build gives that name to a child of the top, which
    /// carries the animator. Rename them together.
    /// </summary>
    private static readonly StateTable Tidiness = new StateTable()
        .Add("Dirty", new Clip("Dirty", 1).Switch("Stains", (0, true)))
        .AddWhile("isClean", new Clip("Clean", 1, loops: true).Switch("Stains", (0, false)));

    /// <param name="number">From 1.</param>
    public static SceneObject Build(int number, out CustomerTable table, out MoneyProvider tips)
    {
        var (place, seats) = FloorPlan.Tables[number - 1];
        // The piles' ids begin with this, and those must never change: add new tables at the end
        // of FloorPlan.Tables, as another order would give a table the ids of its neighbour.
        string id = $"Table {number}";
        float[] angles = Seats[seats - 2];
        var carpet = new SceneObject("Carpet", scale: 0.9f) { Diner.Carpet.Airy(Carpets[number % Carpets.Length]) };
        var top = Kitchenware.Standing(Kitchen.Table, default, default, number % 2 == 0 ? Palette.Red : Palette.Orange);
        top.Add(new SceneObject("Cloth", position: new(0, TableTop + 0.006f, 0)) { Tablecloth.Round.Airy() });
        var stains = new SceneObject("Stains", position: new(0, TableTop + 0.012f, 0), active: false);
        // Steps of 2.1 radians are about a third of a turn, so the fourth stain lies nearly over
        // the first, 0.006 higher and larger. The small rise keeps them from sharing one plane.
        for (int i = 0; i < 4; i++)
            stains.Add(new SceneObject("Stain", new Vector3(MathF.Sin(i * 2.1f) * 0.42f, i * 0.002f, MathF.Cos(i * 2.1f) * 0.42f),
                default, 0.3f + i * 0.07f)
            {
                Play.Splat.Airy(i % 2 == 0 ? Palette.Red : Palette.YellowDark),
            });
        var animator = new Animator(Tidiness);
        top.Add(stains);
        top.Add(animator);

        var chairs = new SceneObject("Chairs");
        var places = new SeatBehaviour[angles.Length];
        for (int i = 0; i < angles.Length; i++)
        {
            // Place and turn use the same angle, so the seat's own +z points away from the table.
            var seat = new SceneObject("Seat", Vector3.Transform(Vector3.UnitZ * SeatAt, Angles3.ToRotation(0, angles[i], 0)), new(0, angles[i], 0));
            places[i] = new SeatBehaviour { _seatRotationParent = seat.Transform };
            seat.Add(places[i]);
            chairs.Add(seat);
            chairs.Add(new SceneObject("Stool", seat.Transform.LocalPosition)
            {
                Kitchen.Stool.Drawn(Palette.Red), new ContactShade { Radius = 0.34f }
            });
        }

        // Of an endless pile 27 burgers are drawn: three full layers of 3 by 3.
        var food = Stock.Pile(
            $"{id} Burgers", Goods.Burger, Goods.BurgerHeight, new(0, TableTop, 0), new(0.78f, 0.78f), 3, 3, Stock.Endless, out var burgers, 27);
        var rubbish = Stock.Pile(
            $"{id} Trash", Goods.Trash, Goods.TrashHeight, new(0, TableTop, 0), new(0.22f, 0.22f), 2, 2, Stock.Endless, out var trash, LeftoversSeen);
        // The reach is 1.5 + 1.6 = 3.1 deep and runs from z -1.9 to 1.2, so the trash can be taken
        // from the far side, too.
        var tidy = Stock.TakeFrom(trash, CarryableItemType.Trash, new(0, 0, -1.15f), new(2.6f, 1.5f), out var leftovers, behind: 1.6f);
        var money = Stock.Money($"{id} Money", Tips, out tips, 1.3f);
        table = new CustomerTable
        {
            _animator = animator, _tableNumber = number, _seats = places, _burgerPile = burgers, _trashPile = leftovers, _moneyPile = tips,
        };

        return new ForSale(id, place)
        {
            Looks = [carpet, top, chairs], Works = [food, rubbish, tidy, money], Parts = [table],
            Solids = [new CapsuleCollider { Radius = 0.72f, Height = 3, Centre = new(0, 1, 0) }], StepAside = new(0, 0, -1.5f),
            Before = static () => new SceneObject("Free Place", scale: 0.9f) { Diner.Carpet.Airy(0xFFE4CC) },
            Preview = Spots.Preview(0.62f, (Kitchen.Table, 0, 0), (Kitchen.Stool, -0.95f, 0.35f), (Kitchen.Stool, 0.95f, 0.35f)),
        }.Build();
    }
}
