namespace Quandrel.SomerHop.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Says what the ring on the water is for, until a second flip in the air has brought him to a seat some times. Until then the world all but
/// stands still whenever one is wanted and the ring is green: nobody is quick enough who does not know yet where to look.
/// </summary>
internal sealed class SecondFlip : Component
{
    private const string Topic = "Second flip";
    private const int Enough = 6;
    private const float Slowness = .06f;

    /// <summary>Who taps as soon as the ring is green would land on an edge.</summary>
    private const float EdgeSeconds = .1f;

    private int flips, before;
    private bool hasFlipped, isWanted, isMoment;
    private float greenSeconds;
    private WorldClock.ScaleRequest? slowness;

    public required SomerHopPlayer Hopper { get; init; }

    public static SceneObject Build(HopLevel level, SomerHopPlayer hopper)
    {
        bool hasBegun = false;
        var flip = new SecondFlip { Hopper = hopper };
        var hint = HintLine.While(() =>
        {
            hasBegun |= hopper.CurrentJumpCount > 0;
            return level.Jumps < 2 || !hasBegun || hopper.GameOver || Told.Knows(Topic) ? ""
                : flip.isMoment ? "Green: tap now!" : flip.flips == 0 ? "In the air: tap again on green!" : "";
        });
        if (level.Jumps > 1) hint.Add(flip);
        return hint;
    }

    protected override void OnUpdate()
    {
        int now = Hopper.CurrentJumpCount;
        bool isGreen = Hopper.FindLanding(out var hit) && hit.Object.Layer != Layers.Ground;
        greenSeconds = isGreen && now == 1 ? greenSeconds + Clock.Delta : 0;
        hasFlipped |= now > 1;
        if (now == 0)
        {
            if (before > 0 && hasFlipped && !Hopper.GameOver && ++flips == Enough) Told.Note(Topic);
            hasFlipped = false;
            isWanted = !isGreen;        // a single flip would lead into the water
        }

        before = now;
        isMoment = now == 1 && isWanted && greenSeconds > EdgeSeconds && !Hopper.GameOver && !Told.Knows(Topic);
        if (isMoment) slowness ??= Clock.Scale(Slowness, Topic);
        else GoOn();
    }

    protected override void OnDisabled() => GoOn();

    private void GoOn()
    {
        slowness?.Dispose();
        slowness = null;
    }
}
