namespace Quandrel.SomerHop.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Says what the ring on the water is for, until a second flip in the air has brought him to a seat some times. Until then the world holds its
/// breath whenever one is wanted and the ring is green: at full speed nobody sees it who does not know where to look.
/// </summary>
internal sealed class SecondFlip : Component
{
    private const string Topic = "Second flip";
    private const int Enough = 3;
    private const float Slowness = .25f;

    private int flips, before;
    private bool hasFlipped, isWanted;
    private WorldClock.ScaleRequest? slowness;

    public required SomerHopPlayer Hopper { get; init; }

    public static SceneObject Build(HopLevel level, SomerHopPlayer hopper)
    {
        bool hasBegun = false;
        var hint = HintLine.While(() =>
        {
            hasBegun |= hopper.CurrentJumpCount > 0;
            return level.Jumps < 2 || !hasBegun || hopper.GameOver || Told.Knows(Topic) ? "" : "In the air: tap again on green!";
        });
        if (level.Jumps > 1) hint.Add(new SecondFlip { Hopper = hopper });
        return hint;
    }

    protected override void OnUpdate()
    {
        int now = Hopper.CurrentJumpCount;
        bool isGreen = Hopper.FindLanding(out var hit) && hit.Object.Layer != Layers.Ground;
        hasFlipped |= now > 1;
        if (now == 0)
        {
            if (before > 0 && hasFlipped && !Hopper.GameOver && ++flips == Enough) Told.Note(Topic);
            hasFlipped = false;
            isWanted = !isGreen;        // a single flip would lead into the water
        }

        before = now;
        bool isMoment = now == 1 && isWanted && isGreen && !Hopper.GameOver && !Told.Knows(Topic);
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
