/*
 * Shows the handle's level number and stays until its token is cancelled.
 */
namespace Quandrel.FuseSprint.UI;

using Quandrel.Application.UI;
using Quandrel.Application.Utils;
using Quandrel.Runtime;
using R3;

/// <summary>Only a number.</summary>
public sealed class OverlayUIRoot : UIRoot<OverlayUIHandle>
{
    public required Label _levelNumberLabel;

    /// <summary>
    /// Subscribing delivers the present value at once, so the label needs no first text of its own.
    /// </summary>
    protected override void Init() =>
        UIHandle.LevelNumber.Subscribe(number => _levelNumberLabel.Text = number.ToInvariantString()).RegisterTo(DestroyToken);

    protected override Task Idle(CancellationToken ct) => Wait.Cancelled(ct);

    protected override bool HandleAndroidBackButton() => false;
}
