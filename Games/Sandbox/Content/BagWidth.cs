namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The bag's paper is as wide as what lies on it: the island is worth more room than empty places.</summary>
public sealed class BagWidth : Component
{
    private const float Beside = 66, Empty = 700, PerSecond = 9;

    private float width = Empty;

    public required ItemInventoryMenu Bag { get; init; }
    public required float PerKind { get; init; }

    protected override void OnLateUpdate()
    {
        var (place, whole) = ((RectTransform)Transform, (RectTransform)Transform.Parent!);
        int kinds = Bag.buttonList.Count;
        width = width.Nearing(MathF.Min(kinds == 0 ? Empty : kinds * PerKind + Beside, whole.Width), PerSecond);
        place.SizeDelta = new Vector2(width - whole.Width, place.SizeDelta.Y);
    }
}
