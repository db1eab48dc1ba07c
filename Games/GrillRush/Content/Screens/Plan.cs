/*
 * Draws a map of the restaurant into a popup, from the numbers of FloorPlan and the state of the
 * things for sale. Build lays boxes and signs on a sheet of paper, and its local functions turn
 * places in the world into places on that sheet. StateOf decides whether a thing is drawn as
 * bought, as for sale or as a free place. The map is a picture of the moment Build runs: the
 * player and later purchases do not move it. Later pieces lie over earlier ones, so the floor has
 * to come first.
 */
namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Application.UI;
using Quandrel.Art;
using Quandrel.GrillRush.PlayerCharacter;
using Quandrel.GrillRush.UI;
using Quandrel.Runtime;

/// <summary>The restaurant from above as it is now: what stands there, what is for sale, and where the player is.</summary>
internal static class Plan
{
    /// <summary>
    /// Units of the picture to one unit of the world: a free place of 1.9 becomes about 62 wide.
    /// Raising it enlarges the map but not the card, whose size is fixed beside it.
    /// </summary>
    private const float Metre = 32.5f, Wide = 960, High = 950;

    private enum State
    {
        ToCome,
        ForSale,
        Bought,
    }

    public static SceneObject Build()
    {
        var close = Widgets.CloseKey().Closing();
        var ground = Widgets.Dimmer();
        // Makes the dark ground a key as well, which the root takes as its second way to close the
        // map.
        ground.Add(new Button());
        var paper = new SceneObject("Paper", RectTransform.Fill(30, 112, 30, 150))
        {
            new PanelFace { Skin = new Skin { Top = 0xBFE8A4, Bottom = 0xA5DB92, Radius = 40 }, ShadowSoftness = 0 },
        };
        Box("Floor", Middle, new(FloorPlan.East - FloorPlan.West, FloorPlan.North - FloorPlan.South), 0xFFF4DE, 18);
        // A strip from z = 3.2 up to the north wall: were North 8, it would be 4.8 deep with its
        // middle at 5.6.
        Box("Kitchen", new(Middle.X, 0, (FloorPlan.North + 3.2f) / 2), new(FloorPlan.East - FloorPlan.West, FloorPlan.North - 3.2f), 0xF7E2BE, 18);
        Box("Car Lane", FloorPlan.Window + new Vector3(1.6f, 0, -4), new(1.8f, 17.2f), 0x8E93AE, 8);
        Box("Entrance", FloorPlan.Entrance, new(2.6f, 0.5f), 0xF0704F, 6);
        // The question draws, too: when the counter is not bought, IsBought leaves a free place
        // there. Asking twice for one thing would therefore lay its marks twice.
        if (IsBought(GrillRusherConsts.CASHIER_COUNTER_ID, FloorPlan.Counter)) Box("Counter", FloorPlan.Counter, new(3.8f, 0.9f), 0xF0704F, 10);
        for (int i = 0; i < FloorPlan.Tables.Length; i++) Table($"Table {i + 1}", FloorPlan.Tables[i].Place, FloorPlan.Tables[i].Seats);
        // The place is moved 0.4 south before it is passed on, so the sign and the free place
        // shift together.
        for (int i = 0; i < FloorPlan.Grills.Length; i++)
            Station($"Burger Machine {i + 1}", "Fire", FloorPlan.Grills[i] - new Vector3(0, 0, 0.4f), 74);
        Station(GrillRusherConsts.PACKING_TABLE_ID, "Box", FloorPlan.PackingTable, 74);
        Station(GrillRusherConsts.DRIVE_THRU_COUNTER_ID, "Coin", FloorPlan.Window, 56);
        Station(GrillRusherConsts.STAFF_OFFICE_ID, "Worker", FloorPlan.StaffOffice, 110);
        Station(GrillRusherConsts.UPGRADE_OFFICE_ID, "Bolt", FloorPlan.UpgradeOffice, 100);
        Sign("Trash", FloorPlan.TrashCan, 56);
        var player = Scenes.Find<GrillRushPlayerCharacterBehaviour>();
        // Without a player in the scene the map is drawn without this mark. The smaller hat has
        // the same middle and comes second, which leaves a white rim around it.
        if (player != null)
        {
            Box("You", player.Transform.Position, new(1.5f, 1.5f), Palette.White, 24);
            Box("Hat", player.Transform.Position, new(1.1f, 1.1f), Palette.Yellow, 18);
        }

        var card = Widgets.Popup("Your restaurant", Wide, High, Theme.Way, null, paper,
            Widgets.Text(
                RectTransform.Across(0, 28, 72, 40, 40),
                "<sprite name=\"Worker\"> Staff   <sprite name=\"Bolt\"> Upgrades   <sprite name=\"Bill\"> For sale", Theme.Plain(44)),
            close);
        return ScreenParts.Screen("MapUI", new MapUIRoot
        {
            _closeButton = close.Require<Button>(), _fullScreenCloseButton = ground.Require<Button>(),
        }, ground, card);

        void Table(string id, Vector3 place, int seats)
        {
            if (!IsBought(id, place)) return;
            Box("Table", place, new(1.7f, 1.7f), 0xC98A52, 30);
            // Seats stand evenly on a circle of 1.25 around the table, the first to the north:
            // four of them lie at (0, 1.25), (1.25, 0), (0, -1.25) and (-1.25, 0) in x and z.
            for (int i = 0; i < seats; i++)
                Box(
                    "Seat", place + 1.25f * new Vector3(MathF.Sin(i * MathF.Tau / seats), 0, MathF.Cos(i * MathF.Tau / seats)), new(0.62f, 0.62f),
                    0x4FB6F2, 12);
        }

        void Station(string id, string icon, Vector3 place, float size)
        {
            if (IsBought(id, place)) Sign(icon, place, size);
        }

        // Of what is still to come there is only the free place, and a note on what can be had now.
        bool IsBought(string id, Vector3 place)
        {
            var state = StateOf(id);
            if (state != State.Bought) Box("Free Place", place, new(1.9f, 1.9f), 0xF1DDB8, 30);
            if (state == State.ForSale) Sign("Bill", place, 76).Add(new YoyoScaleUITween());
            return state == State.Bought;
        }

        void Box(string name, Vector3 place, Vector2 size, Rgba colour, float radius) =>
            paper.Add(new SceneObject(name, At(place, size * Metre)) { new Image { Colour = colour, Radius = radius } });

        // Returns the sign so that the caller can add to it, as the note on a thing for sale does
        // to get its pulse.
        SceneObject Sign(string icon, Vector3 place, float size)
        {
            var sign = Widgets.Icon(At(place, new(size)), icon);
            paper.Add(sign);
            return sign;
        }

        // North is up: z becomes the height on the paper, and y is dropped. Everything is moved
        // 1.3 to the west, so the middle of the floor lands about 42 units left of the paper's
        // middle.
        static RectTransform At(Vector3 place, Vector2 size) =>
            RectTransform.At(Anchor.Centre, (place.X - Middle.X - 1.3f) * Metre, (place.Z - Middle.Z) * Metre, size.X, size.Y);
    }

    private static Vector3 Middle => new((FloorPlan.West + FloorPlan.East) / 2, 0, (FloorPlan.South + FloorPlan.North) / 2);

    /// <summary>Away from the restaurant everything is there.</summary>
    private static State StateOf(string id)
    {
        // Things not yet bought may be inactive, hence the search includes them. An id that no
        // item bears counts as bought, so a misspelt one shows up as a finished station.
        var item = Scenes.FindAll<UnlockeableItemBehaviour>(includeInactive: true).Find(item => item.UnlockName == id);
        if (item == null || item.UpgradeLevel > 0) return State.Bought;
        // Only one name is current at a time, so at most one id is for sale; the level is asked
        // first, and what is bought stays so even if its name is still the current one.
        return item.UnlockData.CurrentValue.Name == id ? State.ForSale : State.ToCome;
    }
}
