/*
 * Builds the two screens that end a run: Fail offers standing up again or starting over, Win a
 * plain claim, a wheel paid by video and a multiplied claim. Both methods make their widgets
 * first, then give the same instances to the screen's UI root and to the object tree, so that the
 * root works on what is seen. The private components at the end follow the game frame by frame:
 * they show keys only while they can be pressed, the wheel only while a video is at hand, and fade
 * the run's display while a result is up.
 */
namespace Quandrel.TitanDash.Content;

using System.Numerics;
using Quandrel.Application.Ads.SDK;
using Quandrel.Application.Content;
using Quandrel.Application.UI;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.TitanDash.UI;

/// <summary>What follows a death and a victory. The scene goes on to be seen behind it.</summary>
internal static class ResultScreens
{
    private static readonly Rgba
        WonTop = new(69, 130, 247, 30), WonBottom = new(110, 90, 240, 0);

    /// <summary>
    /// Scales the wheel with all that hangs on it, so places and sizes inside are given before
    /// scaling: the video key, 700 wide, comes out 854 wide.
    /// </summary>
    private const float WheelSize = 1.22f;

    /// <summary>
    /// One style for both fountains of the Win screen; a change here shows in the plain reward and
    /// in the multiplied one.
    /// </summary>
    private static readonly ParticleStyle CoinRain = new()
    {
        Mesh = Treasure.Coin, Size = 1.7f, Speed = 17, SpeedSpread = .4f, Spread = 9, Gravity = 17, Life = 1.5f, Radius = .4f,
        Spin = 400, Glow = .25f,
    };

