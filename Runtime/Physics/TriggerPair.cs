namespace Quandrel.Runtime;

/// <summary>Two colliders that overlap, at least one of them a trigger, which comes first.</summary>
internal sealed class TriggerPair
{
    public Collider First = null!, Second = null!;

    /// <summary>The step in which the overlap was last seen, and the one in which it began.</summary>
    public int Seen, Since;

    /// <summary>How far on its way of this step the mover had come when it entered, 0..1.</summary>
    public float Reached;

    /// <summary>Ended: by movement, which is told, or by switching off, which is not.</summary>
    public bool HasParted, IsForgotten;

    public Collider Other(Collider side) => ReferenceEquals(side, First) ? Second : First;
}
