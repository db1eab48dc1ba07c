namespace Quandrel.BlasterRally.Content;

using Quandrel.Runtime;

/// <summary>Head over heels it flies off, and leaves no shade where it stood.</summary>
internal sealed class FallenPin : Component
{
    private const float FreeAfter = .12f, Roll = 4;

    public required Body Body { get; init; }
    public required SceneObject Shade { get; init; }

    protected override void OnStarted() => Object.Require<BreakableTarget>().WasHit += isLast =>
    {
        if (!isLast) return;
        Shade.SetActive(false);
        Tweens.After(FreeAfter, () => Body.Spin = new(Roll, 0, Transform.LocalPosition.X > 0 ? -Roll : Roll)).For(this);
    };
}
