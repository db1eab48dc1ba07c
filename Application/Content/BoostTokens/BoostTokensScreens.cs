/*
 * Builds three screens as trees of widgets, and hands the buttons, labels and prices in them to
 * the root component that runs the screen. Each builder makes its widgets first, then fills the
 * root's fields from them, then puts the same objects into the tree. A widget must get to both
 * places: the root works on what it was handed, and the player sees what is in the tree.
 */
namespace Quandrel.Application.Content;

using Quandrel.Application.BoostTokens;
using Quandrel.Application.BoostTokens.Rewards;
using Quandrel.Application.Sounds;
using Quandrel.Application.TweenedIcons;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The screens that sell, give and hand over boost tokens.</summary>
public sealed class BoostTokensScreens : Content
{
    private const string Icon = "BoostToken";

    public override void Register()
    {
        Assets.Register("Application/BoostTokensUpsellPopupUI", Upsell);
        Assets.Register("Application/BoostTokensFreeTutorialTokensUI", FreeToken);
        Assets.Register("Application/BoostTokensRewardUI", Reward);
    }

    private static SceneObject Upsell()
    {
        // The popup is 300 + PackCard.Height + 40 high, so it grows with the cards. The text above
        // them starts 96 below the top and is 150 high; it ends at 246 and stays within those 300.
        const float width = 1010, cards = 300;
        PackCard small = Pack(-1, 1), medium = Pack(0, 3), large = Pack(1, 6);
        // The root takes a Button from the ground as its second way to close, so this dimmer is
        // made with a handler, though an empty one. FreeToken needs no such button and calls
        // Dimmer without one.
        SceneObject close = Widgets.CloseKey().Closing(), ground = Widgets.Dimmer(static () => { });
        var text = Widgets.Text(RectTransform.Across(1, -96, 150, 150, 150), "", Theme.Plain(46) with { Wrap = true });
        // The note sits on the very object whose label it is given, so the label starts empty and
        // its words are handed over here as Now.
        text.Add(new GiftNote
        {
            Text = text.Require<Label>(), Now = "You are short of boost tokens. Would you like some more?",
        });
        var card = Widgets.Popup("Boost tokens", width, cards + PackCard.Height + 40, Theme.Video, null,
            text, small.Root, medium.Root, large.Root, close);
        return ScreenParts.Screen("BoostTokensUpsellPopupUI", new BoostTokensUpsellPopupUIRoot
        {
            _closeButton = close.Require<Button>(), _fullScreenCloseButton = ground.Require<Button>(),
            _smallPurchaseButton = small.Buy, _mediumPurchaseButton = medium.Buy, _largePurchaseButton = large.Buy,
            _smallAmountText = small.Amount, _mediumAmountText = medium.Amount, _largeAmountText = large.Amount,
            _smallPrice = small.Price, _mediumPrice = medium.Price, _largePrice = large.Price,
        }, ground, card);

        // Column is the place from left to right, -1, 0 and 1 for small, medium and large; heap
        // goes up with the pack, 1, 3 and 6, and is not the number of tokens sold.
        static PackCard Pack(int column, int heap) =>
            PackCard.Build(PackCard.Place(column, 44), Icon, heap, Theme.Video);
    }

    private static SceneObject FreeToken()
    {
        // From the top of the 850 high card the icon takes 110 to 410, the amount 420 to 530 and
        // the sentence 534 to 604. The key begins at 640 (850 - 50 - 160), so there is little room
        // for another line.
        var token = Widgets.Icon(RectTransform.At(Anchor.Top, 0, -110, 300, 300), Icon);
        var amount = Widgets.Text(RectTransform.Across(1, -420, 110, 60, 60), "", Theme.Plain(84), "Amount");
        var next = Widgets.Key(RectTransform.Across(0, 50, 160, 60, 60), "Continue", Theme.Go, size: 72, main: true).Tappable();
        // One renderer serves both as the root's field and as the content of the "Flight" layer.
        // That layer fills the screen and comes after the card, so that icons starting at the
        // token are not covered by it.
        var flight = new TweenedIconsUIRenderer();
        var card = Widgets.Popup("A gift for you!", 840, 850, Theme.Video, null, token, amount,
            Widgets.Text(RectTransform.Across(1, -534, 70, 60, 60), "One token switches on one boost.", Theme.Soft(42)), next);
        return ScreenParts.Screen("BoostTokensFreeTutorialTokensUI", new BoostTokensFreeTutorialTokensUIRoot
        {
            _continueButton = next.Require<Button>(), _tweenedIconsUIRenderer = flight,
            _tweenIconsStartLocation = (RectTransform)token.Transform, _amountText = amount.Require<Label>(),
        }, Widgets.Dimmer(), card, new SceneObject("Flight", RectTransform.Fill()) { flight });
    }

    private static SceneObject Reward()
    {
        SceneObject next = RewardStage.ContinueKey(), amount = RewardStage.Amount(Theme.Video);
        var (sounds, animator) = (new SoundGeneratorBehaviour(), new Animator(RewardStage.Leaving));
        // The generator the root plays through needs an object to live on; it shares the one of
        // the amount, which Build then puts on the screen.
        amount.Add(sounds);
        var screen = RewardStage.Build("BoostTokensRewardUI", new BoostTokensRewardUIRoot
        {
            _continueButton = next.Require<Button>(), _animator = animator, _amountText = amount.Require<Label>(),
            _soundGenerator = sounds, _longRewardClip = SoundBook.Reveal, _shortRewardClip = SoundBook.Whoosh,
        }, "Boost tokens!", Theme.Video, next, RewardStage.Hoard(Icon, 3), amount);
        // The root already holds this animator, but it belongs to no object until it is added
        // here, to the screen itself. That has to wait for Build, which makes the screen.
        screen.Add(animator);
        screen.Add(Widgets.Text(RectTransform.At(Anchor.Bottom, 0, 250, 1000, 64), "For Grill Rush, Timber Fell and Munch Swell",
            Theme.Floating(48, Theme.Video)));
        return screen;
    }
}
