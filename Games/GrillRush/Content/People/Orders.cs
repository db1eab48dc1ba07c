/*
 * Builds two speech bubbles, one for guests and one for cars, and the engine that is given both.
 * Bubble returns the scene object and hands out its RequestBubble through an out parameter,
 * because the tree needs the one and RequestEngine the other. Both objects start inactive, so
 * neither shows until it is switched on.
 */
namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GrillRush.Request;
using Quandrel.Runtime;

/// <summary>What guests and cars want, in speech bubbles.</summary>
internal static class Orders
{
    public static SceneObject Build()
    {
        var (guests, car) = (
            Bubble("Guest Order", FloorPlan.GuestBubble, SoundBook.OrderBell, out var atCounter),
            Bubble("Car Order", FloorPlan.CarBubble, SoundBook.Car, out var atWindow));
        return new("Orders") { new RequestEngine { _customerBubble = atCounter, _driveThruBubble = atWindow }, guests, car };
    }

    private static SceneObject Bubble(string name, Vector3 place, SoundClip call, out RequestBubble bubble)
    {
        // Label and icon are kept in variables, since RequestBubble must get the very instances
        // that are on display.
        var count = new Label("", Theme.Plain(52));
        var icon = new Image { Sprite = "Burger" };
        var burgers = new SceneObject("Count", RectTransform.Fill())
        {
            new SceneObject("Number", RectTransform.At(Anchor.Left, 8, 3, 62, 60)) { count },
            new SceneObject("Icon", RectTransform.At(Anchor.Right, -10, 4, 60, 60)) { icon },
        };
        // Fills the same space as the burger count, so the two would overlap if both were active;
        // at first only the count is.
        var table = new SceneObject("No Table", RectTransform.Fill(), active: false)
        {
            Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 3, 66, 66), "Table")
        };
        var star = new SceneObject("Star", RectTransform.At(Anchor.TopRight, Anchor.Centre, -2, -2, 52, 52), active: false)
        {
            new Image { Sprite = "Star", Shadow = 0.3f },
        };
        bubble = new RequestBubble
        {
            _text = count, _icon = icon, _burgerSprite = new Sprite("Burger"), _crateSprite = new Sprite("Box"), _burgerRequestContainer = burgers,
            _tableRequestContainer = table, _starsParent = star,
        };
        // The panel is anchored by its bottom, so the bubble stands above the given place and does
        // not cover it.
        return new(name, place, active: false)
        {
            bubble, new Announcing { Clip = call },
            new SceneObject("Panel", scale: .72f)
            {
                new WorldPanel { Nearness = 3, SortOrder = 5 },
                new SceneObject("Bubble", RectTransform.At(Anchor.Centre, Anchor.Bottom, 0, 0, 138, 80))
                {
                    new BubbleFace { Radius = 28 }, burgers, table, star,
                },
            },
        };
    }
}
