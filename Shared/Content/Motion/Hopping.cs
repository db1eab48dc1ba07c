namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>Somebody small who cannot wait: a hop, a squash, a moment's rest. For the look below the thing itself, which keeps its place and
/// size.</summary>
public sealed class Hopping : Component
{
    private const float PerSecond = 1.5f;

    public float Height { get; init; } = .2f;

    /// <summary>0 to 2: lets a row hop one after the other.</summary>
    public float Phase { get; init; }

    protected override void OnUpdate()
    {
        float t = (Clock.Time * PerSecond + Phase) % 2;
        float air = t < 1 ? 4 * t * (1 - t) : 0, squash = t is > 1 and < 1.25f ? MathF.Sin((t - 1) * 4 * MathF.PI) * .14f : 0;
        Transform.LocalPosition = new(0, air * Height, 0);
        Transform.LocalScale = new(1 + squash, 1 + air * .07f - squash, 1 + squash);
    }
}
