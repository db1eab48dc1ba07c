namespace Quandrel.PileDelve;

using Quandrel.Runtime;

/// <summary>One storey of the tower. It breaks as a whole.</summary>
public sealed class Ring : Component
{
    public List<Segment> Segments { get; } = [];

    public bool Dead { get; private set; }

    public void Die()
    {
        Dead = true;
        foreach (var segment in Segments) segment.Die();
    }

    protected override void OnCreated()
    {
        Segments.Clear();
        Object.GetAllInChildren(Segments, includeInactive: true);
        foreach (var segment in Segments) segment.Ring = this;
    }
}
