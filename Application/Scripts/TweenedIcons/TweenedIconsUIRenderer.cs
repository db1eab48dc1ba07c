namespace Quandrel.Application.TweenedIcons;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lets icons fly from a screen into a counter, above everything on the screen. Covers it whole.</summary>
public sealed class TweenedIconsUIRenderer : Component
{
    public async Task TweenIcons(Vector2 fromScreenPosition, int fromAmount, ITweenedIconsTarget toTarget, int toAmount, CancellationToken ct)
    {
        using var clone = toTarget.Clone((RectTransform)Transform);
        await clone.TweenIcons(Object, fromScreenPosition, fromAmount, toAmount, ct);
    }
}
