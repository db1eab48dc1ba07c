namespace Quandrel.GrillRush.Content;

using Quandrel.Application.Ads.SDK;
using Quandrel.Runtime;

/// <summary>Only a video opens what lies on the floor. Whoever has just spent it on one thing would stand on the other in vain.</summary>
internal sealed class ThereWithVideo : Component
{
    public required Collider Ground { get; init; }
    public required SceneObject[] Look { get; init; }

    protected override void OnUpdate()
    {
        bool isThere = !NextVideo.Current.IsAwaited;
        Ground.Enabled = isThere;
        foreach (var part in Look) part.SetActive(isThere);
    }
}
