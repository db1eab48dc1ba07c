namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GrillRush.Economy;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.WaypointGuide;

/// <summary>Places on the floor: where one pays, where one works, and where one is led.</summary>
public static class Spots
{
    private const float CarpetHeight = 0.03f;

    /// <summary>Before his body it would hide from him where he stands.</summary>
    private const float Raised = 0.5f;

    /// <summary>So far before the ground one may pay, too: there the card lies, and who stands there hides the small ground of an upgrade.</summary>
    private const float Before = 0.9f;

    /// <summary>Upgrades stand between those who work, and take less room than what is new.</summary>
    private const float UpgradeCard = 0.56f, NewCard = .76f;

    /// <summary>Half as wide is whoever passes.</summary>
    private const float Passer = 0.3f;

    /// <summary>How high an arrow hangs over notes on the floor.</summary>
    public const float OverMoney = 1.3f;

    /// <summary>The part of a marker that lies on the floor, and the one that hangs over it.</summary>
    public const string MarkerGround = "Ground", MarkerAir = "Air";

    private static readonly Rgba Price = 0xA9EA8C, Paying = 0x2FC24A, Work = 0x6FD6FF;

    /// <summary>Towards the camera, so far that who stands on a spot hides neither what it costs nor is hidden by it.</summary>
    private static readonly Vector3 Front = Vector3.Transform(new(0, 0.1f, -0.85f), Angles3.ToRotation(0, FloorPlan.CameraHeading, 0));

    /// <summary>
    /// A white line with a green ground, which glows under whoever stands on it; before it a card with what is left to be paid, behind it a model of
    /// what it buys.
    /// </summary>
    /// <param name="isGroundOnly">Somebody works before it, and comes to pay only if he stands on the ground itself.</param>
    public static SceneObject Pay(
        string name, Vector3 place, out UnlockUIBehaviour spot, SceneObject? preview, SceneObject? sign = null, float size = 0.9f, bool active = true,
        bool isGroundOnly = false)
    {
        var fill = new Image { Colour = Theme.Go.Top, Bottom = Theme.Go.Bottom, Radius = 8.5f, Fill = ImageFill.FromLeft, FillAmount = 0 };
        var cost = new Label("", Theme.Plain(44));
        var card = RectTransform.At(Anchor.Centre, 0, 0, 150, 86);
        spot = new UnlockUIBehaviour { _fillSprite = fill, _costText = cost, _canvasRectTransform = card };
        var green = Play.ZoneFill.Airy(Price);
        var ground = new SceneObject("Ground", position: new(0, CarpetHeight, 0), scale: size)
        {
            Play.Zone.Airy(), green, new Underfoot { Spot = spot, Ground = green, Usual = Price, Entered = Paying },
        };
        bool isNew = preview != null;
        // upgrades lie close to where one walks, and take nothing from who only touches them
        float half = isNew ? size : size - Passer, before = isGroundOnly ? 0 : Before;
        var built = new SceneObject(name, place, active: active)
        {
            spot,
            new BoxCollider { IsTrigger = true, Size = new(2 * half, 2, 2 * half + before), Centre = Front * 0.3f + new Vector3(0, 1, -before / 2) },
            ground,
            new SceneObject("Price", Front)
            {
                new WorldPanel { Nearness = Raised, SortOrder = 1 },
                new SceneObject("Size", Sized(150, 86, isNew ? NewCard : UpgradeCard))
                {
                    new SceneObject("Card", card)
                    {
                        Looks.Card(28, 6), Widgets.Icon(RectTransform.At(Anchor.TopLeft, 8, -5, 54, 50), "Bill"),
                        new SceneObject("Cost", RectTransform.At(Anchor.TopRight, -10, -8, 84, 46)) { cost },
                        new SceneObject("Well", RectTransform.At(Anchor.Bottom, 0, 13, 126, 17))
                        {
                            new Image { Colour = Theme.WellDeep, Radius = 8.5f },
                        },
                        new SceneObject("Paid", RectTransform.At(Anchor.Bottom, 0, 13, 126, 17)) { fill },
                    },
                },
            },
        };
        if (preview != null)
        {
            preview.Transform.LocalPosition -= (Front with { Y = -0.5f }) * size;
            preview.Transform.LocalAngles = new(20, FloorPlan.CameraHeading, 0);
            built.Add(preview);
        }

        if (sign != null)
        {
            sign.Transform.LocalPosition = Front;
            built.Add(sign);
        }

        return built;
    }

