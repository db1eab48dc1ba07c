/*
 * Builds what the player reads and presses over the desk: two counters, the count labels, the task
 * line, the hint and the key that sets the builders going or resting. Build is an iterator, so
 * nothing in it runs, not even the handing of texts and labels to the engine, until its result is
 * walked through, and the second canvas comes only if the caller goes on past the first. The key
 * and the task line share the engine's CollectConstructionParts: a press turns it, and TellsTask
 * asks TaskOf in its next update and rewrites the line if the answer has changed.
 */
namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Followers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>How many there are, how many of them are free, what each thing needs, and whether the free ones build.</summary>
public static class DeskScreen
{
    /// <summary>Where the finger taps, from the middle of the picture's foot.</summary>
    private static readonly Vector2 BelowPencil = new(-60, 250);

    /// <summary>
    /// LabelWide also sets the distance from the edge (148 / 2 + 12 = 86), the two halves of the
    /// card and the room in CountsApart, so a change here moves them together.
    /// </summary>
    private const float Row = -92, TaskRow = -208, LabelWide = 148, LabelHigh = 68;

    /// <summary>
    /// Begins and ends at 1, so a label has its usual size again after each jump.
    /// </summary>
    private static readonly Clip Jump = new Clip("Jump", .35f).Scale("", [(0, 1), (.3f, 1.3f), (.65f, .95f), (1, 1)]);

    private static readonly Template<LiftableUI> Label = new(static () =>
    {
        var (has, needs, jump, place) = (new Label("", Theme.Plain(44, TextAlign.Right)), new Label("", Theme.Plain(44, TextAlign.Left)),
            new ClipPlayer(Jump), new StickTo { KeptFromEdge = LabelWide / 2 + 12 });
        // These are the same objects that go into the tree below, so whatever is written through
        // these fields shows on the card.
        var counts = new LiftableUI { liftingCountText = has, requiredCountText = needs, anim = jump, _place = place };
        return new("Label", RectTransform.At(Anchor.BottomLeft, Anchor.Centre, 0, 0, LabelWide, LabelHigh))
        {
            place, jump, counts,
            new SceneObject("Card", RectTransform.At(Anchor.Centre, 0, 0, LabelWide, LabelHigh))
            {
                Looks.Card(LabelHigh / 2, 6), new SceneObject("Has", RectTransform.Fill(6, 8, LabelWide / 2 + 9, 4)) { has },
                Widgets.Text(RectTransform.Fill(0, 8, 0, 4), "/", Theme.Soft(40), "Of"),
                new SceneObject("Needs", RectTransform.Fill(LabelWide / 2 + 9, 8, 6, 4)) { needs },
            },
        };
    });

    /// <summary>Takes the engine's texts and labels to the screen.</summary>
    /// <param name="hasBegun">The player knows how it goes.</param>
    /// <param name="isBuilt">The house stands, and nobody has to be sent there or kept from it.</param>
    /// <param name="left">So many things are still to be tidied away.</param>
    public static IEnumerable<SceneObject> Build(
        FollowersEngine engine, string hint, Func<bool> hasBegun, Func<bool> isBuilt, Func<int> left)
    {
        SceneObject all = Widgets.Counter(RectTransform.At(Anchor.Top, Anchor.Centre, -122, Row, 218, 104), "Person", "0"),
            free = Widgets.Counter(RectTransform.At(Anchor.Top, Anchor.Centre, 122, Row, 218, 104), "Hand", "0");
        (engine._followerCountText, engine._followerAvailableText) = (all.GetInChildren<Label>(true)!, free.GetInChildren<Label>(true)!);
        // Captions hold a Label too. They are added only after GetInChildren has fetched the
        // counters' own, or the engine could be given a caption to write its number into.
        all.Add(Caption("People"));
        free.Add(Caption("Free"));
        engine.LiftableUITemplate = Label;
        var labels = new Canvas { Band = CanvasBand.Labels, CatchesTouches = false };
        engine.MainCanvas = labels;
        yield return new("Labels", Canvas.NewRect()) { labels, new CountsApart { Room = new(LabelWide, LabelHigh) } };

        // Tone and word are fixed here, not read from the engine: they match it only if
        // CollectConstructionParts is on at the start.
        var key = Widgets.IconKey(RectTransform.At(Anchor.BottomRight, -44, 60, 150, 150), "Hammer", Theme.Go).Clicking();
        key.Name = "Build";
        var text = Widgets.Text(RectTransform.At(Anchor.Bottom, Anchor.Centre, 0, -22, 260, 50), "Building", Theme.Floating(36, Theme.Go),
            "Build Text");
        key.Add(text);
        key.Add(new Leaves { When = isBuilt });
        var (face, says) = (key.Require<KeyFace>(), text.Require<Label>());
        key.Require<Button>().Clicked += () =>
        {
            engine.CollectConstructionParts = !engine.CollectConstructionParts;
            // Read back from the engine, so that the key shows what it really holds.
            bool isOn = engine.CollectConstructionParts;
            (face.Tone, says.Text) = (isOn ? Theme.Go : Theme.Way, isOn ? "Building" : "Resting");
            // Comes after the flag has turned, and on both ways, on and off.
            engine.TryToCollectCostructionParts();
        };
        // JoystickMode is read once here, whereas the task line asks for it anew in each update.
        var line = HintLine.Until(hasBegun, hint, taps: !engine.JoystickMode);
        if (line.Find("Hand") is { Transform: RectTransform hand }) hand.AnchoredPosition = BelowPencil;
        // Both functions are called inside the lambda, so the line follows the game. Things left
        // on the desk come first, even when the house already stands.
        var task = Task(() => TaskOf(engine, left(), isBuilt()));
        yield return new("Screen", Canvas.NewRect()) { new Canvas { Band = CanvasBand.Hud }, all, free, task, key, line };
    }

