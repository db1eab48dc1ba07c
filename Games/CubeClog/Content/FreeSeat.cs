/*
 * Pulses the object's scale while the watched seat has no children and the engine's current
 * vehicle is the one found among this object's parents; otherwise the scale is 0, which hides it.
 */
namespace Quandrel.CubeClog.Content;

using Quandrel.Runtime;

/// <summary>Glows as long as nobody sits there, once it is the turn of its car.</summary>
public sealed class FreeSeat : Component
{
    private const float Pace = 4, Much = .07f;

    private float _size;
    private CubeClogEngine? _engine;
    private Vehicle? _car;

    public required SceneObject Seat { get; init; }

    /// <summary>
    /// Read before OnUpdate overwrites it.
    /// </summary>
    protected override void OnCreated() => _size = Transform.LocalScale.X;

    protected override void OnStarted() => (_engine, _car) = (Scenes.Find<CubeClogEngine>(), Object.GetInParents<Vehicle>());

    protected override void OnUpdate()
    {
        bool isFree = Seat.Children.Count == 0 && _engine != null && _engine.CurrentVehicle == _car;
        Transform.LocalScale = new(isFree ? _size * (1 + Much * MathF.Sin(Clock.Time * Pace)) : 0);
    }
}