    public static SceneObject Fail()
    {
        var revive = Widgets.Key(
            RectTransform.At(Anchor.Bottom, 0, 330, 820, 170), "Stand up again", Theme.Video, size: 70, icon: "Video", main: true).PaidByVideo();
        var proceed = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 130, 620, 140), "Start over", Theme.Way, size: 60).Tappable();
        var heart = ResultParts.Heart(575);
        // Only X is replaced, so the heart keeps the height that it was built with. The scale
        // reaches its children too: the words added next are set at 60 and appear at about 41.
        var clock = (RectTransform)heart.Transform;
        (clock.AnchoredPosition, clock.LocalScale) = (clock.AnchoredPosition with { X = 350 }, new(.68f));      // beside him who lies there
        heart.Object.Add(
            Widgets.Text(RectTransform.At(Anchor.Top, Anchor.Bottom, 0, -26, 480, 90), "Starts over in", Theme.Floating(60, Theme.Stop), "Word"));
        var face = Widgets.Icon(RectTransform.At(Anchor.Top, Anchor.Centre, -310, -36, 130, 130), "Sad");
        // Empty at first. The root gets this very label as its advice text, and the Advice object
        // in the head shows it.
        var advice = new Label("", Theme.Floating(60, Theme.Video) with { Wrap = true });
        var screen = ScreenParts.Screen("Fail", new TitanDashFailScreenUiRoot
        {
            _reviveButton = revive.Require<Button>(), _continueButton = proceed.Require<Button>(), _heart = heart, _adviceText = advice,
            _emojiTransform = face.Transform, _levelFailedClip = SoundBook.GameOver,
        }, Ends.Shade(default), new SceneObject("Head", RectTransform.At(Anchor.Top, 0, -90, 1000, 400))
            {
                new Compact { Least = .7f },
                Widgets.Text(RectTransform.At(Anchor.Top, 0, 0, 1000, 230), "Ouch!", Theme.Title(190, Theme.Stop), "Title"),
                face, new SceneObject("Advice", RectTransform.At(Anchor.Top, 0, -232, 1000, 170)) { advice },
            }, heart.Object, revive, proceed);
        screen.Add(new RunAside());
        screen.Add(new LaughedAt());
        // Standing up again is paid by video, so this key also hides while one is awaited.
        // Starting over depends on its button alone and stays within reach without a video.
        revive.Add(new WhileAnswered { Key = revive.Require<Button>(), NeedsVideo = true });
        proceed.Add(new WhileAnswered { Key = proceed.Require<Button>() });
        // Fallen is passed as a method and not called here, so building the screen does not yet
        // look for the fighters.
        return screen.About(Fallen, pitch: 45);
    }

    public static SceneObject Win()
    {
        var reward = Reward(RectTransform.At(Anchor.Top, 0, -275, 660, 180), out var coins, out var soft);
        reward.Add(new Appearing { Turn = 4 });
        var claim = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 48, 560, 130), "Claim", Theme.Go, size: 64).Tappable();
        // The plain claim holds back for 1.4 seconds and fades in over .5, so it is fully there
        // about 1.9 seconds after the fade is set going.
        var fade = new FadeInCanvasGroupUITween { _delay = 1.4f, _fadeInDuration = .5f };
        // The wrapper has a canvas group for the fade, the key gets another from WhileAnswered. On
        // one object, the two would write over each other's alpha.
        var plain = new SceneObject("Base Claim", RectTransform.Fill()) { new CanvasGroup(), fade, claim };
        var multiplied = MultipliedClaim(out var wonCoins, out var wonSoft);
        foreach (var key in (SceneObject[])[claim, multiplied]) key.Add(new WhileAnswered { Key = key.Require<Button>() });
        var wheel = Wheel(out var arrow, out var watch, out var wheelCoins, out var wheelSoft);
        // WithVideo sits on the wrapper and switches the wheel inside it, so it goes on running
        // while the wheel is off and can bring it back. The root is given the wrapper as its wheel
        // group, which keeps its switch apart from this one.
        var offer = new SceneObject("Offer", RectTransform.Fill()) { new WithVideo { Shown = wheel }, wheel };
        Particles rain = new() { Style = CoinRain }, storm = new() { Style = CoinRain };
        var screen = ScreenParts.Screen("Win", new TitanDashWinScreenUiRoot
        {
            _arrowTransform = arrow, _multiplierButton = watch.Require<Button>(), _baseClaimButton = claim.Require<Button>(),
            _multipliedClaimButton = multiplied.Require<Button>(), _adButtonText = watch.GetInChildren<Label>(true)!,
            _baseRewardAmountText = coins, _baseSoftCRewardAmountText = soft, _multipliedRewardAmountText = wheelCoins,
            _multipliedRewardSoftCAmountText = wheelSoft,
            _multipliedRewardClaimButtonAmountText = wonCoins, _multipliedRewardClaimButtonSoftCAmountText = wonSoft, _wheelGroup = offer,
            _baseRewardParticles = rain, _multipliedRewardParticles = storm, _baseClaimFadeIn = fade,
            _victoryClip = SoundBook.Victory, _confettiClip = SoundBook.Confetti, _coinRewardSound = SoundBook.Coins,
        }, Widgets.Veil(WonTop, WonBottom),
            new SceneObject("Head", RectTransform.At(Anchor.Top, 0, -135, 1040, 845))
            {
                new Compact { Least = .66f },
                new SceneObject("Rays", RectTransform.At(Anchor.Top, Anchor.Centre, 0, -300, 1100, 1100)) { new RaysFace { Alpha = .3f } },
                Widgets.Text(RectTransform.At(Anchor.Top, 0, 0, 1040, 250), "Victory!", Theme.Title(200, Theme.Way) with { Arch = 7 }, "Title"),
                reward, offer,
            }, plain, multiplied, Fountain(rain), Fountain(storm))
            .About(static () => Scenes.FindAll<TitanDashCharacterVisuals>().ConvertAll(static winner => winner.Object));
        // Cheering starts and ends with the screen, as Rejoicing acts when it is enabled and
        // disabled.
        screen.Add(new Rejoicing());

        // whoever presses a key as soon as he sees it is heard
        var rise = screen.Require<TweenedUIContent>();
        (rise._useCustomDurationForShow, rise._customDurationForShow) = (true, 0);
        // The background has a fade time of its own, which has to go as well for the whole screen
        // to be there at once.
        screen.Require<TweenedUIBackground>()._fadeDuration = 0;
        return screen;
    }

    /// <summary>The runner, who goes on lying as he fell, and the titan if he has thrown him over.</summary>
    private static IEnumerable<SceneObject> Fallen() => Scenes.FindAll<TitanDashFightAnimator>()
        .FindAll(static fighter => fighter._player || fighter._animator.IsOn("Combat Stance")).ConvertAll(static fighter => fighter.FigureRoot.Object);

    /// <summary>Takes what is told of the run and of the titan who waits at its end out of the picture, as long as its screen is there.</summary>
    private sealed class RunAside : Component
    {
        private const float Seconds = .15f;

        /// <summary>
        /// Bound to enabling and disabling, so the run's display comes back when the screen goes,
        /// as after standing up again.
        /// </summary>
        protected override void OnEnabled() => Fade(0);

        protected override void OnDisabled() => Fade(1);

        private static void Fade(float alpha)
        {
            // Without a run display nothing happens. Where there is one, it must carry a
            // CanvasGroup: RunScreens.Run adds it for the whole display, the titan's level
            // included.
            if (Scenes.Find<TitanDashMovementUiRoot>() is { } run) run.Object.Require<CanvasGroup>().TweenFade(alpha, Seconds);
        }
    }

    /// <summary>Once he has chosen, nothing lies before the picture any more.</summary>
    private sealed class WhileAnswered : Component
    {
        private readonly CanvasGroup face = new();

        public required Button Key { get; init; }
        public bool NeedsVideo { get; init; }

        /// <summary>
        /// The group is put on the key itself, so icon and words vanish along with it.
        /// </summary>
        protected override void OnCreated() => Object.Add(face);

        protected override void OnUpdate()
        {
            // Only the canvas group changes and the object stays active, so this check keeps
            // running and the key can return. An interactable key that needs a video gets alpha 0
            // and lets touches through while the video is awaited; one that needs none does not
            // ask.
            bool isThere = Key.Interactable && !(NeedsVideo && NextVideo.Current.IsAwaited);
            (face.Alpha, face.BlocksTouches) = (isThere ? 1 : 0, isThere);
        }
    }

    /// <summary>As long as there is no video, he who has won has the picture to himself.</summary>
    private sealed class WithVideo : Component
    {
        public required SceneObject Shown { get; init; }

        /// <summary>
        /// Settles the wheel at once, so it does not show for a moment before the first update when
        /// there is no video.
        /// </summary>
        protected override void OnEnabled() => OnUpdate();

        /// <summary>
        /// Asked anew in each update, so a video that arrives late still brings the wheel.
        /// </summary>
        protected override void OnUpdate() => Shown.SetActive(!NextVideo.Current.IsAwaited);
    }

    /// <summary>At the side: before those who cheer, coins would hide their faces.</summary>
    private static SceneObject Fountain(Particles coins) => new("Fountain", RectTransform.At(Anchor.BottomRight, Anchor.Centre, -90, 60, 10, 10))
    {
        new SceneObject("Coins", scale: 100, layer: ModelView.UiLayer) { coins },
    };

    /// <summary>The game's money and the player's coins, side by side.</summary>
    private static SceneObject Reward(RectTransform place, out Label coins, out Label soft)
    {
        // All sizes come from the place, so one method serves the head (660 by 180) and the wheel
        // (520 by 96). In the head each half is 330 wide: an amount is centred 155 from the middle
        // and 284 wide, which leaves 13 between its inner edge and the middle.
        float height = place.SizeDelta.Y, wide = place.SizeDelta.X / 2;
        SceneObject left = Amount(-1, "Bill", out coins), right = Amount(1, "Coin", out soft);
        return new("Reward", place) { Looks.Card(height * .34f, height * .06f), left, right };

        SceneObject Amount(int side, string icon, out Label text)
        {
            // The picture is square, and the text begins 12 after it: in a row 180 high, the
            // picture takes 133 and the text starts at 145.
            float picture = height * .74f;
            text = new Label("", Theme.OnColour(height * .46f, Theme.Treat, TextAlign.Left));
            return new SceneObject(icon, RectTransform.At(Anchor.Centre, side * wide * .47f, height * .03f, wide * .86f, height * .8f))
            {
                Widgets.Icon(RectTransform.At(Anchor.Left, 0, 0, picture, picture), icon),
                new SceneObject("Amount", RectTransform.Fill(picture + 12, 0, 0, 0)) { text },
            };
        }
    }

    /// <summary>
    /// The key's own label is empty, because word, pictures and amounts are laid out by hand from
    /// the left. The last amount runs from 636 to 796 of 800, so whoever widens one part must move
    /// or narrow those after it.
    /// </summary>
    private static SceneObject MultipliedClaim(out Label coins, out Label soft)
    {
        var key = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 48, 800, 160), "", Theme.Go, main: true).Tappable();
        key.Name = "Claim All";
        coins = new Label("", Theme.OnColour(74, Theme.Go, TextAlign.Left));
        soft = new Label("", Theme.OnColour(74, Theme.Go, TextAlign.Left));
        key.Add(Widgets.Text(RectTransform.At(Anchor.Left, 34, 8, 220, 90), "Claim", Theme.OnColour(64, Theme.Go), "Claim"));
        key.Add(Widgets.Icon(RectTransform.At(Anchor.Left, 262, 8, 100, 100), "Bill"));
        key.Add(new SceneObject("Coins", RectTransform.At(Anchor.Left, 368, 8, 160, 90)) { coins });
        key.Add(Widgets.Icon(RectTransform.At(Anchor.Left, 530, 8, 100, 100), "Coin"));
        key.Add(new SceneObject("Soft", RectTransform.At(Anchor.Left, 636, 8, 160, 90)) { soft });
        // It stands at the same spot as the plain claim, 48 above the foot, so it has to start
        // switched off.
        key.SetActive(false);
        return key;
    }

    /// <summary>A dial with an arrow that swings over it, what it would pay, and the key that stops it.</summary>
    private static SceneObject Wheel(out Transform arrow, out SceneObject watch, out Label coins, out Label soft)
    {
        // The words are only a start: the root receives this key's label as its ad button text.
        watch = Widgets.Key(RectTransform.At(Anchor.Centre, 0, -236, 700, 160), "Claim X4", Theme.Video, size: 66, icon: "Video", main: true)
            .PaidByVideo();
        var wheel = ResultParts.Dial(RectTransform.At(Anchor.Bottom, 0, 0, 10, 10), out arrow);
        wheel.Transform.LocalScale = new(WheelSize);
        // Added after the dial is scaled, but scaled with it all the same, being its child.
        wheel.Add(Reward(RectTransform.At(Anchor.Centre, 0, -98, 520, 96), out coins, out soft));
        wheel.Add(watch);
        return wheel;
    }
}
