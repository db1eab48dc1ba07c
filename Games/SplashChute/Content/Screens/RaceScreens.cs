/*
 * Builds the object trees that lie over a race: the start screen with the track's title, the
 * countdown, the knock-out counter with its news, and the name tags. SplashChuteContent registers
 * the four builders under string keys. Each builder creates its labels first and hands the same
 * instances both to the tree and to a UI root or a component such as KnockOutNews, TagLook or
 * TrackTitle, which read or fill them later. The countdown runs on one clip, built with the class
 * and shared by its animators.
 */
namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Application.Sounds;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.SplashChute.UI;

/// <summary>What lies over a race: the start, the countdown, names and places, and the number of racers knocked out.</summary>
internal static class RaceScreens
{
    private const float TagHeight = 58, Chip = 92;

    /// <summary>
    /// In units of the world. The first ends just above the 2.7 that TagCrowd takes for a racer's
    /// height; the second lies below the racer's position.
    /// </summary>
    private static readonly Vector3 OverHead = new(0, 2.9f, 0), UnderRing = new(0, -1.2f, 0);

    /// <summary>The part of its time in which a number of the countdown comes or goes: a tiny one would say nothing.</summary>
    private const float Pop = .04f;

    /// <summary>
    /// Each string is both the text of a number and the key of its scale track in the clip. It has
    /// to stand above CountdownMoves: static fields are set in the order of the text, and
    /// Countdown() reads this one.
    /// </summary>
    private static readonly string[] Counts = ["3", "2", "1", "Go!"];

    /// <summary>
    /// Rests in "Waiting", which has no clip, until "StartCountdown" is triggered.
    /// </summary>
    private static readonly StateTable CountdownMoves = new StateTable().Add("Waiting").AddTriggered("StartCountdown", Countdown());

    public static SceneObject Main()
    {
        var start = Widgets.Key(RectTransform.At(Anchor.Bottom, 0, 96, 500, 150), "Start", Theme.Go, size: 84, main: true).Tappable();
        // Both stay empty until TrackTitle fills them as it starts.
        var (track, world) = (new Label("", Theme.Title(118, Theme.Way)), new Label("", Theme.OnColour(46, Theme.Video)));
        return ScreenParts.Display("SplashChuteUI", new SplashChuteUIRoot
        {
            _startButton = start.Require<Button>(), _buttonText = start.GetInChildren<Label>(true)!,
        }, CanvasBand.Screen,
            new SceneObject("Track", RectTransform.At(Anchor.Top, 0, -470, 1040, 170))
            {
                track, new Appearing(), new TrackTitle { Name = track, Place = world },
            },
            new SceneObject("World", RectTransform.At(Anchor.Top, Anchor.Centre, 0, -675, 400, 74))
            {
                Looks.Tag(Theme.Video, 36), world, new FittedSize { FitHeight = false, Padding = new(38, 0) }, new Appearing { Turn = 3 },
            },
            start);
    }

    public static SceneObject CountdownUI()
    {
        var (moves, sounds) = (new Animator(CountdownMoves), new SoundGeneratorBehaviour());
        var behaviour = new CountdownBehavior
        {
            _animator = moves, _generator = sounds, _countDownWaitClip = SoundBook.OrderBell, _countDownGoClip = SoundBook.GateGood,
        };
        // The behaviour shares an object with the animator, since the clip calls its methods on a
        // CountdownBehavior beside it.
        var numbers = new SceneObject("Numbers", RectTransform.At(Anchor.Top, 0, -340, 1000, 400)) { behaviour, moves, sounds };
        foreach (string count in Counts)
        {
            // Single digits get size 300; "Go!", being longer, gets 240 and the green of the start
            // button.
            var number = Widgets.Text(RectTransform.Fill(), count, Theme.Title(count.Length > 1 ? 240 : 300, count.Length > 1 ? Theme.Go : Theme.Way),
                count);
            // Scale zero hides all four numbers, which lie on top of each other, until the clip
            // opens them one by one.
            number.Transform.LocalScale = default;
            numbers.Add(number);
        }

        return ScreenParts.Display("CountdownUI", new CountdownUIRoot { _countdownBehavior = behaviour }, CanvasBand.Screen, numbers);
    }

