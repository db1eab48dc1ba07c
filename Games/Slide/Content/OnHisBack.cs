namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Slide;

/// <summary>In the air he lies on his back on the leaf, arms out, and beams at us: his way down is ours to find.</summary>
public sealed class OnHisBack : Component
{
    /// <summary>Degrees that he lifts his head, and how soon he has rolled over.</summary>
    private const float Nod = 55, PerSecond = 9, Half = 180;

    private float share;

    public required SlidePlayerController Rider { get; init; }

    protected override void OnDisabled()
    {
        if (share > 0 && Rider.cv is var look && look != null && look.Object.FindDeep("Neck") is { } neck) neck.Transform.LocalRotation = Quaternion.Identity;
        share = 0;
    }

    protected override void OnLateUpdate()
    {
        bool isFlying = Rider.active && Rider.flying;
        var look = Rider.cv;
        if (!isFlying && share == 0 || look == null) return;
        share = isFlying ? share.Nearing(1, PerSecond) : 0;
        if (look.Object.GetInChildren<GlancesBack>() is var glances && glances != null) glances.Enabled = !isFlying;
        if (look.Object.FindDeep("Neck") is not { Parent.Parent: { } rig } neck) return;
        if (!isFlying)
        {
            neck.Transform.LocalRotation = Quaternion.Identity;        // no clip moves it, or he would look at his feet from now on
            return;
        }

        rig.Transform.LocalRotation *= Angles3.ToRotation(0, Half * share, 0);
        neck.Transform.LocalRotation = Quaternion.Slerp(neck.Transform.LocalRotation, Angles3.ToRotation(Nod, 0, 0), share);
    }
}
