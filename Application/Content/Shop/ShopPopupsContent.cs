/*
 * Registers three popups that belong to the shop but open apart from its screen: gem packs, the
 * premium item and the notice of a pending purchase. Their builders follow one pattern: make the
 * parts, lay them out on a card or a full ground, then give the buttons and labels to the root
 * component that runs the popup. Packs, item picture and gift text come from GemPack, PremiumCard
 * and GiftNote, so a change there shows here as well.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.Shop;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What the shop offers and tells outside its own screen.</summary>
public sealed class ShopPopupsContent : Content
{
    public override void Register()
    {
        Assets.Register("Application/GemUpsellPopupUI", Gems);
        Assets.Register("Application/UpsellPopupUI", PremiumItem);
        Assets.Register("Application/PendingPurchaseUI", Pending);
    }

    private static SceneObject Gems()
    {
        // Both heights enter the positions and the height of the card, so that the card grows with
        // them.
        const float textHeight = 210, noteHeight = 90;
        // The packs stand 44 + 90 = 134 above the lower edge, clear of the note, which ends at 34
        // + 60 = 94.
        var (small, medium, large) = GemPack.BuildAll(44 + noteHeight);
        // The action is empty, but the dimmer made with it carries the Button that the root takes
        // as its full-screen close button.
        SceneObject close = Widgets.CloseKey().Closing(), ground = Widgets.Dimmer(static () => { });
        var text = Widgets.Text(RectTransform.Fill(30, 16, 30, 16), "", Theme.OnColour(54, Theme.Video) with { Wrap = true }, "Description");
        var note = Widgets.Text(RectTransform.Across(0, 34, 60, 40, 40), "", Theme.Soft(42), "Gift Note");
        // The GiftNote sits on the very object whose Label it writes. It shows this sentence until
        // the gift is taken, then the time left.
        note.Add(new GiftNote { Text = note.Require<Label>(), Now = "One free gift a day, here or in the shop" });
        // The height comes to 100 + 210 + 60 + 416 + 44 + 90 = 920. The text box ends 300 below
        // the upper edge, the packs begin at 370, and their bonus tags reach 27 above them into
        // that gap.
        var card = Widgets.Popup("Gems", 1010, 100 + textHeight + 60 + PackCard.Height + 44 + noteHeight, Theme.Stop, null,
            new SceneObject("Text", RectTransform.Across(1, -90, textHeight, 36, 36))
            {
                new Image { Colour = Theme.Video.Bottom, Bottom = Theme.Video.Lip, Radius = 36 }, text,
            },
            small.Card.Root, medium.Card.Root, large.Card.Root, note, close);
        return ScreenParts.Screen("GemUpsellPopupUI", new PremiumCurrencyUpsellPopupUIRoot
        {
            _closeButton = close.Require<Button>(), _fullScreenCloseButton = ground.Require<Button>(), _descriptionText = text.Require<Label>(),
            _premiumCurrencySmallPurchaseButton = small.Buy,
            _premiumCurrencySmallAmountText = small.Amount,
            _premiumCurrencySmallPrice = small.Price,
            _premiumCurrencyBonusObjectSmall = small.Bonus,
            _premiumCurrencyBonusSmallAmountText = small.BonusAmount,
            _premiumCurrencyMediumPurchaseButton = medium.Buy,
            _premiumCurrencyMediumAmountText = medium.Amount,
            _premiumCurrencyMediumPrice = medium.Price,
            _premiumCurrencyBonusObjectMedium = medium.Bonus,
            _premiumCurrencyBonusMediumAmountText = medium.BonusAmount,
            _premiumCurrencyLargePurchaseButton = large.Buy,
            _premiumCurrencyLargeAmountText = large.Amount,
            _premiumCurrencyLargePrice = large.Price,
            _premiumCurrencyBonusObjectLarge = large.Bonus,
            _premiumCurrencyBonusLargeAmountText = large.BonusAmount,
        }, ground, card);
    }

    private static SceneObject PremiumItem()
    {
        // The stage is 60 higher than the picture and ends at 14 + 620 = 634, so a larger picture
        // also needs the name and description moved, which have fixed places at 650 and 738.
        const float width = 860, picture = 560;
        var item = PremiumCard.Item();
        var close = Widgets.CloseKey().Closing();
        var key = Widgets.Key(RectTransform.Across(0, 50, 160, 60, 60), "", Theme.Go, size: 72, main: true).Tappable();
        var stage = new SceneObject("Stage", RectTransform.Across(1, -14, picture + 60, 14, 14))
        {
            new Image { Colour = Theme.Way.Top, Bottom = Theme.Way.Bottom, Radius = 46 }, new Mask { Radius = 46 },
            new SceneObject("Rays", RectTransform.At(Anchor.Centre, 0, 0, 1300, 1300)) { new RaysFace { Near = new(255, 255, 255, 130) } },
            PremiumCard.Picture(item, RectTransform.At(Anchor.Centre, 0, -20, picture, picture)),
        };
        // From the top the description ends at 848, and the key begins at 1090 - 50 - 160 = 880.
        var card = Widgets.Popup("Only for you!", width, 1090, Theme.Treat, null, stage,
            Widgets.Text(RectTransform.Across(1, -650, 86, 50, 50), item.ItemName, Theme.Plain(70), "Name"),
            Widgets.Text(RectTransform.Across(1, -738, 110, 60, 60), item.Description, Theme.Soft(42) with { Wrap = true }, "Description"),
            key, close);
        // Here the root gets no button for the background, so the close key is the one way out
        // that it is handed besides buying.
        return ScreenParts.Screen("UpsellPopupUI", new UpsellPopupUIRoot
        {
            _closeButton = close.Require<Button>(), _premiumRewardPurchaseButton = key.Require<Button>(),
            _premiumRewardPrice = key.GetInChildren<Label>(includeInactive: true)!,
        }, Widgets.Dimmer(), card);
    }

    /// <summary>Both wait beside the door, with what has come of it so far.</summary>
    private static SceneObject Pending()
    {
        // The ground line for both figures; the icons and the text are placed from it, so all of
        // them move together.
        const float feet = -140;
        var next = Widgets.Key(RectTransform.Across(0, 60, 176, 130, 130), "Continue", Theme.Go, size: 78, main: true).Tappable();
        // The Continue key is the one button this popup has; there is neither a close key nor a
        // dimmer.
        var root = new PendingPurchasePopupUIRoot { _continueButton = next.Require<Button>(), _purchaseClip = SoundBook.Success };
        return ScreenParts.Screen("PendingPurchaseUI", root, Meadow.Ground(40),
            GladHero.Create(RectTransform.At(Anchor.Centre, -190, feet, 0, 0), 680, -10, FigureClips.WaveHand),
            GladHero.Friend(RectTransform.At(Anchor.Centre, 380, feet, 0, 0), 380, 20),
            Widgets.Icon(RectTransform.At(Anchor.Centre, 150, feet + 50, 270, 270), "Gift"),
            Widgets.Icon(RectTransform.At(Anchor.Centre, 240, feet - 40, 130, 130), "Clock"),
            Widgets.Ribbon(RectTransform.At(Anchor.Top, 0, -40, 700, 136), "On its way!", Theme.Way),
            Widgets.Text(RectTransform.At(Anchor.Centre, 0, feet - 260, 900, 220),
                "Your order is not through yet. What you bought will wait for you at home.", Theme.Floating(54, Theme.Way) with { Wrap = true }),
            next);
    }
}
