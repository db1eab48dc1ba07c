namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.GrillRush.UI;
using Quandrel.Runtime;

/// <summary>The restaurant from above, drawn from where things stand.</summary>
internal static class Plan
{
    private const float Metre = 32.5f, Wide = 960, High = 950;

    public static SceneObject Build()
    {
        var close = Widgets.CloseKey().Closing();
        var ground = Widgets.Dimmer();
        ground.Add(new Button());
        var paper = new SceneObject("Paper", RectTransform.Fill(30, 96, 30, 150)) { new PanelFace { Skin = new Skin { Top = 0xBFE8A4, Bottom = 0xA5DB92, Radius = 40 }, ShadowSoftness = 0 } };
        Box("Floor", Middle, new(FloorPlan.East - FloorPlan.West, FloorPlan.North - FloorPlan.South), 0xFFF4DE, 18);
        Box("Kitchen", new(Middle.X, 0, (FloorPlan.North + 3.2f) / 2), new(FloorPlan.East - FloorPlan.West, FloorPlan.North - 3.2f), 0xF7E2BE, 18);
        Box("Car Lane", FloorPlan.Window + new Vector3(1.6f, 0, -4), new(1.8f, 17.2f), 0x8E93AE, 8);
        Box("Entrance", FloorPlan.Entrance, new(2.6f, 0.5f), 0xF0704F, 6);
        Box("Counter", FloorPlan.Counter, new(3.8f, 0.9f), 0xF0704F, 10);
        foreach (var (place, seats) in FloorPlan.Tables)
        {
            Box("Table", place, new(1.7f, 1.7f), 0xC98A52, 30);
            for (int i = 0; i < seats; i++) Box("Seat", place + 1.25f * new Vector3(MathF.Sin(i * MathF.Tau / seats), 0, MathF.Cos(i * MathF.Tau / seats)), new(0.62f, 0.62f), 0x4FB6F2, 12);
        }

        foreach (var grill in FloorPlan.Grills) Sign("Fire", grill - new Vector3(0, 0, 0.4f), 74);
        Sign("Coin", FloorPlan.Counter, 62);
        Sign("Box", FloorPlan.PackingTable, 74);
        Sign("Worker", FloorPlan.StaffOffice, 110);
        Sign("Bolt", FloorPlan.UpgradeOffice, 100);
        Sign("Trash", FloorPlan.TrashCan, 56);
        var card = Widgets.Popup("Your restaurant", Wide, High, Theme.Way, null, paper,
            Widgets.Text(RectTransform.Across(0, 32, 100, 40, 40), "<sprite name=\"Worker\"> Staff   <sprite name=\"Bolt\"> Upgrades   <sprite name=\"Fire\"> Grills", Theme.Plain(44)), close);
        return ScreenParts.Screen("MapUI", new MapUIRoot { _closeButton = close.Require<Button>(), _fullScreenCloseButton = ground.Require<Button>() }, ground, card);

        void Box(string name, Vector3 place, Vector2 size, Rgba colour, float radius) => paper.Add(new SceneObject(name, At(place, size * Metre)) { new Image { Colour = colour, Radius = radius } });
        void Sign(string icon, Vector3 place, float size) => paper.Add(Widgets.Icon(At(place, new(size)), icon));
        static RectTransform At(Vector3 place, Vector2 size) => RectTransform.At(Anchor.Centre, (place.X - Middle.X - 1.3f) * Metre, (place.Z - Middle.Z) * Metre, size.X, size.Y);
    }

    private static Vector3 Middle => new((FloorPlan.West + FloorPlan.East) / 2, 0, (FloorPlan.South + FloorPlan.North) / 2);
}
