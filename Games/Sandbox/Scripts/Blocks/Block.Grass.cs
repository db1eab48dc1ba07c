namespace SandBox;

using System.Numerics;
using Quandrel.Runtime;

/// <content>Grass spreads over open soil, and withers below whatever keeps the light away.</content>
public sealed partial class Block
{
    private const float Flat = .01f, Wither = 1;

    /// <summary>The cover of grass, switched off where none has grown yet.</summary>
    public SceneObject? green;

    private Tween? tween;

    /// <summary>Grass is wanted.</summary>
    public bool greenActive { get; private set; }

    /// <param name="speed">A third of the seconds that it takes.</param>
    public void GrowGreen(float speed)
    {
        if (green == null || green.ActiveSelf || greenActive) return;
        greenActive = true;
        green.SetActive(true);
        tween?.Kill();
        var cover = green.Transform;
        cover.LocalScale = new(0, Flat, 0);
        tween = Tweens.Sequence().Append(cover.TweenScale(new Vector3(1, Flat, 1), speed * 2)).Append(cover.TweenScale(1, speed)).For(cover);
    }

    public void RemoveGreen(bool instant)
    {
        if (green == null) return;
        bool isWithering = !greenActive;
        greenActive = false;
        if (instant) green.SetActive(false);
        if (!green.ActiveSelf || isWithering) return;
        tween?.Kill();
        var cover = green.Transform;
        tween = Tweens.Sequence().Append(cover.TweenScale(new Vector3(1, Flat, 1), Wither)).Append(cover.TweenScale(0, Wither)).For(cover)
            .OnComplete(() =>
            {
                if (!greenActive) green.SetActive(false);
            });
    }
}
