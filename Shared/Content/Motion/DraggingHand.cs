/*
 * Loops an eased move along Way from the place kept at the start, with the hand smaller while it
 * holds.
 */
namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Shows a drag over and over: it comes, takes hold, moves, lets go.</summary>
public sealed class DraggingHand : Component
{
    private const float Seconds = 1.9f, Grip = 0.2f, Release = 0.8f, Held = 0.86f;

    public required Vector2 Way { get; init; }

    private Vector2 start;

    protected override void OnStarted() => start = ((RectTransform)Transform).AnchoredPosition;

    protected override void OnUpdate()
    {
        // Clamping makes the rests: .38 s at the start, 1.14 s of moving, .38 s at the end, then a
        // jump back. A share of .5 gives moved = .3 / .6 = .5.
        float share = Clock.RealTime / Seconds % 1, moved = Math.Clamp((share - Grip) / (Release - Grip), 0, 1);
        ((RectTransform)Transform).AnchoredPosition = start + Way * Ease.InOutSine.At(moved);
        Transform.LocalScale = new(share is > Grip and < Release ? Held : 1);
    }
}
