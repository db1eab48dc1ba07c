namespace Quandrel.CubeClog.Content;

using Quandrel.Runtime;

/// <summary>The driver waves those in who belong into his car, and cheers once all of them sit there.</summary>
internal sealed class Calls : Component
{
    private const float Every = 1.9f;

    private Vehicle? car;
    private float next;
    private bool cheers;

    public required Animator Moves { get; init; }

    private bool IsFull => car != null && Array.TrueForAll(car.BlockSlots, static seat => seat.Object.Children.Count > 0);

    protected override void OnStarted() => car = Object.GetInParents<Vehicle>();

    protected override void OnUpdate()
    {
        if (cheers || (next -= Clock.Delta) > 0) return;
        next = Every;
        cheers = IsFull;
        Moves.Trigger(cheers ? "Cheer" : "Wave");
    }
}
