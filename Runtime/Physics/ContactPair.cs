namespace Quandrel.Runtime;

using Jitter2.Dynamics;

/// <summary>Two solid colliders that touch, and how they met, seen from the first.</summary>
internal sealed class ContactPair(ArbiterKey key, in Impact impact)
{
    public ArbiterKey Key => key;
    public Impact Impact { get; } = impact;
    public bool IsTold, HasParted, IsForgotten;
}
