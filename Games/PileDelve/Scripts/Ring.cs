namespace Quandrel.PileDelve;

using Quandrel.Runtime;

/// <summary>One storey of the tower. It breaks as a whole.</summary>
public sealed class Ring : Component
{
    public List<Segment> Segments { get; } = [];

    public bool Dead { get; private set; }

    /// <summary>From now on the ball feels it.</summary>
    public void Wake()
    {
        if (Dead) return;
        foreach (var segment in Segments) segment._collider.Enabled = true;
    }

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
