namespace Quandrel.BrickDerby;

using Quandrel.Runtime;

/// <summary>A flame that is never quite as long as a moment ago.</summary>
internal sealed class Flickers : Component
{
    private const float Quick = 31, Slow = 13, Most = .12f;

    public required float Length { get; init; }

    protected override void OnUpdate()
    {
        float breath = (MathF.Sin(Clock.Time * Quick) + MathF.Sin(Clock.Time * Slow)) / 2 * Most;
        Transform.LocalScale = new(1 - breath / 2, Length * (1 + breath), 1 - breath / 2);
    }
}