    private static SceneObject Caption(string words) =>
        Widgets.Text(RectTransform.At(Anchor.Bottom, Anchor.Centre, 20, -12, 200, 44), words, Theme.Floating(32, Theme.Way), "Caption");

    private static SceneObject Task(Func<(string Words, int Left)> task)
    {
        var words = new Label("", Theme.Floating(50, Theme.Way));
        return new("Task", RectTransform.At(Anchor.Top, Anchor.Centre, 0, TaskRow, 900, 70)) { words, new TellsTask { Words = words, Task = task } };
    }

    /// <summary>The house may rest while the desk is tidied; then it is all that is left.</summary>
    private static (string Words, int Left) TaskOf(FollowersEngine engine, int left, bool isBuilt) =>
        left > 0 ? ("Tidy the desk: {0} to go!", left) : isBuilt ? ("", 0) : !engine.CollectConstructionParts ? ("Now the house: press the hammer!", 0)
        : engine.JoystickMode ? ("Lead them to the house with bricks!", 0) : ("Now they build the house!", 0);

    /// <summary>The end of the night.</summary>
    public static SceneObject Morning() => new("Morning", Canvas.NewRect(), active: false)
    {
        new Canvas { Band = CanvasBand.Labels, CatchesTouches = false },
        new SceneObject("Confetti", RectTransform.Fill()) { new ConfettiFace { Shot = 130 } },
        new SceneObject("Over", RectTransform.Fill())
        {
            new AsksAgain { Pause = 2.2f }, Widgets.Text(RectTransform.At(Anchor.Top, Anchor.Centre, 0, -290, 1000, 190), "All tidy!",
                Theme.Title(150, Theme.Treat), "Over Text"),
        },
    };

    /// <summary>What there is to do, and how much of it.</summary>
    private sealed class TellsTask : Component
    {
        /// <summary>
        /// Equal to the label's empty text, so a game with nothing to do writes nothing.
        /// </summary>
        private (string Words, int Left) told = ("", 0);

        public required Label Words { get; init; }

        /// <summary>In words, with a place for the number.</summary>
        public required Func<(string Words, int Left)> Task { get; init; }

        protected override void OnUpdate()
        {
            var task = Task();
            // Tuples compare by value: the same words with 2 instead of 3 left count as new, and
            // an unchanged task costs no formatting.
            if (task == told) return;
            told = task;
            // ("Tidy the desk: {0} to go!", 3) gives "Tidy the desk: 3 to go!". Words without a
            // place for the number ignore it, but a literal brace would have to be doubled.
            Words.Text = string.Format(task.Words, task.Left);
        }
    }

    /// <summary>
    /// Asks in each update whether its object is done with, then shrinks it and switches it off. It
    /// goes one way only: nothing here brings the object back.
    /// </summary>
    private sealed class Leaves : Component
    {
        private const float Seconds = .15f, Smallest = .6f;

        public required Func<bool> When { get; init; }

        protected override void OnUpdate()
        {
            if (!When()) return;
            // Switched off before the tween starts, or each frame of the .15 seconds would begin
            // another one.
            Enabled = false;
            Transform.TweenScale(Smallest, Seconds).Ease(Ease.InQuad).OnComplete(() => Object.SetActive(false));
        }
    }
}
