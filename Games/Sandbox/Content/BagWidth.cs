namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The bag's paper is as wide as what lies on it: the island is worth more room than empty places.</summary>
public sealed class BagWidth : Component
{
    private const float Beside = 66, PerSecond = 9;

    private float width;

    public required ItemInventoryMenu Bag { get; init; }

    /// <summary>Nothing is shown of it before something lies in it, nor of the key that opens it.</summary>
    public required CanvasGroup Paper { get; init; }

    /// <inheritdoc cref="Paper"/>
    public required CanvasGroup Handle { get; init; }

    public required float PerKind { get; init; }

    protected override void OnLateUpdate()
    {
        var (place, whole) = ((RectTransform)Transform, (RectTransform)Transform.Parent!);
        int kinds = Bag.buttonList.Count;
        Paper.Alpha = Handle.Alpha = kinds == 0 ? 0 : 1;
        Handle.BlocksTouches = kinds > 0;
        float wanted = MathF.Min(kinds * PerKind + Beside, whole.Width);
        width = MathF.Max(wanted, width.Nearing(wanted, PerSecond));      // what has just come is not cut in two
        place.SizeDelta = new Vector2(width - whole.Width, place.SizeDelta.Y);
    }
}
