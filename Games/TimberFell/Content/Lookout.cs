/*
 * Each late frame fades the crowns just south of the lumberjack to .3 and the others back to 1.
 */
namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lets the crowns that stand between the camera and the lumberjack shine through.</summary>
public sealed class Lookout : Component
{
    private const float Aside = 1.15f, Before = 2.5f, Clear = 0.3f, Fading = 10;

    /// <summary>Each tree with what is drawn of its crown.</summary>
    public required (Transform Place, List<MeshRenderer> Crown)[] Trees { get; init; }

    private Transform? lumberjack;

    protected override void OnStarted() => lumberjack = Scenes.FindTagged("Player")?.Transform;

    protected override void OnLateUpdate()
    {
        if (lumberjack is null) return;
        // The share of the gap that remains, so fading takes equally long at any frame rate: about
        // .85 at 60 frames a second.
        float share = MathF.Exp(-Fading * Clock.Delta);
        var at = lumberjack.Position;
        foreach (var (place, crown) in Trees)
        {
            var way = at - place.Position;
            float wanted = MathF.Abs(way.X) < Aside && way.Z is > 0.15f and < Before ? Clear : 1;
            // The first part speaks for its whole crown, so no crown may be empty.
            if (crown[0].Opacity == wanted) continue;
            float now = float.Lerp(wanted, crown[0].Opacity, share);
            // Without this snap the test above would hardly ever hold.
            if (MathF.Abs(now - wanted) < 0.01f) now = wanted;
            foreach (var part in crown) part.Opacity = now;
        }
    }
}
