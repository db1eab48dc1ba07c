/*
 * Puts together the screen that shows the coins and bills earned, and hands its parts to the
 * components that run it. Build wires labels, sparks and the doubling offer into
 * LevelRewardsUIRoot, while an Animator plays the clips in Moves. Those clips find their targets
 * by object name, so "Rewards", "Twice", "Title" and "Air" must be the same in the table and in
 * the tree. HideContent shrinks the prizes from full size, whereas Disappear holds them at 0
 * throughout, and so suits a screen whose content has already been hidden.
 */
namespace Quandrel.TimberFell.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Rounds;
using Quandrel.TimberFell.UI;

/// <summary>"Timber!": what the level has paid.</summary>
public static class RewardsScreen
{
    /// <summary>Shot from here, none of it comes up to the counters and the task.</summary>
    private const float ConfettiHigh = 1000;

    /// <summary>Below the title all is clear: there stands who has won.</summary>
    private static readonly Rgba VeilTop = new(18, 104, 92, 40), VeilBottom = new(18, 104, 92, 0);

    /// <summary>When the rewards are read, the air clears: the experience flies to the top bar, which lies behind this screen.</summary>
    private static readonly StateTable Moves = new StateTable()
        .Add("Appear", new Clip("Appear", 0.7f))
        .AddTriggered("DoubleRewards", new Clip("Double", 0.5f).Scale("Twice", [(0, 0), (0.6f, 1.25f), (1, 1)], Ease.OutQuad))
        .AddTriggered("HideContent", Clear("Hide", 0.3f, 1))
        .AddTriggered("Disappear", Clear("Leave", 0.25f, 0).Scale("Title", [(0, 1), (1, 0)], Ease.InQuad));

    public static SceneObject Build()
    {
        // Built first because it is needed twice: the root takes the DoublingOffer out of it, and
        // the same object then becomes part of the screen.
        var keys = OfferKeys.Build();
        // Cards are 440 wide and centred at -250 and 250, so they span -470 to -30 and 30 to 470,
        // within the 1000 of "Prizes".
        var (coins, bills) = (BuildReward("Coin", -250, 1), BuildReward("Bill", 250, 2));
        // Starts at scale zero and so stays unseen until DoubleRewards lets it grow past its size
        // to 1.25 and settle at 1. As a child of "Rewards" it shrinks away together with the
        // cards.
        var doubled = Widgets.Seal(RectTransform.At(Anchor.Centre, 0, 100, 150, 150), "×2", Theme.Stop);
        doubled.Name = "Twice";
        doubled.Transform.LocalScale = default;
        // One label fills both the label and the amount field of its currency, so whatever is
        // changed through either shows in the same place.
        var root = new LevelRewardsUIRoot
        {
            _softCurrencyAmountLabel = coins.Amount, _softCurrencyAmount = coins.Amount, _gameCurrencyAmountLabel = bills.Amount,
            _gameCurrencyAmount = bills.Amount,
            _offer = keys.Require<DoublingOffer>(),
            _gameCurrencyParticles = bills.Sparks, _softCurrencyParticles = coins.Sparks, _victoryClip = SoundBook.Victory,
        };
        var screen = ScreenParts.Screen("LevelRewardsUI", root,
            new SceneObject("Air", RectTransform.Fill())
            {
                Widgets.Veil(VeilTop, VeilBottom),
                new SceneObject("Rays", RectTransform.At(Anchor.Top, Anchor.Centre, 0, -440, 2400, 2400)) { new RaysFace { Alpha = .22f } },
            },
            new SceneObject("Confetti", RectTransform.At(Anchor.Bottom, 0, 0, 1080, ConfettiHigh)) { new ConfettiFace { Shot = 60, Delay = 0.2f } },
            new SceneObject("Head", RectTransform.At(Anchor.Top, 0, -330, 1040, 230))
            {
                new Compact(), Widgets.Text(RectTransform.Fill(), "Timber!", Theme.Title(200, Theme.Go) with { Arch = 7 }, "Title"),
            },
            new SceneObject("Prizes", RectTransform.At(Anchor.Bottom, 0, OfferKeys.High + 24, 1000, 170))
            {
                new Compact { Least = .64f }, new SceneObject("Rewards", RectTransform.Fill()) { coins.Object, bills.Object, doubled },
            },
            keys);
        screen.Add(new Animator(Moves));
        var rejoicing = new Rejoicing();
        // Heroes gets the method, not its result: the trunk and the driver don't exist until
        // Rejoicing is enabled, and only a later call can include them.
        screen.Add(new HeroShot { Heroes = rejoicing.Everybody, ComesOverIn = .7f });
        screen.Add(new KeysAway());
        screen.Add(new ClearView());
        screen.Add(rejoicing);
        return screen;
    }

    /// <param name="from">1 = all is still there, 0 = it stays away.</param>
    private static Clip Clear(string name, float seconds, float from) => new Clip(name, seconds)
        .Scale("Rewards", [(0, from), (1, 0)], Ease.InQuad)
        .Scale("Buttons", [(0, from), (1, 0)], Ease.InQuad)
        .Number<CanvasGroup>("Air", static (group, alpha) => group.Alpha = alpha, [(0, from), (1, 0)]);

    /// <summary>
    /// Returns the label and the sparks beside the card, so that Build can wire them without
    /// searching the tree. The icon's name serves as sprite and as the first part of the object's
    /// name.
    /// </summary>
    private static (SceneObject Object, Label Amount, SparksFace Sparks) BuildReward(string icon, float x, int turn)
    {
        var (amount, sparks) = (new Label("0", Theme.OnColour(96, Theme.Treat)), new SparksFace());
        return (new SceneObject(icon + " Reward", RectTransform.At(Anchor.Centre, x, 0, 440, 148))
        {
            Looks.Card(60, 12), new Appearing { Turn = turn * 4 },
            new SceneObject("Icon", RectTransform.At(Anchor.Left, -10, 8, 164, 164)) { new Image { Sprite = icon, Shadow = 0.3f } },
            new SceneObject("Amount", RectTransform.At(Anchor.Right, -24, 4, 250, 120)) { amount },
            new SceneObject("Sparks", RectTransform.At(Anchor.Centre, 0, 0, 10, 10)) { sparks },
        }, amount, sparks);
    }
}
