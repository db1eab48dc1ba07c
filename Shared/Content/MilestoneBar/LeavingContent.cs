/*
 * Registers three screens by name, each with a builder that makes the tree and its UI root. Keys,
 * banner and sounds are handed to the roots, which have to act on them; here only the look and the
 * references are set. Confirmation lays a popup over a dimmer, Unlocked places rays, banner and
 * words one by one, and the prize screen has nothing but its root.
 */
namespace Quandrel.Shared.Content;

using Quandrel.Application.Content;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.MilestoneBar;
using Quandrel.Shared.MultiplyRewardsByAd;

/// <summary>What lies over a game at its end: the question before it is left, the news that it is unlocked, a bare screen for prizes.</summary>
public sealed class LeavingContent : Content
{
    public override void Register()
    {
        Assets.Register("Shared/MilestoneBar/GoHomeConfirmationUI", Confirmation);
        Assets.Register("Shared/UnlockGameMilestoneReachedUI", Unlocked);
        // The root is made inside the lambda, so each build gets its own. Null stands where the
        // other two screens pass a dimmer.
        Assets.Register("Shared/MultiplyRewardsByAd", static () => ScreenParts.Screen("MultiplyRewardsByAdUI", new MultiplyRewardsByAdUIRoot(), null));
    }

    private static SceneObject Confirmation()
    {
        // The popup below gets null where the purse's offer passes its closing method, so this key
        // is added as content and its button is given to the root.
        var close = Widgets.CloseKey().Closing();
        // The key reads "Leave" but its object is named "Go home", so a new text leaves the name
        // as it is.
        var home = Widgets.Key(RectTransform.Across(0, 236, 130, 60, 60), "Leave", Theme.Way, size: 54, icon: "Door").Tappable().Named("Go home");
        var stay = Widgets.Key(RectTransform.Across(0, 56, 156, 60, 60), "Continue", Theme.Go, size: 66, main: true).Tappable();
        var text = Widgets.Text(RectTransform.Across(1, -120, 80, 60, 60), "If you leave now, this round ends.", Theme.Plain(44));
        return ScreenParts.Screen("GoHomeConfirmationUI",
            new GoHomeConfirmationUIRoot
            {
                _goHomeButton = home.Require<Button>(), _closeButton = close.Require<Button>(), _continueButton = stay.Require<Button>(),
            },
            Widgets.Dimmer(), Widgets.Popup("Leaving?", 820, 660, Theme.Way, null, text, home, stay, close));
    }

    private static SceneObject Unlocked()
    {
        // The banner's centre is 60 up, so it reaches from -200 to 320. The title, from 375 to
        // 525, and the line below, from -305 to -235, stay clear of it; a greater height needs
        // both moved.
        const float width = 820, height = 520;
        // "Games" is the picture unless the root puts in another. It is shown in a square of 520 *
        // 0.8 = 416.
        var banner = new Image { Sprite = "Games", Shadow = 0.35f };
        // The root and the banner's object share this one instance: the root holds it together
        // with the clip, and the tree makes it part of the scene.
        var sounds = new SoundGeneratorBehaviour();
        var onwards = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 210, 620, 160), "To my games", Theme.Go, size: 64, main: true).Tappable().Named("Continue");
        // Later entries lie over earlier ones, so the rays stay behind the banner. Both have their
        // centre 60 up and have to be moved together.
        return ScreenParts.Screen("UnlockGameMilestoneReachedUI",
            new UnlockGameMilestoneReachedUIRoot
            {
                _continueButton = onwards.Require<Button>(),
                _gameBanner = banner, _soundGenerator = sounds, _rewardClip = SoundBook.Unlock,
            }, Widgets.Dimmer(),
            new SceneObject("Rays", RectTransform.At(Anchor.Centre, 0, 60, 1500, 1500))
            {
                new RaysFace { Light = 1, Near = new(255, 214, 120, 120) },
            },
            new SceneObject("Banner", RectTransform.At(Anchor.Centre, 0, 60, width, height))
            {
                sounds, new Appearing(), Looks.Card(56),
                new SceneObject("Place", RectTransform.Fill(18, 28, 18, 18)) { new DioramaFace { Radius = 40, Tone = Theme.Way } },
                new SceneObject("Game", RectTransform.At(Anchor.Centre, 0, 4, height * 0.8f, height * 0.8f)) { banner },
                new SceneObject("Sparks", RectTransform.At(Anchor.Centre, 0, 0, 10, 10)) { new SparksFace { Burst = 120, Speed = 1900, Size = 30 } },
            },
            Widgets.Text(RectTransform.At(Anchor.Centre, 0, 450, 1000, 150), "Game unlocked!", Theme.Title(108, Theme.Video)),
            Widgets.Text(RectTransform.At(Anchor.Centre, 0, -270, 900, 70), "Yours for good!", Theme.Floating(50, Theme.Video)),
            onwards);
    }
}
