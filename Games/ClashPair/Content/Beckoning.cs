namespace Quandrel.ClashPair.Content;

using Quandrel.Runtime;

/// <summary>A ring that wants to be touched.</summary>
public sealed class Beckoning : Component
{
    private float _size;

    protected override void OnCreated() => _size = Transform.LocalScale.X;

    protected override void OnUpdate() => Transform.LocalScale = new(_size * (1 + .1f * MathF.Sin(Clock.Time * 5)));
}
