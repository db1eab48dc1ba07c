/*
 * In each late update it centres the mood's shadows at the view's height, on the axis of the
 * cliff.
 */
namespace Quandrel.Climbing;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Keeps the shadows where somebody climbs.</summary>
public sealed class CliffLight : Component
{
    public required Transform View { get; init; }

    protected override void OnLateUpdate()
    {
        if (Get<Mood>() is { } mood) mood.ShadowCentre = new Vector3(0, View.Position.Y, 0);
    }
}
