namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>
/// The look of a button: shadow, dark line, lip, lit face. Sinks into its lip while the button that it belongs to is held, and takes
/// its first child, which carries text or sign, along. Grey while the button is not interactable.
/// </summary>
public sealed class KeyFace : Graphic
{
    private const float DeepestRest = 3, SmallestShining = 100;

    private Button? button;
    private float sunk;
    private bool wasOff;

    public Tone Tone { get; set; } = Theme.Go;

    /// <summary>0 = by its height.</summary>
    public float Radius { get; set; }

    public float Lip { get; set; } = Theme.Lip;

    /// <summary>Width of the dark line.</summary>
    public float Line { get; set; } = 5;

    /// <summary>The mark of light in the upper left corner; small keys have none.</summary>
    public bool Shines { get; set; } = true;

    /// <summary>A band of light crosses it now and then: only for the one main key of a screen.</summary>
    public bool Sweeps { get; set; }

    private bool IsOff => button != null && !button.Interactable;

    private float Press => button == null ? 0 : button.IsHeld ? Motion.Press(button.SinceChange) : Motion.Release(button.SinceChange);

    protected override void OnCreated() => button = Object.GetInParents<Button>();

    protected override void OnLateUpdate()
    {
        if (Object.Children.Count == 0 || Object.Children[0].Transform is not RectTransform face) return;
        float sink = Sink();
        if (sink != sunk) face.AnchoredPosition += new System.Numerics.Vector2(0, sunk - sink);
        sunk = sink;
        if (wasOff == IsOff) return;
        wasOff = IsOff;
        var line = (IsOff ? Theme.Off : Tone).Line;
        if (Object.GetInChildren<Label>() is { } label) label.Style = label.Style with { Outline = line };
        if (Object.GetInChildren<Image>() is { } sign) sign.SignLine = line;
    }

    protected override void Draw(ShapeBatch batch, in Box box)
    {
        var tone = IsOff ? Theme.Off : Tone;
        float radius = Radius > 0 ? Radius : MathF.Min(40, box.H * 0.36f), sink = Sink();
        batch.Soft(box.Move(0, 12), radius, 14, Theme.Shadow);
        var body = Box.At(box.Left, box.Top + sink, box.W, box.H - sink);
        if (Line > 0) batch.Fill(body, radius, tone.Line);
        batch.Panel(body.Grow(-Line), new Skin
        {
            Top = tone.Top, Bottom = tone.Bottom, Edge = tone.Lip, Light = new Rgba(255, 255, 255, 150), Radius = radius - Line, Lip = Lip - sink,
            LightHeight = 5,
        });
        if (Shines && box.H >= SmallestShining) Shine(batch, body, radius, MathF.Min(1, box.H / 110));
        if (Sweeps && !IsOff)
            Sweep(batch, Box.At(body.Left, body.Top, body.W, body.H - (Lip - sink)).Grow(-Line), radius - Line, Motion.Sweep(Clock.RealTime));
    }

    private float Sink() => (Lip - DeepestRest) * Press;

    private void Shine(ShapeBatch batch, in Box body, float radius, float size)
    {
        float x = body.Left + Line + radius * 0.62f, y = body.Top + Line + 15 * size;
        batch.Fill(Box.At(x, y, 26 * size, 8 * size), 4 * size, new Rgba(255, 255, 255, 190));
        batch.Fill(Box.At(x + 32 * size, y, 8 * size, 8 * size), 4 * size, new Rgba(255, 255, 255, 190));
    }

    private static void Sweep(ShapeBatch batch, in Box face, float radius, float at)
    {
        if (at is < -0.15f or > 1.15f) return;
        batch.PushMask(face, radius);
        batch.Slanted(Box.At(face.Left + face.W * at - 45, face.Top, 60, face.H), -50, new Rgba(255, 255, 255, 110), new Rgba(255, 255, 255, 70));
        batch.Slanted(Box.At(face.Left + face.W * at + 28, face.Top, 16, face.H), -50, new Rgba(255, 255, 255, 110), new Rgba(255, 255, 255, 70));
        batch.Pop();
    }
}
