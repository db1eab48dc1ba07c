/*
 * Builds the start screen, the countdown and the race screen with its hint and closing panel.
 * FlumeScene adds them to the scene and passes on what the out parameters return: the clip player
 * to GameManager, the panel and its label to RaceEnd. Only the hint follows the race from here, by
 * reading the player's state when asked.
 */
namespace Quandrel.Sliding;

using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Slide;

/// <summary>What is read before, during and after the race.</summary>
public static class FlumeScreens
{
    /// <summary>
    /// Each number is gone after .82 seconds, before the next begins at .84. The fourth ends at
    /// 3.34, within the clip; a fifth would not fit.
    /// </summary>
    private const float Seconds = 3.5f, Each = .84f;

    private static readonly string[] Numbers = ["3", "2", "1", "Go!"];

    /// <summary>Waits for the player's word.</summary>
    public static SceneObject Start(Action begin) => new("Start Screen", Canvas.NewRect())
    {
        new Canvas { Band = CanvasBand.Hud }, new StartsByKey { Begin = begin },
        Widgets.Text(RectTransform.At(Anchor.Top, Anchor.Centre, 0, -265, 1000, 260), "Leaf Slide", Theme.Title(170, Theme.Treat), "Title"),
        Widgets.Key(RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, 150, 440, 150), "Start", Theme.Go, begin, size: 84, main: true).Clicking(),
    };

    public static SceneObject Countdown(out ClipPlayer numbers)
    {
        var clip = new Clip("Countdown", Seconds);
        for (int i = 0; i < Numbers.Length; i++)
        {
            // Clip times are shares of its length, hence the divisions: "2" begins at .84 / 3.5 =
            // .24 and is gone at about .47.
            float from = i * Each / Seconds, full = from + .08f / Seconds, rest = from + .18f / Seconds, fading = from + .66f / Seconds,
                to = from + .82f / Seconds;
            (float, float)[] grown = [(full, 1.25f), (rest, 1), (fading, 1), (to, 0)];
            // The first number begins at 0 and needs no key to hold it hidden; the others stay at
            // 0 until their turn. Index 3 is "Go!", with its own sound.
            clip.Scale(Numbers[i], i == 0 ? [(0, .3f), .. grown] : [(0, 0), (from, 0), .. grown], Ease.OutQuad)
                .Call<SoundSource>(from + .01f, i < 3 ? static source => source.Play(SoundBook.Tick)
                    : static source => source.Play(SoundBook.GateGood));
        }

        numbers = new(clip);
        var screen = new SceneObject("Countdown", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Labels, CatchesTouches = false }, numbers, new SoundSource()
        };
        foreach (string number in Numbers)
        {
            // Named by its own string, the one under which the clip scales it.
            var text = Widgets.Text(RectTransform.At(Anchor.Top, 0, -100, 900, 240), number,
                Theme.Title(200, number == "Go!" ? Theme.Go : Theme.Treat), number);
            // Hidden until the clip runs, since the screen is in the scene before the countdown.
            text.Transform.LocalScale = default;
            screen.Add(text);
        }

        return screen;
    }

    /// <summary>The hint, and the last word.</summary>
    public static SceneObject Race(SlidePlayerController player, out SceneObject over, out Label text)
    {
        var feel = player.Object.Require<RiderFeel>();
        var shortCut = player.Object.Require<ShortCut>();
        text = new("", Theme.Title(116, Theme.Treat));
        bool hasFlown = false;
        // A local function can't capture an out parameter, so Advice reads this copy.
        var last = over = new("Over", RectTransform.Fill(), active: false)
        {
            new AsksAgain(), new SceneObject("Over Text", RectTransform.At(Anchor.Centre, 0, 600, 1040, 190)) { text },
        };
        return new("Race Screen", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Labels, CatchesTouches = false }, over,
            HintLine.While(Advice),
        };

        string Advice()
        {
            // Comes before the returns, so that a flight is remembered whichever hint is shown.
            if (player.flying) hasFlown = true;
            // Once the flume has caught him, or the panel is up, no more hints appear.
            if (feel.Catches > 0 || last.ActiveSelf) return "";
            if (player.flying) return shortCut.AsksToTurn ? "Drag to turn: aim at the flume!" : "";
            // Only between the start screen's going and the first moment of race time.
            if (player.time == 0 && GameManager.Exists(out var race) && !race.startSceen.ActiveSelf) return "Drag to steer!";
            return player.active && !hasFlown && shortCut.IsAhead ? "Over the rim at the arrow!" : "";
        }
    }
}