    public static SceneObject KillCount()
    {
        // Starts with the same "0" that KnockOutNews holds as last shown; another text here would
        // announce a knock-out in the first frame.
        var counter = Widgets.Counter(RectTransform.At(Anchor.TopRight, -Theme.Margin, -318, 190, 0), "Fist", "0");
        var words = Widgets.Text(RectTransform.At(Anchor.TopRight, -Theme.Margin - 210, -322, 420, 80), "Knocked out!",
            Theme.Floating(52, Theme.Treat));
        var count = counter.GetInChildren<Label>(true)!;
        // Starts unseen; KnockOutNews drives this alpha whenever the text of the counter changes.
        CanvasGroup caption = new() { Alpha = 0 };
        words.Add(caption);
        var saved = new Label("", Theme.OnColour(62, Theme.Go));
        // ShortcutNews requires a CanvasGroup on its own object, and scales that whole object, so
        // headline and metres fade and grow together.
        var shortcut = new SceneObject("Shortcut", RectTransform.At(Anchor.Top, 0, -420, 900, 300))
        {
            new CanvasGroup { Alpha = 0, BlocksTouches = false }, new ShortcutNews { Metres = saved },
            Widgets.Text(RectTransform.At(Anchor.Top, 0, 0, 900, 170), "Shortcut!", Theme.Title(132, Theme.Go) with { Arch = 5 }),
            new SceneObject("Saved", RectTransform.At(Anchor.Top, 0, -176, 400, 90)) { Looks.Tag(Theme.Go, 44), saved },
        };
        return ScreenParts.Display("SplashChuteKillCount", new SplashChuteKillCountUIRoot { _killCountText = count }, CanvasBand.Hud, counter, words,
            shortcut, new SceneObject("News") { new KnockOutNews { Count = count, Words = caption } });
    }

    public static SceneObject NameTags()
    {
        var tags = RectTransform.Fill();
        return ScreenParts.Display("NameTagUI", new NameTagUIRoot { _nameTagTemplate = new(Tag), _nameTagContainer = tags }, CanvasBand.Labels,
            new SceneObject("Tags", tags));
    }

    /// <summary>
    /// Makes one tag, as the template that NameTags hands over. TagLook has to sit on a direct
    /// child of the tag, because it takes its parent for the tag that it moves and enlarges; it
    /// finds its racer by comparing the text of the name label with each DisplayName.
    /// </summary>
    private static SceneObject Tag()
    {
        CanvasGroup group = new();
        // An empty place also tells TagLook that nothing has been shown yet, so the player's tag
        // doesn't punch when its first place arrives.
        Label place = new("", Theme.OnColour(39, Theme.Way)), name = new("", Theme.Plain(35));
        var chip = Looks.Tag(Theme.Way, TagHeight / 2 + 2);
        // Anchored at the lower left corner, so that TagLook can compare its position directly
        // with screen points divided by the scale factor.
        return new("Tag", RectTransform.At(Anchor.BottomLeft, Anchor.Bottom, 0, 0, 160, TagHeight))
        {
            new SliderNameTag
            {
                _canvasGroup = group, _placementText = place, _playerNameText = name, _offset = OverHead, _ownOffset = UnderRing,
            },
            group, Looks.Card(TagHeight / 2, 5), name, new FittedSize { FitHeight = false, Padding = new(30, 0) },
            new SceneObject("Place", RectTransform.At(Anchor.Left, Anchor.Right, 22, 2, Chip, TagHeight + 6))
            {
                chip, new SceneObject("Text", RectTransform.Fill(4, 8, 4, 6)) { place }, new TagLook { Chip = chip, Place = place, Name = name },
            },
        };
    }

    /// <summary>
    /// Times within the clip are shares of its whole length, from 0 to 1, not seconds. With four
    /// counts of .8 seconds it lasts 3.2, and each count owns a quarter.
    /// </summary>
    private static Clip Countdown()
    {
        const float each = .8f;
        float length = each * Counts.Length;
        var clip = new Clip("Countdown", length);
        for (int i = 0; i < Counts.Length; i++)
        {
            // For "2", the second count, this gives at = .25, share = .25 and end = .5. The cap at
            // 1 keeps rounding from pushing the last key beyond the clip.
            float at = i * each / length, share = each / length, end = MathF.Min(at + share, 1);
            bool isLast = i == Counts.Length - 1;
            // "2" jumps to .8 at .26, swells to 1.25 at .29, settles at 1 by .325 and is gone at
            // .5. Only "Go!" ends large, at 1.6, instead of shrinking away.
            clip.Scale(Counts[i],
                [(0, 0), (at, 0), (at + share * Pop, .8f), (at + share * .16f, 1.25f), (at + share * .3f, 1), (end - share * Pop, 1.04f),
                (end, isLast ? 1.6f : 0)]);
            clip.Call<CountdownBehavior>(at + .01f, isLast ? static beside => beside.PlayGoSound() : static beside => beside.PlayWaitSound());
        }

        return clip.Call<CountdownBehavior>(1, static beside => beside.CountdownFinished());
    }

    /// <summary>Says which track is raced.</summary>
    private sealed class TrackTitle : Component
    {
        public required Label Name { get; init; }
        public required Label Place { get; init; }

        /// <summary>
        /// Without a SlideTrack in the scene the title falls back to the game's name. The track
        /// index counts from zero, hence the + 1: index 2 in a world of five reads "3/5".
        /// </summary>
        protected override void OnStarted()
        {
            string name = Scenes.Find<SlideTrack>()?.Object.Name ?? "Splash Chute";
            Name.Text = name;
            var (world, track) = Tracks.Find(name);
            Place.Text = $"{Worlds.Names[world]}  {track + 1}/{Tracks.All[world].Length}";
        }
    }
}
