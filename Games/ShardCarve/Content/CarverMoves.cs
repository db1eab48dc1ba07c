namespace Quandrel.ShardCarve.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>What his arms do with the axe while his legs walk: it rests on the shoulder, and falls straight down or sweeps across.</summary>
internal static class CarverMoves
{
    private const float Seconds = Axe.BlowSeconds * .92f;

    /// <summary>To be played over the usual moves.</summary>
    public static StateTable Arms { get; } = new StateTable()
        .Add("Free")
        .Add("Ready", AxeClips.Ready())
        .Go("Free", "Ready", When.On("Slicing"))
        .Add(Axe.SwingDown, AxeClips.Strike(Axe.SwingDown, Seconds, Axe.HitSeconds, isAcross: false), next: "Ready")
        .Add(Axe.SwingAcross, AxeClips.Strike(Axe.SwingAcross, Seconds, Axe.HitSeconds, isAcross: true), next: "Ready")
        .Go("Ready", Axe.SwingDown, When.Trigger(Axe.SwingDown))
        .Go("Ready", Axe.SwingAcross, When.Trigger(Axe.SwingAcross));
}
