/*
 * Builds the two offices from one plan: Staff and Player differ only in what they pass to Build,
 * so a change there moves both rooms. Each is a ForSale without Intervals and therefore gets no
 * upgrade spot of its own. The zone that notices the player is under the unlocked content and is
 * also given out, for the caller to wire.
 */
namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GrillRush.Upgrade;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Two open rooms in the north-west. Each sells upgrades to who stands in it; the spot at which it is paid lies in its middle.</summary>
internal static class Offices
{
    /// <summary>
    /// Width and depth; Y becomes the depth along z. A little smaller than the rug, so that one is
    /// well on it before the zone answers.
    /// </summary>
    private static readonly Vector2 Zone = new(4.4f, 3.2f);

    /// <summary>
    /// The coloured box is 0.3 smaller each way, which leaves a white border of 0.15, and 0.002
    /// thicker, so that the two tops do not lie in one plane.
    /// </summary>
    private static readonly MeshRecipe Rug = new("Office Rug", 300, static () => new Shape(
        Kit.Box(4.7f, 0.03f, 3.4f, 0.012f, 1).Paint(Palette.White), Kit.Box(4.4f, 0.032f, 3.1f, 0.012f, 1).TintA()));

    /// <summary>Woven into a rug: a cook's hat, for those who are hired there.</summary>
    private static readonly MeshRecipe Hat = new("Hat On Rug", 200, static () => new Shape(
        Disc(-0.36f, 0.08f, 0.3f, 0.004f), Disc(0.36f, 0.08f, 0.3f, 0.006f), Disc(0, 0.2f, 0.4f, 0.008f),
        Kit.Sheet(0.86f, 0.5f, 1, 1).At(0, 0.01f, -0.26f).Paint(Palette.White)));

    /// <summary>And an arrow that leads up, for what gets better there.</summary>
    private static readonly MeshRecipe Upwards = new("Arrow On Rug", 60, static () => Play.Arrow.Shape().Scale(1.5f, 0.08f, 1.4f));

    public static SceneObject Staff(out UpgradeTriggerZone zone) =>
        Build(GrillRusherConsts.STAFF_OFFICE_ID, FloorPlan.StaffOffice, 0xC9B8FF, Palette.Violet, Home.Bookshelf, Hat, 5, out zone);

    public static SceneObject Player(out UpgradeTriggerZone zone) =>
        Build(GrillRusherConsts.UPGRADE_OFFICE_ID, FloorPlan.UpgradeOffice, 0xBFE3FF, Palette.Blue, Home.Arcade, Upwards, 3, out zone);

    /// <summary>
    /// A flat disc, from the rim to the centre at one height. The discs of the hat overlap, so each
    /// gets a height of its own; at the same height they would flicker.
    /// </summary>
    private static Shape Disc(float x, float z, float radius, float high) =>
        Kit.Lathe([(radius, high, 0), (0, high, 0)], 24, null, 1).At(x, 0, z).Paint(Palette.White);

    private static SceneObject Build(
        string id, Vector3 place, Rgba rug, Rgba colour, MeshRecipe furniture, MeshRecipe emblem, int clerk, out UpgradeTriggerZone zone)
    {
        zone = new UpgradeTriggerZone();
        // The player is put aside to where he paid, clear of the furniture, whose block begins at
        // z = 0.9. The emblem lies at 0.035, just above the rug's 0.032.
        return new ForSale(id, place)
        {
            Looks =
            [
                new SceneObject("Rug") { Rug.Airy(rug), new SceneObject("Emblem", position: new(0, 0.035f, -0.45f)) { emblem.Airy(Palette.White) } },
                Kitchenware.Standing(Home.Desk, new(-0.6f, 0, 1.15f), new(1.9f, 1.3f), colour),
                Kitchenware.Standing(furniture, new(-2.0f, 0, 1.3f), new(1.5f, 1.0f)),
                Cashier.AtDesk(clerk, colour, new(-0.6f, 0, 1.72f)),
            ],
            Works = [new SceneObject("Zone") { zone, new BoxCollider { IsTrigger = true, Size = new(Zone.X, 2, Zone.Y), Centre = new(0, 1, 0) } }],
            Solids = [Kitchenware.Block(-1.2f, 1.45f, 2.6f, 1.1f)],
            Before = () => new SceneObject("Free Room") { Rug.Airy(rug) },
            PayAt = new(0.2f, 0, -0.4f), ArrowHeight = 3.2f, StepAside = new(0.2f, 0, -0.4f), Preview = Spots.Preview(0.7f, (Home.Desk, 0, 0)),
        }.Build();
    }
}
