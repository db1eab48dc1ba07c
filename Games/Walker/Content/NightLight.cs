/*
 * Late in each frame, centres the mood's shadows on the floor point below the hips, if there is a
 * Mood.
 */
namespace Quandrel.Walker;

using Quandrel.Runtime;

/// <summary>Keeps the shadows where somebody walks.</summary>
public sealed class NightLight : Component
{
    public required Transform Hips { get; init; }

    protected override void OnLateUpdate()
    {
        if (Get<Mood>() is { } mood) mood.ShadowCentre = Hips.Position with { Y = 0 };
    }
}
