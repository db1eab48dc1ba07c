namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>Flares up now and then, like the sun on a wave.</summary>
public sealed class Glinting : Component
{
    private const float Period = 3.1f, Lit = .45f;

    public required float Size { get; init; }
    public float Phase { get; init; }

    protected override void OnUpdate()
    {
        float t = (Clock.Time / Period + Phase) % 1 / Lit;
        Transform.LocalScale = new(t < 1 ? Size * MathF.Sin(t * MathF.PI) : 0);
    }
}
