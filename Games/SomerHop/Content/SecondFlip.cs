namespace Quandrel.SomerHop.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Says what the ring on the water is for: wherever it takes a second flip, until one has brought him to a seat; and where there is only one, while
/// nothing lies ahead.
/// </summary>
internal sealed class SecondFlip : Component
{
    private const string Topic = "Second flip";

    private bool hasFlipped;

    public required SomerHopPlayer Hopper { get; init; }

    public static SceneObject Build(HopLevel level, SomerHopPlayer hopper, LandingMark mark)
    {
        var hint = HintLine.While(() =>
            !mark.NeedsSecond || hopper.GameOver ? "" : level.Jumps < 2 || mark.HasToWait ? "Wait for green!"
                : Told.Knows(Topic) ? "" : "In the air: tap again on green!");
        if (level.Jumps > 1) hint.Add(new SecondFlip { Hopper = hopper });
        return hint;
    }

    protected override void OnUpdate()
    {
        int now = Hopper.CurrentJumpCount;
        if (now == 0 && hasFlipped && !Hopper.GameOver) Told.Note(Topic);
        hasFlipped = now > 1 || now > 0 && hasFlipped;
    }
}
