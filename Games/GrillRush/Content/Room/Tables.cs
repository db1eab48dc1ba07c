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
    private const float SeatAt = 1.12f, TableTop = 0.785f, CrateTop = 0.6f, StoolTop = 0.5f;

    /// <summary>However much lies there, it is one small heap: a table is looked at for its guests.</summary>
    private const int LeftoversSeen = 4;

    /// <summary>So much nearer to the first table they eat from crates: there the picture's edge cuts nobody.</summary>
    private const float Inwards = 0.45f;

    /// <summary>Pets that wait at a table for what falls off it.</summary>
    private const int Hopefuls = 2;

    /// <summary>From the middle of a guest to the tips of his hair, or of a pet to its ears.</summary>
    public const float GuestHalf = 0.5f, PetHalf = 0.35f;

    private static readonly PetKind[] Squatters = [Pets.Cat, Pets.Dog, Pets.Bunny];

    /// <summary>Those places are looked at most.</summary>
    private static readonly int[] AroundFirst = [2, 3, 4, 5];

    private static readonly float[][] Seats = [[-14, 62], [-55, 24, 100], [-78, -16, 46, 108]];

    private static readonly Rgba[] Carpets = [0x6ED8BE, 0xFFC2D4, 0xBFE3FF];

    private static readonly StateTable Tidiness = new StateTable()
        .Add("Dirty", new Clip("Dirty", 1).Switch("Stains", (0, true)))
        .AddWhile("isClean", new Clip("Clean", 1, loops: true).Switch("Stains", (0, false)));

    /// <param name="number">From 1.</param>
    public static SceneObject Build(int number, out CustomerTable table, out MoneyProvider tips)
    {
        var (place, seats) = FloorPlan.Tables[number - 1];
        string id = $"Table {number}";
        float[] angles = Seats[seats - 2];
        var carpet = new SceneObject("Carpet", scale: 0.9f) { Diner.Carpet.Airy(Carpets[number % Carpets.Length]) };
        var top = Kitchenware.Standing(Kitchen.Table, default, default, number % 2 == 0 ? Palette.Red : Palette.Orange);
        top.Add(new SceneObject("Cloth", position: new(0, TableTop + 0.006f, 0)) { Tablecloth.Round.Airy() });
        var stains = new SceneObject("Stains", position: new(0, TableTop + 0.012f, 0), active: false);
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
            var seat = new SceneObject("Seat", Vector3.Transform(Vector3.UnitZ * SeatAt, Angles3.ToRotation(0, angles[i], 0)), new(0, angles[i], 0));
            places[i] = new SeatBehaviour { _seatRotationParent = seat.Transform };
            seat.Add(places[i]);
            chairs.Add(seat);
            chairs.Add(new SceneObject("Stool", seat.Transform.LocalPosition)
            {
                Kitchen.Stool.Drawn(Palette.Red), new ContactShade { Radius = 0.34f }
            });
        }

        var food = Stock.Pile(
            $"{id} Burgers", Goods.Burger, Goods.BurgerHeight, new(0, TableTop, 0), new(0.78f, 0.78f), 3, 3, Stock.Endless, out var burgers, 27);
        var rubbish = Stock.Pile(
            $"{id} Trash", Goods.Trash, Goods.TrashHeight, new(0, TableTop, 0), new(0.22f, 0.22f), 2, 2, Stock.Endless, out var trash, LeftoversSeen);
        var tidy = Stock.TakeFrom(trash, CarryableItemType.Trash, new(0, 0, -1.15f), new(2.6f, 1.5f), out var leftovers, behind: 1.6f);
        var money = Stock.Money($"{id} Money", new(-1.35f, 0, -0.75f), out tips, 1.3f);
        table = new CustomerTable
        {
            _animator = animator, _tableNumber = number, _seats = places, _burgerPile = burgers, _trashPile = leftovers, _moneyPile = tips,
        };
        top.Add(Treats.ForTable(new(0, TableTop, 0), table));
        int hopeful = number == 1 ? seats : Hopefuls;
        for (int i = 0; i < hopeful; i++)
        {
            var pet = Pet.Create(Squatters[(number + i) % Squatters.Length]);
            pet.Add(new ClipPlayer(i % 2 == 0 ? PetClips.Happy : PetClips.Idle) { PlaysAtOnce = true });
            pet.Add(new Bystander());
            places[i].Object.Add(new SceneObject("Hopeful", new Vector3(0, StoolTop, 0), new(0, 180, 0))
            {
                pet, new KeepsSeatWarm { Table = table, Seat = i, Pet = pet },
            });
        }

        return new ForSale(id, place)
        {
            Looks = [carpet, top, chairs], Works = [food, rubbish, tidy, money], Parts = [table],
            Solids = [new CapsuleCollider { Radius = 0.72f, Height = 3, Centre = new(0, 1, 0) }], StepAside = new(0, 0, -1.5f),
            Before = static () => new SceneObject("Free Place", scale: 0.9f) { Diner.Carpet.Airy(0xFFE4CC) },
            Packed = () => Packed(number),
            Preview = Spots.Preview(0.62f, (Kitchen.Table, 0, 0), (Kitchen.Stool, -0.95f, 0.35f), (Kitchen.Stool, 0.95f, 0.35f)),
        }.Build();
    }

    /// <summary>The furniture is delivered, but nobody has unpacked it: who can't wait eats from the crates what he has brought.</summary>
    private static SceneObject Packed(int number)
    {
        float toFirst = FloorPlan.Tables[0].Place.X - FloorPlan.Tables[number - 1].Place.X, aside = toFirst > 0 ? 0.55f : -0.55f;
        return new("Packed", new Vector3(Inwards * MathF.Sign(toFirst), 0, 0), new(0, FloorPlan.CameraHeading, 0))
        {
            new ContactShade { Radius = 1.1f }, new CapsuleCollider { Radius = 0.85f, Height = 3, Centre = new(0, 1, 0) },
            new SceneObject("Carpet", scale: 0.8f) { Diner.Carpet.Airy(Carpets[number % Carpets.Length]) },
            Crate(0, -0.45f, 8, 1.15f), Crate(-0.55f, 0.35f, -14, 0.72f), Crate(0.55f, 0.35f, 20, 0.72f),
            new SceneObject("Burger", new Vector3(-0.16f, 1.15f * CrateTop, -0.5f), default, 1.2f) { Kitchen.PlainBurger.Drawn() },
            new SceneObject("Fries", new Vector3(0.2f, 1.15f * CrateTop, -0.42f), new(0, 30, 0), 1.3f) { Kitchen.Fries.Drawn() },
            // the guest on the side of the first table: where the picture's edge leaves one of the two, it is he
            Early(number * 2 + 3, aside, isNear: Array.IndexOf(AroundFirst, number) >= 0), Squatter(number, -aside),
        };
    }

    private static SceneObject Crate(float x, float z, float turn, float size) =>
        new("Crate", new Vector3(x, 0, z), new(0, turn, 0), size) { Harbour.Crate.Drawn() };

    private static SceneObject Early(int number, float x, bool isNear)
    {
        var guest = Picnic.Guest(isNear ? Figure.Create(Guests.LookOf(number)) : PlainFigure.Create(Guests.LookOf(number)), x);
        guest.Transform.LocalPosition += new Vector3(0, 0, 0.4f);
        guest.Add(new Bystander());
        guest.Add(new SeenWhole { Half = GuestHalf });
        return guest;
    }

    private static SceneObject Squatter(int number, float x)
    {
        var pet = Pet.Create(Squatters[number % Squatters.Length]);
        pet.Add(new ClipPlayer(PetClips.Happy) { PlaysAtOnce = true });
        pet.Add(new Bystander());
        return new("Squatter", new Vector3(x, 0.72f * CrateTop, 0.35f), new(0, 180 - x * 20, 0), 1.15f)
        {
            pet, new SeenWhole { Half = GuestHalf },      // with his tail he is as wide
        };
    }
}
