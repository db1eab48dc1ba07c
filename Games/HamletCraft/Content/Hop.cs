namespace Quandrel.HamletCraft.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lets a coin hop on its way to the purse, lower each time, in a wide swing to the right.</summary>
public sealed class Hop : Component
{
    private const float Height = 70, Swing = 150, Hops = 3, Seconds = 1;

    private float _since;

    protected override void OnUpdate()
    {
        float t = MathF.Min((_since += Clock.Delta) / Seconds, 1);
        float hop = MathF.Abs(MathF.Sin(t * MathF.PI * Hops)) * Height * (1 - t);
        ((RectTransform)Transform).AnchoredPosition = new Vector2(Swing * MathF.Sin(t * MathF.PI), hop);
    }
}
