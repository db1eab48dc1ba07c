/*
 * Builds the end screens of a game as inactive canvases, with the caller's actions on their keys.
 * Won and Lost differ in title, tone, sound and decoration, and pass these to Build, which creates
 * the EndScreen component, lets AddKeys fill in its buttons, and stacks the parts from back to
 * front: decoration, head, keys. Animation and sound are left to the components placed in the
 * tree.
 */
namespace Quandrel.Shared.Content;

using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>
/// "Won" and "lost" for games whose screens stand in their scene. Each comes switched off; the game says what its keys do, puts it among the
/// roots of the scene, and calls <see cref="EndScreen.Show"/>.
/// </summary>
public static class EndScreens
{
    /// <summary>
    /// The second row starts at 120 + 150 + 28 = 298, one gap above the first.
    /// </summary>
    private const float Row = 120, Height = 150, SecondRow = Row + Height + Gap, Width = 1000, Gap = 28, Beside = 320;

    private const float TitleSize = 180, LettersAtFullSize = 9;

    /// <summary>
    /// The decoration is listed from back to front: shade, rays, then confetti.
    /// </summary>
    public static SceneObject Won(EndKeys keys, string title = "Victory!") => Build("Won", title, Theme.Way, keys, SoundBook.Victory,
        Ends.Shade(default), Rays(),
        new SceneObject("Confetti", RectTransform.Fill()) { new ConfettiFace { Shot = 130 } });

    public static SceneObject Lost(EndKeys keys, string title = "Oh no!") =>
        Build("Lost", title, Theme.Stop, keys, SoundBook.Fail, Ends.Shade(default));

    private static SceneObject Build(
        string name, string title, in Tone tone, EndKeys keys, SoundClip sound, params ReadOnlySpan<SceneObject> decoration)
    {
        // Up to nine letters keep the full 180; a title of twelve gets 180 * 9 / 12 = 135. An
        // empty one divides by zero in floats, which gives infinity, and Min brings that back to
        // 1.
        float size = TitleSize * MathF.Min(1, LettersAtFullSize / title.Length);
        Label titleText = new(title, Theme.Title(size, tone) with { Arch = 6 }), messageText = new("", Theme.Floating(64, tone) with { Wrap = true });
        var source = new SoundSource();
        var group = new CanvasGroup();
        // The name decides more than what the object is called: trophy, coin note, height of the
        // head and order of the keys all hang on it.
        bool isWon = name == "Won";
        var screen = new EndScreen
        {
            _titleText = titleText, _messageText = messageText, _keys = group, _source = source, _sound = sound, IsVictory = isWon,
        };
        var buttons = new SceneObject("Keys", RectTransform.Fill()) { group };
        AddKeys(buttons, screen, keys, isWon);

        var root = new SceneObject(name, Canvas.NewRect(), active: false) { new Canvas(), screen, source, new HeroShot() };
        foreach (var part in decoration) root.Add(part);
        float above = isWon ? 280 : 60;       // who has lost makes a face himself
        var late = new CanvasGroup();
        var head = new SceneObject("Head", RectTransform.At(Anchor.Top, 0, -60, 1040, above + 360))
        {
            late, new KeptBack { Group = late }, new Compact { Least = 0.74f },
            new SceneObject("Title", RectTransform.At(Anchor.Top, 0, -above, 1040, 230)) { titleText, new Appearing { Turn = 3 } },
            new SceneObject("Message", RectTransform.At(Anchor.Top, 0, -above - 220, 940, 140)) { messageText, new Appearing { Turn = 5 } },
        };
        if (isWon) head.Add(Trophy());
        root.Add(head);
        if (isWon) root.Add(PlayCoinsNote.Build());
        root.Add(buttons);
        return root;
    }

    /// <summary>
    /// One large green key for what most players want, and the way out beside it: a low strip hides nobody. Where there are three, the others lie
    /// in a row above it.
    /// </summary>
    private static void AddKeys(SceneObject buttons, EndScreen screen, EndKeys keys, bool won)
    {
        List<(string Text, string Icon, Action Action)> all = [];
        if (keys.Next is { } next) all.Add((won ? "Next level" : "Skip", "Next", next));
        if (keys.Again is { } again) all.Add((won ? "Once more" : "Try again", "Again", again));
        // The first entry becomes the large key: the next level after a win, another try after a
        // loss. Leaving is added after the turn, so it stays last, and is the large key only when
        // it is alone.
        if (!won) all.Reverse();
        if (keys.Leave is { } leave) all.Add(("Leave", "Door", leave));

        bool isPair = all.Count == 2;
        // Tells the screen how far up the keys reach: 298 + 150 = 448 with three, otherwise 120 +
        // 150 = 270.
        screen.KeysHigh = (all.Count > 2 ? SecondRow : Row) + Height;
        // In a pair the main key is 1000 - 320 - 28 = 652 wide and moves 174 to the right, while
        // the small one sits 340 to the left. With three, the upper two are 486 wide and lie 257
        // to either side of the middle.
        float main = isPair ? Width - Beside - Gap : Width, half = (Width - Gap) / 2;
        for (int i = 0; i < all.Count; i++)
        {
            var (text, icon, action) = all[i];
            var place = i == 0 ? RectTransform.At(Anchor.Bottom, (Width - main) / 2, Row, main, Height)
                : isPair ? RectTransform.At(Anchor.Bottom, (Beside - Width) / 2, Row, Beside, Height)
                : RectTransform.At(Anchor.Bottom, (i * 2 - 3) * (half + Gap) / 2, SecondRow, half, Height);
            var key = Widgets.Key(place, text, i == 0 ? Theme.Go : Theme.Way, screen.Answer(action), i == 0 ? 78 : 54, icon, main: i == 0).Clicking();
            key.Add(new Appearing { Turn = i });
            buttons.Add(key);
            if (i == 0) screen.MainButton = key.Require<Button>();
            // Compares the caller's own action, not what Answer made of it. Should another key
            // carry an equal action, the key for leaving still wins, since it comes last.
            if (keys.Leave == action) screen.LeaveButton = key.Require<Button>();
        }
    }

    /// <summary>
    /// The centre lies 230 below the top edge, close to the trophy's middle at 60 + 150 = 210.
    /// </summary>
    private static SceneObject Rays()
    {
        var late = new CanvasGroup();
        return new("Rays", RectTransform.At(Anchor.Top, Anchor.Centre, 0, -230, 1300, 1300))
        {
            late, new KeptBack { Group = late }, new RaysFace { Near = new(255, 255, 255, 90) },
        };
    }

    /// <summary>
    /// It is 300 high and the title starts 280 down, so the two overlap by 20.
    /// </summary>
    private static SceneObject Trophy() =>
        new("Badge", RectTransform.At(Anchor.Top, 0, 0, 300, 300)) { new Image { Sprite = "Trophy", Shadow = 0.35f }, new Appearing { Turn = 1 } };
}
