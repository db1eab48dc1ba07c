namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Who flies or dives lies flat in the air, and would show us nothing but his cap: he lifts his head to us.</summary>
internal sealed class LaughsAtUs : Component
{
    private const float Pace = 9, Least = .01f;

    private Transform? head;
    private Quaternion own, written;
    private float share;

    public required Slider Racer { get; init; }

    protected override void OnLateUpdate()
    {
        bool isFlat = Racer.IsFinishing || Racer.IsFlying && !Racer.HasCrashed;
        share = share.Nearing(isFlat ? 1 : 0, Pace);
        if (Get<GlancesBack>() is { } glances) glances.Enabled = !isFlat && share < Least;
        if (head == null || head.Object == null) head = Object.FindDeep("Head")?.Transform;
        if (head == null || share == 0) return;
        if (head.LocalRotation != written) own = head.LocalRotation;        // clips may turn it as well
        head.LocalRotation = own;
        if (share < Least) share = 0;
        else head.Rotation = Quaternion.Slerp(head.Rotation, Angles3.Look(Stage.Current.Camera.Position - head.Position), share);
        written = head.LocalRotation;
    }
}
