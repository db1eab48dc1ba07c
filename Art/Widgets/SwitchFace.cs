/*
 * Follows the Toggle on the same object: each late update moves a share between 0 (off) and 1 (on)
 * nearer to the toggle's state, and drawing turns that share into the well's colours and the
 * knob's place.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>The look of a toggle: a knob that glides in its well.</summary>
public sealed class SwitchFace : Graphic
{
    private const float GlideRate = 0.25f;

    private Toggle? toggle;
    private float on;

    public Tone Tone { get; set; } = Theme.Go;

    private float Target => toggle != null && toggle.IsOn ? 1 : 0;

    protected override void OnEnabled()
    {
        toggle = Get<Toggle>();
        // Starts at rest, so a switch that appears already on doesn't glide there.
        on = Target;
    }

    /// <summary>
    /// Covers a quarter of what is left per update, whatever the frame time: 0, 0.25, 0.44. The
    /// snap ends an approach that would otherwise only creep closer.
    /// </summary>
    protected override void OnLateUpdate() => on = MathF.Abs(Target - on) < 0.002f ? Target : on + (Target - on) * GlideRate;

    protected override void Draw(ShapeBatch batch, in Box box)
    {
        // At 132 x 72 the knob is 66 wide and its centre travels 60.
        float knobSize = box.H - 6, way = box.W - box.H;
        batch.Panel(box, new Skin
        {
            Top = Rgba.Lerp(Theme.WellDeep, Tone.Bottom, on), Bottom = Rgba.Lerp(Theme.Well, Tone.Top, on),
            Edge = Rgba.Lerp(Theme.WellDeep, Tone.Bottom, on), Light = Theme.Ink.Fade(0.16f), LightHeight = 5, Radius = box.H / 2,
        });
        var knob = new Box(box.Left + box.H / 2 + way * on, box.Y - 2, knobSize, knobSize);
        batch.Soft(knob.Move(0, 6), knobSize / 2, 8, Theme.Shadow);
        batch.Panel(knob, new Skin { Top = 0xFFFFFF, Bottom = 0xF4F2FF, Edge = Theme.Paper.Lip, Radius = knobSize / 2, Lip = 6 });
    }
}
