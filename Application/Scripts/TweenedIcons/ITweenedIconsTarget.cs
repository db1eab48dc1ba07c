namespace Quandrel.Application.TweenedIcons;

using Quandrel.Runtime;

/// <summary>A counter into which icons can fly.</summary>
public interface ITweenedIconsTarget
{
    /// <summary>A copy that lies exactly over the counter, above the screen that asks.</summary>
    ITweenedIconsTargetClone Clone(RectTransform parent);
}

/// <summary>The copy that plays one flight; disposing it takes it away.</summary>
public interface ITweenedIconsTargetClone : IDisposable
{
    Task TweenIcons(SceneObject parent, System.Numerics.Vector2 fromScreenPosition, int fromAmount, int toAmount, CancellationToken ct);
}
