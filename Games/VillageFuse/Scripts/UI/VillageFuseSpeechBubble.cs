/*
 * Shows a villager's words in a label that opens and closes by scaling between 0 and 1, and
 * Visible reads that scale. Setup ties it to an anchor and starts it closed. SetText then opens
 * it, or closes it first if it shows, and Hide closes it.
 */
namespace Quandrel.VillageFuse;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>What a villager says, over the villager's head.</summary>
public sealed class VillageFuseSpeechBubble : Component
{
    private const float SECONDS = .3f;

    public required Label _text;
    public required StickTo _anchor;

    public bool Visible => Transform.LocalScale != Vector3.Zero;

    public void Setup(Transform anchor)
    {
        _anchor.Target = anchor;
        Transform.LocalScale = Vector3.Zero;
    }

    /// <summary>A bubble that is there already closes first.</summary>
    public void SetText(string text)
    {
        Transform.KillTweens();
        if (!Visible)
        {
            _text.Text = text;
            Show();
            return;
        }

        // The words change at scale 0, where nobody sees them, so the swap takes .6 seconds.
        Tweens.Sequence().Append(Transform.TweenScale(0, SECONDS)).Call(() => _text.Text = text)
            .Append(Transform.TweenScale(1, SECONDS)).For(Transform);
    }

    public void Show()
    {
        Transform.LocalScale = Vector3.Zero;
        Transform.TweenScale(1, SECONDS).Ease(Ease.OutBack);
    }

    public void Hide()
    {
        Transform.KillTweens();
        Transform.TweenScale(0, SECONDS);
    }

    protected override void OnDestroyed() => Transform.KillTweens();
}
