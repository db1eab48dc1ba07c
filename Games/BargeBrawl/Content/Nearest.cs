/*
 * Goes over the child markers twice in each update: first to find the distance of the nearest that
 * is on, then to tell each one's blinking whether it lies within that distance. Markers equally
 * near all pass.
 */
namespace Quandrel.BargeBrawl.Content;

using Quandrel.Runtime;

/// <summary>Of many markers, shows that of the nearest target: a picture full of arrows leads nowhere.</summary>
internal sealed class Nearest : Component
{
    private const int Most = 1;
    private const float Shown = .5f;

    private readonly float[] distances = new float[Most];

    protected override void OnUpdate()
    {
        Array.Fill(distances, float.MaxValue);
        foreach (var marker in Object.Children)
            if (IsOn(marker, out var indicator) && indicator.Distance < distances[^1])
            {
                // The array is sorted upwards, so its last slot holds the farthest distance kept,
                // and a nearer one takes its place.
                distances[^1] = indicator.Distance;
                Array.Sort(distances);
            }

        foreach (var marker in Object.Children)
            if (IsOn(marker, out var indicator) && marker.Children[0].Get<CanvasGroup>() is { } look)
                look.Alpha = look.Alpha.Blinking(indicator.Distance <= distances[^1]);
    }

    private static bool IsOn(
        SceneObject marker, [System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out BargeBrawlDistanceIndicatorBehaviour? indicator)
    {
        indicator = marker.Get<BargeBrawlDistanceIndicatorBehaviour>();
        return indicator != null && marker.Transform.LocalScale.X > Shown;
    }
}
