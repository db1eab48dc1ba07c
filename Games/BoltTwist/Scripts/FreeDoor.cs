namespace Quandrel.BoltTwist;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The aim of every board: nothing bars the door any more. Planks that hang beside it hold nobody.</summary>
public sealed class FreeDoor : Component
{
    private readonly List<Plank> _planks = [];

    /// <summary>Its middle, and how far around it whoever wants to get out has to be free.</summary>
    public required Vector2 _middle;
    public required float _room;

    /// <summary>Raised once.</summary>
    public event Action? Opened;

    public bool IsOpen { get; private set; }

    /// <summary>Whether a plank lies before it at this moment, or will when it has swung to rest.</summary>
    public bool IsBarred => _planks.Exists(plank => IsBefore(plank.Size, plank.Transform.Position, plank.Transform.Right)
        || plank.WillHangAt is { } place && IsBefore(plank.Size, place, Vector3.UnitY));

    protected override void OnStarted() => _planks.AddRange(Scenes.FindAll<Plank>());

    protected override void OnUpdate()
    {
        if (IsOpen || IsBarred) return;
        IsOpen = true;
        Opened?.Invoke();
    }

    private bool IsBefore(Vector2 size, Vector3 place, Vector3 along)
    {
        var (way, length) = (_middle - new Vector2(place.X, place.Y), new Vector2(along.X, along.Y));
        var near = new Vector2(MathF.Abs(Vector2.Dot(way, length)), MathF.Abs(way.X * length.Y - way.Y * length.X)) - size / 2;
        return Vector2.Max(near, Vector2.Zero).Length() < _room;
    }
}
