/*
 * Shows the kill count from the handle and gives the label a punch when it changes. The first
 * subscription also writes the value that is there at the start; the second skips that one, so the
 * label stays still when the screen opens.
 */
namespace Quandrel.SplashChute.UI;

using System.Numerics;
using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using R3;

/// <summary>Counts as long as the race is seen.</summary>
public sealed class SplashChuteKillCountUIRoot : UIRoot<KillCountUIHandle>
{
    private const float PunchSeconds = 0.3f;

    private static readonly Vector3 Punch = new(0.35f);

    public required Label _killCountText;

    protected override void Init()
    {
        UIHandle.Count.Subscribe(count => _killCountText.Text = count.ToInvariantString()).RegisterTo(DestroyToken);
        UIHandle.Count.Skip(1).Subscribe(_ => _killCountText.Transform.TweenPunchScale(Punch, PunchSeconds, 1, 0.2f)).RegisterTo(DestroyToken);
    }

    protected override Task Idle(CancellationToken ct) => Wait.Cancelled(ct);

    protected override bool HandleAndroidBackButton() => false;
}
