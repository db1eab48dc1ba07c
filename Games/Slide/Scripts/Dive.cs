namespace Slide;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The end of everybody's race: high into the air, head first into the pool, and up again to swim.</summary>
internal static class Dive
{
    private const float Height = 12, AirSeconds = 2, Depth = 6, WaterSeconds = 2, RiseSeconds = 1.6f;
    private const int Ripples = 3;

    private static readonly Vector3 Stretched = new(-10, 0, 0), HeadFirst = new(80, 0, 0), Ahead = new(0, 0, 4);

    /// <param name="pool">Somewhere in it he comes down, at the height of the water, which is 0.</param>
    /// <param name="touchdown">He leaves the air.</param>
    public static void Begin(Transform diver, CharacterVisuals look, BoxCollider pool, Template splash, Action touchdown)
    {
        var landing = Quandrel.Legacy.Utilities.GetRandomPointInsideCollider(pool) with { Y = 0 };
        Tweens.Sequence().Append(diver.TweenRotate(Stretched, .8f)).Append(diver.TweenRotate(HeadFirst, 1));
        diver.TweenJump(landing, Height, AirSeconds).OnComplete(() =>
        {
            for (int i = 0; i < 2; i++) splash.Create(diver.Position, Quaternion.Identity);
            touchdown();
            if (look.particleBubbles != null)
            {
                look.particleBubbles.Object.SetActive(true);
                look.particleBubbles.IsEmitting = true;
            }

            look.AnimSwim();
            diver.TweenRotate(default(Vector3), RiseSeconds);
            diver.TweenJump(landing + Ahead, -Depth, WaterSeconds).OnComplete(() => Surface(look));
        });
    }

    private static void Surface(CharacterVisuals look)
    {
        if (look.particleBubbles != null) look.particleBubbles.IsEmitting = false;
        if (look.particleSwim == null) return;
        look.particleSwim.Object.SetActive(true);
        look.particleSwim.Emit(Ripples);
    }
}
