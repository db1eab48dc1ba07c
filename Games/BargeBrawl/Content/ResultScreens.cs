/*
 * Builds the screens for a level won and a level lost, and the message that sends the player home.
 * Each method hands the labels, buttons and sounds to a root component and places the same objects
 * in the tree. Completed also carries an animator whose triggered move makes the "×2" seal pop up,
 * and Failed is tied to the captain by a query that runs later. Titles hang from the top, rewards,
 * keys and the message from the bottom.
 */
namespace Quandrel.BargeBrawl.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.Rounds;

/// <summary>How a level ends, and what is said on the way. The middle stays clear: there is everybody ashore, or the captain in the water.</summary>
internal static class ResultScreens
{
    /// <summary>
    /// The shade for a loss is the thinner one, 120 against 200, so the captain in the water shows
    /// through it.
    /// </summary>
    private static readonly Rgba Won = new(14, 74, 150, 200), Lost = new(16, 30, 96, 120);

    /// <summary>
    /// "Rest" leaves the seal alone. The trigger "DoubleRewards" plays the clip that grows "Twice"
    /// from nothing past its size, to 1.25, and back to 1.
    /// </summary>
    private static readonly StateTable Moves = new StateTable()
        .Add("Rest", new Clip("Rest", .05f))
        .AddTriggered("DoubleRewards", new Clip("Double", .5f).Scale("Twice", [(0, 0), (.6f, 1.25f), (1, 1)], Ease.OutQuad));

    public static SceneObject Completed()
    {
        // Built first because the root needs its DoublingOffer; the same object goes into the tree
        // as the last child.
        var keys = OfferKeys.Build();
        var (amount, sparks) = (new Label("0", Theme.OnColour(100, Theme.Treat)), new SparksFace());
        var doubled = Widgets.Seal(RectTransform.At(Anchor.Right, Anchor.Centre, -6, 50, 140, 140), "×2", Theme.Stop);
        // The clip in Moves looks for this name; under another one the seal would never appear.
        doubled.Name = "Twice";
        // A default scale is zero, which hides the seal until the trigger comes.
        doubled.Transform.LocalScale = default;
        // The reward is measured from OfferKeys.High and so stays above the keys. The sparks start
        // from the card's middle: 28 + 164 / 2 = 110. Whoever changes the card's height or place
        // must change that number too.
        var screen = ScreenParts.Screen("BargeBrawlLevelCompletedUI",
            new BargeBrawlLevelCompletedUIRoot
            {
                _softCurrencyAmountLabel = amount, _offer = keys.Require<DoublingOffer>(), _softCurrencyParticles = sparks,
                _victoryClip = SoundBook.Victory,
            },
            Ends.Shade(Won),
            new SceneObject("Confetti", RectTransform.Fill()) { new ConfettiFace { Shot = 70, Delay = .2f } },
            Widgets.Text(RectTransform.At(Anchor.Top, 0, -318, 1000, 200), "Rescued!", Theme.Title(170, Theme.Way) with { Arch = 7 }, "Title"),
            new SceneObject("Sparks", RectTransform.At(Anchor.Bottom, 0, OfferKeys.High + 110, 10, 10)) { sparks },       // behind the number
            new SceneObject("Reward", RectTransform.At(Anchor.Bottom, 0, OfferKeys.High + 28, 460, 164))
            {
                Looks.Card(74, 12), new Appearing { Turn = 4 }, Widgets.Icon(RectTransform.At(Anchor.Left, 10, 6, 164, 164), "Coin"),
                new SceneObject("Amount", RectTransform.Fill(174, 8, 40, 0)) { amount },
                doubled,
            },
            keys);
        // Goes on the screen itself, above the seal it has to move.
        screen.Add(new Animator(Moves));
        return screen;
    }

    public static SceneObject Failed()
    {
        // One object is both the visible key and the source of the root's restart button; Tappable
        // has to come before Button is required from it.
        var again = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 150, 760, 176), "Try again", Theme.Go, size: 74, main: true).Tappable();
        // The function given to About searches when it is called, not when the screen is built, so
        // it finds whoever is captain then. If there is none it yields nothing.
        return ScreenParts.Screen("BargeBrawlLevelFailedUI",
            new BargeBrawlLevelFailedUIRoot { _restartButton = again.Require<Button>(), _failClip = SoundBook.GameOver },
            Ends.Shade(Lost),
            Widgets.Text(RectTransform.At(Anchor.Top, 0, -250, 1040, 250), "Man overboard!", Theme.Title(130, Theme.Stop) with { Arch = 5 }, "Title"),
            Widgets.Text(RectTransform.At(Anchor.Top, 0, -516, 900, 110), "Sunk by cannons: keep moving!", Theme.Floating(62, Theme.Way)), again,
            new SceneObject("Captain") { new Shipwrecked() })
            .About(static () => Scenes.FindAll<CharacterResourceBehaviour>().Where(static person => person.IsMainCharacter)
                .Select(static person => person.Object));
    }

    /// <summary>In the lower part, since the island is shown above it.</summary>
    public static SceneObject Homewards() => ScreenParts.Screen("BargeBrawlMessageUI", new BargeBrawlMessageUIRoot(), null,
        new SceneObject("Message", RectTransform.At(Anchor.Bottom, 0, 330, 880, 250))
        {
            Looks.Card(64, 12), new Appearing { Turn = 2 }, Widgets.Icon(RectTransform.At(Anchor.Left, 20, 10, 210, 210), "HomeIsland"),
            Widgets.Text(RectTransform.Fill(236, 110, 40, 24), "Enough aboard!", Theme.Plain(58)),
            Widgets.Text(RectTransform.Fill(236, 34, 40, 126), "Now bring them home.", Theme.Soft(48)),
        });
}
