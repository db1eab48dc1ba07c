/*
 * Builds the shop screen: three counters, the gift stall and a close key that stay in place, and a
 * list of shelves that scrolls below them. Build makes the cards first, adds them to the list's
 * column in the order they are to appear, and then gives their buttons, labels and containers to
 * ShopUIRoot. Shelf and Chest make the parts of the list, Counter and AmountOf those of the bar.
 * The counter of the gems is also the target of the flying particles.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.Shop;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The shop's own screen: counters that stay, and below them all shelves in one list.</summary>
public sealed class ShopScreenContent : Content
{
    private const float BarHeight = 184, CloseSize = 104, Gap = 26, InfoHeight = 92, ChestSize = 244;

    /// <summary>Gems burst out of the lower half and fly home to their counter.</summary>
    private static readonly ParticleStyle Gems = new()
    {
        Mesh = Treasure.Gem.Mesh, Colours = [Palette.Pink], Size = 0.9f, SizeSpread = 0.3f, Glow = 0.3f,
        Speed = 9, Spread = 110, Radius = 0.5f, Gravity = 0, Drag = 0.8f,
        FreeFlight = 0.3f, Homing = 0.45f,
    };

    public override void Register() => Assets.Register("Application/ShopUI", Build);

    private static SceneObject Build()
    {
        // Counters are set by hand with 22 between them: coins end at 40 + 290 = 330 and gems
        // begin at 352, end at 612, and tokens begin at 634.
        SceneObject coins = Counter("Coin", 40, 290), gems = Counter("PC", 352, 260), tokens = Counter("BoostToken", 634, 240);
        var close = Widgets.IconKey(RectTransform.At(Anchor.TopRight, -Theme.Margin, -40, CloseSize, CloseSize), "Cross", Theme.Stop).Closing();
        var premium = PremiumCard.Build();
        // With a bottom of 0 the packs stand on the lower edge of their shelf, which is as high as
        // they are.
        var (small, medium, large) = GemPack.BuildAll(0);
        var common = Chest(-1, "Much money", Chests.Common, Theme.Treat);
        var epic = Chest(0, "Furniture", Chests.Epic, Theme.Video);
        var legendary = Chest(1, "Hat or pet", Chests.Legendary, Theme.Stop);
        SceneObject boostTokens = ShopSections.BoostTokens(), bundle = ShopSections.PremiumBundle(), info = Info();

        // The list begins 184 + 574 + 8 = 766 below the top. The stall starts at 184 - 14 = 170
        // and ends at 744, so the shelves do not run beneath it.
        var list = Widgets.List(RectTransform.Fill(0, 0, 0, BarHeight + GiftNote.Height + 8), out var column, Gap);
        column.Require<Column>().Padding = new(0, 60, 0, 36);
        // The order of these calls is the order of the shelves; the root works with references and
        // does not depend on it.
        column.Add(bundle);
        column.Add(premium.Section);
        column.Add(Shelf("Chests", Theme.Treat, null, common, epic, legendary));
        column.Add(Shelf("Gems open chests at home", Theme.Stop, info, small.Card, medium.Card, large.Card));
        column.Add(boostTokens);

        // The particles home in on the gem counter, so the counter has to exist before them.
        var flight = new Particles { Style = Gems, Attractor = gems.Transform };
        var sounds = new SoundGeneratorBehaviour();
        // Every reference is set here by hand. A new card needs its button and price in the root
        // as well as its place in the column.
        return ScreenParts.Screen("ShopUI", new ShopUIRoot
        {
            _closeButton = close.Require<Button>(),
            _softCurrencyText = AmountOf(coins),
            _boostTokensAmountLabel = AmountOf(tokens),
            _premiumCurrencyContainer = gems.Transform,
            _premiumCurrencyText = AmountOf(gems),
            _premiumCurrencyStartParticles = flight,
            _premiumRewardProductSection = premium.Section.Transform,
            _premiumRewardProductContainer = premium.OnSale,
            _soldOutPremiumRewardProductContainer = premium.SoldOut,
            _soldOutAnimator = premium.SoldOutAnimator,
            _premiumRewardPurchaseButton = premium.Buy,
            _premiumRewardPrice = premium.Price,
            _normalChestPurchaseButton = common.Buy,
            _normalChestPrice = common.Price,
            _epicChestPurchaseButton = epic.Buy,
            _epicChestPrice = epic.Price,
            _legendaryChestPurchaseButton = legendary.Buy,
            _legendaryChestPrice = legendary.Price,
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
            _premiumCurrencyInfoBox = info,
            _soundGenerator = sounds,
            _currencyFlyingClip = SoundBook.Gem,
            _extensions = [boostTokens.Require<ShopExtensionUI>(), bundle.Require<ShopExtensionUI>()],
        }, Widgets.Backdrop(Theme.ShopTop, Theme.ShopBottom), list, GiftNote.Build(BarHeight - 14), coins, gems, tokens, close,
            new SceneObject("Flight", RectTransform.At(Anchor.Centre, 0, -380, 0, 0))
            {
                sounds, new SceneObject("Gems", scale: 110, layer: Layers.UI) { flight },
            });
    }

    private static SceneObject Counter(string icon, float x, float width) =>
        Widgets.Counter(RectTransform.At(Anchor.TopLeft, x, -46, width, 0), icon, "0");

    /// <summary>
    /// Inactive children are searched too, so a hidden label is still found. The counter must have
    /// a Label, as the result is taken to be not null.
    /// </summary>
    private static Label AmountOf(SceneObject counter) => counter.GetInChildren<Label>(includeInactive: true)!;

    /// <summary>A headline, maybe something to know, and its cards.</summary>
    private static SceneObject Shelf(string headline, in Tone tone, SceneObject? note, params ReadOnlySpan<PackCard> cards)
    {
        // The first card sets the height for the whole row, so a shelf needs at least one card and
        // cards of the same height; an empty list would throw here.
        var shelf = new SceneObject("Cards", RectTransform.At(Anchor.Top, 0, 0, ShopSections.Width, ((RectTransform)cards[0].Root.Transform).SizeDelta.Y));
        foreach (var card in cards) shelf.Add(card.Root);
        // The section starts with a height of 0 and its Column fits it to headline, note and
        // cards. They are added in that order from top to bottom.
        var section = new SceneObject(headline, RectTransform.At(Anchor.Top, 0, 0, ShopSections.Width, 0))
        {
            new Column { FitHeight = true, Align = Anchor.Top },
            new SceneObject("Top", RectTransform.At(Anchor.Top, 0, 0, ShopSections.Width, ShopSections.HeadlineHeight))
            {
                ShopSections.Headline(headline, tone),
            },
        };
        if (note != null) section.Add(note);
        section.Add(shelf);
        return section;
    }

    /// <summary>
    /// The box is 92 high with 44 left free beneath it, because the bonus tags of the packs below
    /// reach 27 above their cards.
    /// </summary>
    private static SceneObject Info() => new("Info", RectTransform.At(Anchor.Top, 0, 0, ShopSections.Width, InfoHeight + 44))
    {
        new SceneObject("Box", RectTransform.Fill(0, 44, 0, 0))
        {
            Looks.Tag(Theme.Treat, 30),
            Widgets.Text(RectTransform.Fill(24, 14, 24, 12), "Your first pack of gems counts <b>double</b>!", Theme.OnColour(44, Theme.Treat)),
        },
    };

    /// <summary>
    /// Puts a chest model where other packs have a heap. It uses the PackCard.Build that takes
    /// finished goods, so the line saying whom the heap is for is left out, while the key still
    /// gets its GiftKey.
    /// </summary>
    private static PackCard Chest(int column, string name, ChestKind kind, in Tone tone)
    {
        var stand = ModelStand.Create(RectTransform.At(Anchor.Centre, 0, 18, ChestSize, ChestSize), out var models);
        var chest = kind.Create();
        chest.Transform.LocalAngles = new(0, 180, 0);
        // The scale is worked out from the chest itself, so kinds of different size fill the same
        // stand.
        chest.Transform.LocalScale = new(ModelStand.Fit(chest, out _));
        chest.SetLayer(Layers.UI);
        models.Object.Add(chest);
        var card = PackCard.Build(PackCard.Place(column), stand, tone);
        // The label that gives the number of gems on other packs carries the name of the chest
        // here.
        card.Amount.Text = name;
        return card;
    }
}
