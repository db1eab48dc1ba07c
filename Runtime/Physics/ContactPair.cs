namespace Quandrel.Runtime;

using Jitter2.Dynamics;

/// <summary>Two solid colliders that touch, and how they met, seen from the first.</summary>
internal sealed class ContactPair(ArbiterKey key, in Impact impact)
{
    public ArbiterKey Key => key;
    public Impact Impact { get; } = impact;
    public bool IsTold, HasParted, IsForgotten;

    /// <summary>The solver's step in which they met.</summary>
    public int Moment { get; init; }

    /// <summary>Touches in the present step, though the solver knows nothing of it.</summary>
    public bool IsBrushing;
}
