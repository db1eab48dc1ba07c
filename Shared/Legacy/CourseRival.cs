namespace Quandrel.Shared.Legacy;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Somebody on a course who gathers what lies there in his own colour, and spends it. Rivals walk to it by themselves.</summary>
public abstract class CourseRival : Component
{
    private const string Moving = "moving";
    private const float MoveTimeout = 20;

    public bool _isNPC;
    public WalkAgent? _agent;
    public int _idIndex;
    public bool _activateNPCOnStart;

    protected CourseRival() => Loop = new(this);

    public bool IsNPC => _isNPC;

    /// <summary>What a rival does, over and over.</summary>
    protected Routine Loop { get; }

    /// <summary>Knows whether he moves.</summary>
    protected abstract Animator? Legs { get; }

    public abstract void Activate();

    protected override void OnStarted()
    {
        if (_isNPC && _activateNPCOnStart) Activate();
    }

    /// <summary>Gives up after a while.</summary>
    protected async Task MoveTo(Vector3 position, float stoppingDistance, CancellationToken ct)
    {
        Stand(false);
        if (_agent != null) _agent.Destination = position;
        for (float rest = MoveTimeout; rest > 0 && Distance(position) > stoppingDistance; rest -= Clock.Delta) await Wait.NextFrame(ct);
        Stand(true);
    }

    protected void Stand(bool stands)
    {
        if (stands && _agent != null) _agent.Destination = null;
        if (Legs is var legs && legs != null) legs.Set(Moving, !stands);
    }

    protected T? Nearest<T>(List<T> all, Func<T, Vector3> place) where T : Component
    {
        var from = Transform.Position;
        return all.MinBy(one => Vector3.DistanceSquared(place(one), from));
    }

    private float Distance(Vector3 position) => new Vector2(position.X - Transform.Position.X, position.Z - Transform.Position.Z).Length();
}
