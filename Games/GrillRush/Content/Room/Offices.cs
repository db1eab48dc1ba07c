namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GrillRush.Upgrade;
using Quandrel.Runtime;

/// <summary>Two open rooms in the north-west. Each sells upgrades to who stands in it; the spot at which it is paid lies in its middle.</summary>
internal static class Offices
{
    private static readonly Vector2 Zone = new(4.4f, 3.2f);

    private static readonly MeshRecipe Rug = new("Office Rug", 300, static () => new Shape(
        Kit.Box(4.7f, 0.03f, 3.4f, 0.012f, 1).Paint(Palette.White), Kit.Box(4.4f, 0.032f, 3.1f, 0.012f, 1).TintA()));

    public static SceneObject Staff(out UpgradeTriggerZone zone) =>
        Build(GrillRusherConsts.STAFF_OFFICE_ID, FloorPlan.StaffOffice, 0xC9B8FF, Palette.Violet, Home.Bookshelf, "Worker", 5, out zone);

    public static SceneObject Player(out UpgradeTriggerZone zone) =>
        Build(GrillRusherConsts.UPGRADE_OFFICE_ID, FloorPlan.UpgradeOffice, 0xBFE3FF, Palette.Blue, Home.Arcade, "Up", 3, out zone);

    private static SceneObject Packed(Rgba rug)
    {
        var crates = Tables.Packed(5);
        crates.Add(new SceneObject("Rug", angles: new(0, -5 * 67, 0)) { Rug.Airy(Rgba.Lerp(rug, Palette.White, 0.6f)) });
        return crates;
    }

    /// <summary>Who is hired there is seen before one pays.</summary>
    private static SceneObject Preview(int clerk, Rgba colour)
    {
        var preview = Spots.Preview(0.7f, (Home.Desk, 0, 0));
        preview.Add(Cashier.AtDesk(clerk, colour, new(0, 0, 0.5f)));
        return preview;
    }

    private static SceneObject Build(
        string id, Vector3 place, Rgba rug, Rgba colour, MeshRecipe furniture, string icon, int clerk, out UpgradeTriggerZone zone)
    {
        zone = new UpgradeTriggerZone();
        var sign = new SceneObject("Sign", position: new(-0.6f, 2.35f, 1.7f))
        {
            new WorldPanel(),
            new SceneObject("Tag", RectTransform.At(Anchor.Centre, 0, 0, 96, 96))
            {
                Looks.Tag(icon == "Up" ? Theme.Way : Theme.Video, 30), Widgets.Icon(RectTransform.Fill(12, 12, 12, 12), icon),
            },
        };
        return new ForSale(id, place)
        {
            Looks =
            [
                new SceneObject("Rug") { Rug.Airy(rug) }, Kitchenware.Standing(Home.Desk, new(-0.6f, 0, 1.15f), new(1.9f, 1.3f), colour),
                Kitchenware.Standing(furniture, new(-2.0f, 0, 1.3f), new(1.5f, 1.0f)), Kitchenware.Standing(Home.Plant, new(1.9f, 0, 1.25f), default),
                Cashier.AtDesk(clerk, colour, new(-0.6f, 0, 1.72f)), sign,
            ],
            Works = [new SceneObject("Zone") { zone, new BoxCollider { IsTrigger = true, Size = new(Zone.X, 2, Zone.Y), Centre = new(0, 1, 0) } }],
            Solids = [Kitchenware.Block(-1.2f, 1.45f, 2.6f, 1.1f), Kitchenware.Block(1.9f, 1.25f, 0.6f, 0.6f)],
            Before = () => new("Free Room") { Rug.Airy(Rgba.Lerp(rug, Palette.White, 0.6f)) }, Packed = () => Packed(rug),
            PayAt = new(0.2f, 0, -0.4f), StepAside = new(0.2f, 0, -0.4f), Preview = Preview(clerk, colour),
        }.Build();
    }
}
