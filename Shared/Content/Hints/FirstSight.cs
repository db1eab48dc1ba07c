namespace Quandrel.Shared.Content;

using Quandrel.Application.LoadingScreen;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Names a counter or a key whose picture doesn't explain itself: once, when it is seen first, and for as long as one reads it. Of several that are
/// new one is named after the other.
/// </summary>
public sealed class FirstSight : Component
{
    private const float Seconds = 1.5f;

    private float seen;

    private static Turns<FirstSight> Queue => World.Current.Get<Turns<FirstSight>>();

    public required string Word { get; init; }
    public required CanvasGroup Face { get; init; }

    /// <param name="place">Beside or below the thing that it is added to.</param>
    public static SceneObject Of(string word, RectTransform place, TextAlign align = TextAlign.Centre)
    {
        var face = new CanvasGroup { Alpha = 0, BlocksTouches = false };
        return new("Word", place)
        {
            face, new FirstSight { Word = word, Face = face },
            new SceneObject("Text", RectTransform.Fill()) { new Label(word, Theme.Floating(40, Theme.Video, align)) },
        };
    }

    /// <summary>Below a counter, on a plate of its own: whatever may be behind it.</summary>
    /// <param name="aside">At the edge of the picture a long word has to make room.</param>
    public static SceneObject Below(string word, float aside = 0)
    {
        var text = Widgets.Text(RectTransform.Fill(14, 4, 14, 4), word, Theme.Plain(34));
        var face = new CanvasGroup { Alpha = 0, BlocksTouches = false };
        return new("Word", RectTransform.At(Anchor.Bottom, Anchor.Top, aside, -6, text.Require<Label>().PreferredSize(300).X + 44, 52))
        {
            face, new FirstSight { Word = word, Face = face },
            new SceneObject("Plate", RectTransform.Fill()) { new Image { Colour = Rgba.White, Radius = 26 } }, text,
        };
    }

    /// <summary>Names a counter that has no use of its own for a tap: whoever wonders and taps on it is told again.</summary>
    public static void Name(SceneObject counter, string word)
    {
        var (name, button) = (Below(word), new Button());
        button.Clicked += name.Require<FirstSight>().SayAgain;
        counter.Add(button);
        counter.Add(name);
    }

    /// <summary>For whoever asks.</summary>
    public void SayAgain()
    {
        seen = Clock.Delta;
        Object.SetActive(true);
    }

    protected override void OnDisabled() => Queue.Leave(this);

    protected override void OnUpdate()
    {
        bool isRead = seen > Seconds && Face.Alpha == 0;
        if (isRead || seen == 0 && Told.Knows(Word))
        {
            Object.SetActive(false);
            return;
        }

        if (Transform.Scale.X == 0)       // it has yet to come up, or is gone again
        {
            Queue.Leave(this);
            return;
        }

        if (World.Current.Get<Cover>().IsThere || !Queue.Wait(this)) return;       // nobody reads below the curtain
        Told.Note(Word);
        seen += Clock.Delta;
        Face.Alpha = Face.Alpha.Blinking(seen < Seconds);
    }
}
