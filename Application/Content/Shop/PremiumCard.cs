/*
 * Builds the premium item's section with two stages in the same place, one for sale and one sold
 * out, and hands both to the caller, who chooses which to show. Stage gives them the same layout,
 * and Picture puts a swaying model into each. The sold-out stage also carries the animator that
 * brings down the stamp. Item and Picture serve the upsell popup, too.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.Items;
using Quandrel.Application.Shop;
using Quandrel.Application.UI.Utils;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The one item that can be bought only once: a stage of its own, and the same stage with a stamp once it is sold.</summary>
public sealed record PremiumCard(SceneObject Section, SceneObject OnSale, SceneObject SoldOut, Animator SoldOutAnimator, Button Buy, Label Price)
{
    private const float Height = 430, Frame = 14, SwayTime = 5, StampTilt = -8;

    /// <summary>
    /// The path must match the tree that ModelStand builds. First and last angle are both -30, so
    /// the loop closes without a jump.
    /// </summary>
    private static readonly Clip Sway = new Clip("Sway", SwayTime, loops: true)
        .Turn("Model Stand/Floor/Tilt/Turn", [(0, new(0, -30, 0)), (SwayTime / 2, new(0, 30, 0)), (SwayTime, new(0, -30, 0))]);

    /// <summary>The stamp comes down when the thanks for the purchase have gone.</summary>
    private static readonly StateTable Stamping = new StateTable().Add("Stay").AddTriggered(ShopUIRoot.ANIM_SOLD_OUT, new Clip("Appear", 2)
        .Scale("Stamp", [(0, 0), (0.7f, 0), (0.71f, 2.6f), (0.8f, 0.92f), (0.86f, 1.06f), (0.92f, 1), (1, 1)], Ease.InQuad)
        .Turn("Stamp", [(0, new(0, 0, 20)), (0.71f, new(0, 0, 20)), (0.8f, new(0, 0, StampTilt)), (1, new(0, 0, StampTilt))])
        .Scale("", [(0, 1), (0.79f, 1), (0.83f, 0.965f), (0.9f, 1.012f), (0.96f, 1), (1, 1)]));

    public static PremiumCard Build()
    {
        var config = Item();
        var key = Widgets.Key(RectTransform.At(Anchor.BottomRight, -40, 36, 480, 112), "", Theme.Go, size: 58).Tappable();
        var onSale = Stage("On Sale", config, Theme.Way, config.Description);
        onSale.Add(key);
        onSale.Add(Widgets.Seal(RectTransform.At(Anchor.TopLeft, Anchor.Centre, 74, -50, 170, 170), "Extra gift", Theme.Stop));

        var soldOut = Stage("Sold Out", config, Theme.Off, "It waits for you at home.");
        var stamp = Widgets.Tag(RectTransform.At(Anchor.BottomRight, Anchor.Centre, -280, 96, 420, 116), "Sold out", Theme.Stop, StampTilt);
        var animator = new Animator(Stamping);
        // The tracks in Stamping find the stamp by this name; with another one it would not move.
        stamp.Name = "Stamp";
        stamp.GetInChildren<Label>(includeInactive: true)!.Size = 70;
        soldOut.Add(stamp);
        // The animator belongs on the stage that holds the stamp, because the clip paths start
        // from there.
        soldOut.Add(animator);
        return new(new SceneObject("Premium Item", RectTransform.At(Anchor.Top, 0, 0, ShopSections.Width, Height)) { onSale, soldOut },
            onSale, soldOut, animator, key.Require<Button>(), key.GetInChildren<Label>(includeInactive: true)!);
    }

    public static ItemConfig Item()
    {
        // The item is loaded by its key, so it must be registered before a card is built.
        using var config = Assets.Load<ItemConfig>(ShopContent.PremiumItem);
        return config.Result;
    }

    /// <summary>The item itself, turning to and fro.</summary>
    public static SceneObject Picture(ItemConfig item, RectTransform place)
    {
        var stand = ModelStand.Create(place, out var models);
        using var template = item.Template.Load();
        var model = template.Result.Create(models.Object);
        // The template of the item must carry a UIModelBehaviour, or Require finds nothing to set
        // up.
        model.Require<UIModelBehaviour>().SetupForUIWithUIScaleAndOffset();
        // The player sits one level above the stand, since the path in Sway begins with the
        // stand's own name.
        return new SceneObject("Swaying", RectTransform.Fill()) { new ClipPlayer(Sway) { PlaysAtOnce = true }, stand };
    }

    private static SceneObject Stage(string name, ItemConfig item, in Tone tone, string text) => new(name, RectTransform.Fill())
    {
        Looks.Card(56, 12),
        new SceneObject("Ground", RectTransform.Fill(Frame, Frame + 4, Frame, Frame))
        {
            new Image { Colour = tone.Top, Bottom = tone.Bottom, Radius = 42 }, new Mask { Radius = 42 },
            new SceneObject("Rays", RectTransform.At(Anchor.Left, Anchor.Centre, 240, 0, 1400, 1400))
            {
                new RaysFace { Near = new(255, 255, 255, 130) },
            },
        },
        Picture(item, RectTransform.At(Anchor.Left, 60, 6, 370, 370)),
        Widgets.Text(RectTransform.At(Anchor.TopRight, -30, -30, 520, 88), item.ItemName, Theme.Title(66, tone), "Title"),
        Widgets.Text(RectTransform.At(Anchor.TopRight, -40, -128, 490, 120), text, Theme.OnColour(38, tone) with { Wrap = true }, "Description"),
    };
}
