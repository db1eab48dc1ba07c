namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>What shows or sets an amount.</summary>
public static partial class Widgets
{
    private const float CounterHeight = 76, CounterIcon = 92;

    /// <summary>An amount on a paper capsule that its icon overlaps. Tapped as a whole when there is something to buy.</summary>
    public static SceneObject Counter(RectTransform place, string icon, string amount, Action? clicked = null)
    {
        const float plus = 56;
        place.SizeDelta = place.SizeDelta with { Y = CounterIcon };
        var counter = new SceneObject(icon + " Counter", place)
        {
            new SceneObject("Capsule", RectTransform.At(Anchor.Right, 0, 0, place.SizeDelta.X - 22, CounterHeight))
            {
                Looks.Card(CounterHeight / 2, 6),
            },
            Text(RectTransform.Fill(88, 14, clicked is null ? 22 : 70, 10), amount, Theme.Plain(42) with { Tabular = true }, "Amount"),
            Icon(RectTransform.At(Anchor.Left, -8, 3, CounterIcon, CounterIcon), icon),
        };
        if (clicked is null) return counter;
        counter.Add(new Button(clicked));
        counter.Add(new SceneObject("Plus", RectTransform.At(Anchor.Right, -7, 3, plus, plus))
        {
            new KeyFace { Tone = Theme.Go, Radius = 18, Lip = 6, Line = 0 },
            new SceneObject("Sign", RectTransform.At(Anchor.Centre, 0, 3, 42, 42)) { new Image { Sprite = "Plus", SignLine = Theme.Go.Line } },
        });
        return counter;
    }

    /// <summary>The level on a star, and the way to the next one.</summary>
    public static SceneObject Level(RectTransform place, string level, float share)
    {
        place.SizeDelta = place.SizeDelta with { Y = 60 };
        return new SceneObject("Level", place)
        {
            new SceneObject("Capsule", RectTransform.Fill(33, 0, 0, 0)) { Looks.Card(30, 5) },
            Bar(RectTransform.Fill(41, 8, 8, 6), share, Theme.Way),
            Icon(RectTransform.At(Anchor.Left, -10, 3, 120, 120), "LevelStar"),
            Text(RectTransform.At(Anchor.Left, 15, -1, 70, 50), level, Theme.OnColour(44, Theme.Way), "Number"),
        };
    }

    /// <summary>Progress, 0..1: set the value of its slider.</summary>
    public static SceneObject Bar(RectTransform place, float share, in Tone tone, string? text = null)
    {
        var bar = new SceneObject("Bar", place)
        {
            new SliderBar { Interactable = false, CatchesTouches = false, Value = share }, new BarFace { Tone = tone }
        };
        if (text is not null) bar.Add(Text(RectTransform.Fill(), text, Theme.OnColour(MathF.Max(32, place.SizeDelta.Y * 0.8f), tone)));
        return bar;
    }

    /// <summary>Progress that can be counted: one capsule for each step. The slider's value is the number of those done.</summary>
    public static SceneObject Steps(RectTransform place, int done, int all, in Tone tone) => new("Steps", place)
    {
        new SliderBar { Interactable = false, CatchesTouches = false, Max = all, Value = done }, new BarFace { Tone = tone, Steps = all },
    };

    /// <summary>A health bar for the world.</summary>
    public static SceneObject Health(RectTransform place, float share = 1) => new("Health", place)
    {
        new SliderBar { Interactable = false, CatchesTouches = false, Value = share }, new BarFace { IsHealth = true },
    };

    /// <summary>A value that the player drags.</summary>
    public static SceneObject Slider(RectTransform place, float value, in Tone tone) =>
        new("Slider", place) { new SliderBar { Value = value }, new BarFace { Tone = tone, HasKnob = true } };

    /// <summary>A toggle, 132 x 72.</summary>
    public static SceneObject Switch(RectTransform place, bool on)
    {
        var toggle = new Toggle();
        toggle.SetSilently(on);
        return new SceneObject("Switch", place) { toggle, new SwitchFace() };
    }
}
