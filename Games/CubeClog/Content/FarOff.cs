namespace Quandrel.CubeClog.Content;

using Quandrel.Runtime;

/// <summary>A car grows at its stop while it comes, and is small before it has driven out of the picture: the edge never cuts one.</summary>
internal sealed class FarOff : Component
{
    private const float Near = .8f, Far = 3.2f, Coming = 5;

    private float size;

    /// <summary>A new car is put far off only after this, and must not be seen at its stop before.</summary>
    protected override void OnCreated() => (size, Transform.LocalScale) = (Transform.LocalScale.X, default);

    /// <summary>After its own clips.</summary>
    protected override void OnLateUpdate()
    {
        var car = Transform.Parent!;
        float way = car.LocalPosition.X, away = MathF.Abs(way);
        Transform.LocalScale = new(size * Math.Clamp(way < 0 ? (Coming - away) / (Coming - Far) : (Far - away) / (Far - Near), 0, 1));
        if (way < -Near) Transform.Position = Transform.Position with { X = car.Position.X - way };
    }
}