    private static RectTransform Sized(float width, float height, float scale)
    {
        var place = RectTransform.At(Anchor.Centre, 0, 0, width, height);
        place.LocalScale = new(scale);
        return place;
    }

    /// <summary>A picture on the corner of the card, of what the payment brings.</summary>
    public static SceneObject Sign(string icon) => new(icon)
    {
        new WorldPanel { Nearness = Raised, SortOrder = 2 },
        Widgets.Icon(RectTransform.At(Anchor.Centre, 80 * UpgradeCard, 50 * UpgradeCard, 54, 54), icon),
    };

    /// <summary>A small likeness of things that are for sale, with a white edge around each.</summary>
    public static SceneObject Preview(float scale, params ReadOnlySpan<(MeshRecipe Mesh, float X, float Z)> things)
    {
        var preview = new SceneObject("Preview", scale: scale);
        foreach (var (mesh, x, z) in things)
        {
            var drawn = mesh.Drawn();
            drawn.OutlineWidth = 8;
            preview.Add(new SceneObject(mesh.Name, position: new(x, 0, z)) { drawn });
        }

        return preview;
    }

    /// <summary>A round place behind a station; it glows while somebody works there. Others who pass do not disturb the player.</summary>
    public static SceneObject Workplace(string name, Vector3 place, out WorkForceBehaviour workForce, float reach = 1)
    {
        var indicator = Play.Zone.Airy();
        var ring = new SceneObject("Ring", position: new(0, 0.01f, 0)) { indicator };
        workForce = new WorkForceBehaviour { _indicatorSprite = indicator, _indicatorTransform = ring.Transform, _activeColor = Work };
        ring.Transform.LocalScale = new(0.4f);
        return new SceneObject(name, place)
        {
            workForce, new CapsuleCollider
            {
                IsTrigger = true, Radius = reach, Height = 3, Centre = new(0, 1, 0), Meets = Layers.Mask(Layers.Player)
            },
            new SceneObject("Size", scale: reach * 2.2f) { ring },
        };
    }

    /// <summary>Shows the way when it is asked to.</summary>
    /// <param name="aside">From there to where the arrow hangs.</param>
    public static SceneObject Guide(
        string name, Vector3 place, out WaypointGuideTarget target, float height = 2.2f, bool hasGround = true, Vector3 aside = default)
    {
        var marker = Marker(default, height, hasGround);
        marker.Find(MarkerAir)!.Transform.LocalPosition = aside;
        target = new WaypointGuideTarget { _marker = marker.Transform };
        return new(name, place) { target, marker };
    }

    /// <summary>An arrow that bobs over a place, and a mat on the floor: without it one would stand where the arrow is seen.</summary>
    public static SceneObject Marker(Vector3 place, float height, bool hasGround = true) => new("Marker", place)
    {
        new SceneObject(MarkerAir)
        {
            new SceneObject("Arrow", new(0, height, 0), new(90 + FloorPlan.CameraHeight, FloorPlan.CameraHeading, 0), 0.6f)
            {
                new Bobbing(), GuidingArrow.Drawn(),
                new SceneObject("Edge", new Vector3(0, 0.09f, 0.01f), Vector3.Zero, 1.28f) { GuidingArrow.Drawn(Palette.White) },
            },
        },
        new SceneObject(MarkerGround, new Vector3(0, 0.012f, 0), scale: 0.72f, active: hasGround)
        {
            new Breathing(), Play.Zone.Airy(Palette.Yellow), Play.ZoneFill.Airy(0xFFE98A),
        },
    };
}
