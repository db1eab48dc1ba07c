namespace SandBox.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The bag's paper is as wide as what lies on it: the island is worth more room than empty places.</summary>
public sealed class BagWidth : Component
{
    private const float Beside = 66, PerSecond = 9;

    private float width;

    public required ItemInventoryMenu Bag { get; init; }

    public required float PerKind { get; init; }

    protected override void OnLateUpdate()
    {
        var (place, whole) = ((RectTransform)Transform, (RectTransform)Transform.Parent!);
        float wanted = MathF.Min(Math.Max(Bag.buttonList.Count, 1) * PerKind + Beside, whole.Width);
        width = MathF.Max(wanted, width.Nearing(wanted, PerSecond));      // what has just come is not cut in two
        place.SizeDelta = new Vector2(width - whole.Width, place.SizeDelta.Y);
    }
}
