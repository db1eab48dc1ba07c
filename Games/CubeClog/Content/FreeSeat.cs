namespace Quandrel.CubeClog.Content;

using Quandrel.Runtime;

/// <summary>Glows as long as nobody sits there.</summary>
public sealed class FreeSeat : Component
{
    private const float Pace = 4, Much = .07f;

    private float _size;

    public required SceneObject Seat { get; init; }

    protected override void OnCreated() => _size = Transform.LocalScale.X;

    protected override void OnUpdate()
    {
        bool isFree = Seat.Children.Count == 0;
        Transform.LocalScale = new(isFree ? _size * (1 + Much * MathF.Sin(Clock.Time * Pace)) : 0);
    }
}
