namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>
/// Progress: a well, filled with lit plastic. Shows the slider on the same object, or its own share; in steps it shows one capsule
/// for each, so that they can be counted.
/// </summary>
public sealed class BarFace : Graphic
{
    private const float StepGap = 10, KnobSize = 66;

    private SliderBar? slider;
    private float share;

    public Tone Tone { get; set; } = Theme.Go;

    /// <summary>0 = one bar without steps.</summary>
    public int Steps { get; set; }

    /// <summary>For bars that the player drags.</summary>
    public bool HasKnob { get; set; }

    /// <summary>Over the world: a white edge and a dark well, so that it holds on any ground; red when it runs low.</summary>
    public bool IsHealth { get; set; }

    /// <summary>Up to which share health is red.</summary>
    public float LowHealth { get; set; } = 0.35f;

    /// <summary>0..1.</summary>
    public float Share
    {
        get => slider != null ? slider.Share : share;
        set => share = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
    }

    protected override void OnCreated() => slider = Get<SliderBar>();

    protected override void Draw(ShapeBatch batch, in Box box)
    {
        if (HasKnob)
        {
            Bar(batch, new Box(box.X, box.Y, box.W, MathF.Min(32, box.H)), Share, Tone);
            Knob(batch, new Box(box.Left + KnobSize / 2 + (box.W - KnobSize) * Share, box.Y - 2, KnobSize, KnobSize));
        }
        else if (IsHealth)
        {
            batch.Soft(box.Move(0, 8), box.H / 2, 12, Theme.Shadow);
            batch.Panel(box.Grow(9), new Skin { Top = Theme.Night, Bottom = Theme.Ink, Edge = 0xFFFFFF, Radius = box.H / 2 + 9, Border = 4 });
            Filling(batch, box, Share, Share > LowHealth ? Tone : Theme.Stop);
        }
        else if (Steps > 0)
        {
            float width = (box.W - StepGap * (Steps - 1)) / Steps;
            for (int i = 0; i < Steps; i++) Bar(batch, Box.At(box.Left + i * (width + StepGap), box.Top, width, box.H), Share * Steps - i, Tone);
        }
        else
        {
            Bar(batch, box, Share, Tone);
        }
    }

    private static void Bar(ShapeBatch batch, in Box box, float share, in Tone tone)
    {
        batch.Panel(box, new Skin
        {
            Top = Theme.WellDeep, Bottom = Theme.Well, Edge = Theme.WellDeep, Light = Theme.Ink.Fade(0.16f), LightHeight = 4, Radius = box.H / 2,
        });
        Filling(batch, box, share, tone);
    }

    private static void Filling(ShapeBatch batch, in Box box, float share, in Tone tone)
    {
        if (share <= 0.001f) return;
        float width = MathF.Max(box.H, box.W * MathF.Min(share, 1));
        batch.Panel(Box.At(box.Left, box.Top, width, box.H), new Skin
        {
            Top = tone.Top, Bottom = tone.Bottom, Edge = tone.Lip, Light = new Rgba(255, 255, 255, 130), Radius = box.H / 2, LightHeight = 3, Lip = 4,
        });
        batch.Fill(Box.At(box.Left + box.H / 2, box.Top + box.H * 0.2f, width - box.H, box.H * 0.16f), box.H * 0.08f, new Rgba(255, 255, 255, 120));
    }

    private void Knob(ShapeBatch batch, in Box knob)
    {
        batch.Soft(knob.Move(0, 6), knob.H / 2, 8, Theme.Shadow);
        batch.Panel(knob, new Skin { Top = 0xFFFFFF, Bottom = 0xF4F2FF, Edge = Theme.Paper.Lip, Radius = knob.H / 2, Lip = 6 });
        batch.Fill(knob.Grow(-22).Move(0, -3), 11, Tone.Bottom);
    }
}
