namespace SandBox.Content;

using Quandrel.Runtime;

/// <summary>Shimmers as long as its block is missing; once others stand there, one sees it as it will be.</summary>
public sealed class Ghost : Component
{
    private const float Low = .45f, High = .85f, PerSecond = 2.2f, Clear = .5f, Rate = 4;

    public required Block Block { get; init; }
    public required MeshRenderer Shimmer { get; init; }
    public required MeshRenderer Coming { get; init; }

    /// <summary>To which it belongs.</summary>
    public Construction? Site { get; set; }

    protected override void OnUpdate()
    {
        if (Block == null || Block.Object.ActiveSelf) Object.Destroy();
        else
        {
            Shimmer.Opacity = float.Lerp(Low, High, .5f + .5f * MathF.Sin(Clock.Time * PerSecond + Transform.Position.Y * 1.3f));
            Coming.Opacity = Coming.Opacity.Nearing(Site != null && Site.buildBlocks.Count > 0 ? Clear : 0, Rate);
        }
    }
}
