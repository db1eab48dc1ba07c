namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A gate is a soap film: the first who runs through its trigger bursts it.</summary>
public sealed class GateBurst : Component, ITriggerEnter
{
    /// <summary>Longer it would be a veil over him.</summary>
    private const float Seconds = .12f;

    private static readonly Vector3 Popped = new(1.25f, 1.25f, .1f);

    private bool isBurst;

    public void OnTriggerEnter(Collider other)
    {
        if (isBurst) return;
        isBurst = true;
        foreach (var part in Object.GetAllInChildren<MeshRenderer>())
        {
            part.TweenFade(0, Seconds);
            part.Transform.TweenScale(Popped, Seconds).Ease(Ease.OutQuad);
        }

        foreach (var text in Object.GetAllInChildren<WorldPanel>()) text.Object.SetActive(false);
        if (Get<ContactShade>() is { } shade) shade.Enabled = false;
    }
}
