namespace SandBox.Content;

using Quandrel.Runtime;

/// <summary>Shimmers as long as its block is missing.</summary>
public sealed class Ghost : Component
{
    private const float Low = .45f, High = .85f, PerSecond = 2.2f;

    public required Block Block { get; init; }
    public required MeshRenderer Shimmer { get; init; }

    protected override void OnUpdate()
    {
        if (Block == null || Block.Object.ActiveSelf) Object.Destroy();
        else Shimmer.Opacity = float.Lerp(Low, High, .5f + .5f * MathF.Sin(Clock.Time * PerSecond + Transform.Position.Y * 1.3f));
    }
}
