namespace Quandrel.CubeClog.Content;

using Quandrel.Runtime;

/// <summary>A car grows at its stop while it comes, and is small before it has driven out of the picture: the edge never cuts one.</summary>
internal sealed class FarOff : Component
{
    /// <summary>How far away it begins to shrink, and how far it is gone: a small one must not linger beside the next.</summary>
    private const float Near = .8f, Gone = 1.9f;

    /// <summary>How far away it comes into sight, and how far it has its full size.</summary>
    private const float Coming = 5, Here = 3.2f;

    private float size;

    /// <summary>A new car is put far off only after this, and must not be seen at its stop before.</summary>
    protected override void OnCreated() => (size, Transform.LocalScale) = (Transform.LocalScale.X, default);

    /// <summary>After its own clips.</summary>
    protected override void OnLateUpdate()
    {
        var car = Transform.Parent!;
        float way = car.LocalPosition.X, away = MathF.Abs(way);
        Transform.LocalScale = new(size * Math.Clamp(way < 0 ? (Coming - away) / (Coming - Here) : (Gone - away) / (Gone - Near), 0, 1));
        if (way < -Near) Transform.Position = Transform.Position with { X = car.Position.X - way };
    }
}
