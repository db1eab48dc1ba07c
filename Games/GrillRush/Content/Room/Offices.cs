namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GrillRush.Upgrade;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Two open rooms in the north-west. Each sells upgrades to who stands in it; the spot at which it is paid lies in its middle.</summary>
internal static class Offices
{
    private static readonly Vector2 Zone = new(4.4f, 3.2f);

    /// <summary>Where somebody is who keeps the player company.</summary>
    private static readonly Vector3 Company = new(1.95f, 0, -0.55f);

    private static readonly MeshRecipe Rug = new("Office Rug", 300, static () => new Shape(
        Kit.Box(4.7f, 0.03f, 3.4f, 0.012f, 1).Paint(Palette.White), Kit.Box(4.4f, 0.032f, 3.1f, 0.012f, 1).TintA()));

    /// <summary>Woven into a rug: a cook's hat, for those who are hired there.</summary>
    private static readonly MeshRecipe Hat = new("Hat On Rug", 200, static () => new Shape(
        Disc(-0.36f, 0.08f, 0.3f, 0.004f), Disc(0.36f, 0.08f, 0.3f, 0.006f), Disc(0, 0.2f, 0.4f, 0.008f),
        Kit.Sheet(0.86f, 0.5f, 1, 1).At(0, 0.01f, -0.26f).Paint(Palette.White)));

    /// <summary>And an arrow that leads up, for what gets better there.</summary>
    private static readonly MeshRecipe Upwards = new("Arrow On Rug", 60, static () => Play.Arrow.Shape().Scale(1.5f, 0.08f, 1.4f));

    public static SceneObject Staff(out UpgradeTriggerZone zone) =>
        Build(GrillRusherConsts.STAFF_OFFICE_ID, FloorPlan.StaffOffice, 0xC9B8FF, Palette.Violet, Home.Bookshelf, Hat, OnBreak, 5, out zone);

    public static SceneObject Player(out UpgradeTriggerZone zone) =>
        Build(GrillRusherConsts.UPGRADE_OFFICE_ID, FloorPlan.UpgradeOffice, 0xBFE3FF, Palette.Blue, Home.Arcade, Upwards, InTraining, 3, out zone);

    private static Shape Disc(float x, float z, float radius, float high) =>
        Kit.Lathe([(radius, high, 0), (0, high, 0)], 24, null, 1).At(x, 0, z).Paint(Palette.White);

    /// <summary>Until such a room is for sale, whoever can't wait is served there.</summary>
    private static SceneObject Buffet()
    {
        var stall = Stall.Build();
        stall.Transform.LocalPosition = new(0, 0, 0.25f);
        return new("Buffet")
        {
            Rug.Airy(0xFFC2D4), stall, Kitchenware.Block(0, 0.6f, 3.3f, 1.6f),
            BurgerFriends.Neighbour(2, new(-1.4f, 0, -1.05f)), BurgerFriends.Hungry(Pets.Penguin, new(-0.3f, 0, -1.15f)),
            BurgerFriends.Neighbour(11, new(0.8f, 0, -1.05f)),
        };
    }

    /// <summary>Friends have a burger there until it is paid. They stand on the far side of the spot: whoever comes to pay hides nobody.</summary>
    private static SceneObject FreeRoom(Rgba rug) => new("Free Room")
    {
        Rug.Airy(rug), BurgerFriends.Neighbour(6, new(-0.9f, 0, 0.8f)), BurgerFriends.Hungry(Pets.Bunny, new(-2, 0, 0.4f)),
        Kitchenware.Block(-1.4f, 0.6f, 1.6f, 0.7f),
    };

    /// <summary>Eats his burger in an armchair.</summary>
    private static SceneObject OnBreak()
    {
        var employee = Figure.Create(Outfit.Worker(7, Palette.Violet));
        employee.Transform.LocalPosition = new(0, 0.2f, -0.12f);
        employee.Transform.LocalAngles = new(0, 180, 0);
        employee.Add(new Animator(new StateTable().Add("Eating", FigureClips.Eat)));
        employee.Find("Rig/Load")!.Add(Goods.Burger.Create());
        employee.Add(new Bystander());
        return new("On Break", Company, new(0, 14, 0)) { Rooms.Armchair.Drawn(Palette.Pink), new ContactShade { Radius = 0.6f }, employee };
    }

    /// <summary>Learns to carry more.</summary>
    private static SceneObject InTraining()
    {
        const int burgers = 4;
        var employee = Figure.Create(Outfit.Worker(8, Palette.Blue));
        employee.Add(new Animator(new StateTable().Add("Carrying", FigureClips.Carry)));
        employee.FindDeep("Neck")!.Transform.LocalAngles = new(-12, 44, 0);
        employee.Add(new Bystander());
        for (int i = 0; i < burgers; i++)
        {
            var burger = Goods.Burger.Create(employee.Find("Rig/Load"));
            burger.Transform.LocalPosition = new(0, i * Goods.BurgerHeight, 0);
        }

        return new("In Training", Company, new(0, 130, 0)) { new ContactShade { Radius = 0.42f }, employee };
    }

    /// <summary>Who is hired there is seen before one pays.</summary>
    private static SceneObject Preview(int clerk, Rgba colour)
    {
        var preview = Spots.Preview(0.7f, (Home.Desk, 0, 0));
        preview.Add(Cashier.AtDesk(clerk, colour, new(0, 0, 0.5f)));
        return preview;
    }

    private static SceneObject Build(
        string id, Vector3 place, Rgba rug, Rgba colour, MeshRecipe furniture, MeshRecipe emblem, Func<SceneObject> company, int clerk,
        out UpgradeTriggerZone zone)
    {
        zone = new UpgradeTriggerZone();
        return new ForSale(id, place)
        {
            Looks =
            [
                new SceneObject("Rug") { Rug.Airy(rug), new SceneObject("Emblem", position: new(0, 0.035f, -0.45f)) { emblem.Airy(Palette.White) } },
                Kitchenware.Standing(Home.Desk, new(-0.6f, 0, 1.15f), new(1.9f, 1.3f), colour),
                Kitchenware.Standing(furniture, new(-2.0f, 0, 1.3f), new(1.5f, 1.0f)),
                Cashier.AtDesk(clerk, colour, new(-0.6f, 0, 1.72f)), company(),
            ],
            Works = [new SceneObject("Zone") { zone, new BoxCollider { IsTrigger = true, Size = new(Zone.X, 2, Zone.Y), Centre = new(0, 1, 0) } }],
            Solids = [Kitchenware.Block(-1.2f, 1.45f, 2.6f, 1.1f), Kitchenware.Block(Company.X, Company.Z, 0.7f, 0.7f)],
            Before = () => FreeRoom(rug), Packed = Buffet,
            PayAt = new(0.2f, 0, -0.4f), ArrowHeight = 3.2f, StepAside = new(0.2f, 0, -0.4f), Preview = Preview(clerk, colour),
        }.Build();
    }
}
