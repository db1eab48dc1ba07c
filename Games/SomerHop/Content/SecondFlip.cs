namespace Quandrel.SomerHop.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Says what the ring on the water is for, until he has flipped again in the air some times.</summary>
internal static class SecondFlip
{
    private const string Topic = "Second flip";
    private const int Enough = 3;

    public static SceneObject Build(HopLevel level, SomerHopPlayer hopper)
    {
        int flips = 0, before = 0;
        bool hasBegun = false;
        return HintLine.While(() =>
        {
            int now = hopper.CurrentJumpCount;
            hasBegun |= now > 0;
            if (now > 1 && before <= 1 && ++flips == Enough) Told.Note(Topic);
            before = now;
            return level.Jumps < 2 || !hasBegun || hopper.GameOver || Told.Knows(Topic) ? "" : "In the air: tap again on green!";
        });
    }
}
