/*
 * Shows a screen with nothing to set up or click: idling waits for its token, and back presses are
 * declined.
 */
namespace Quandrel.Application;

using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Stays until whoever showed it cancels.</summary>
public sealed class ApplicationPregameUIRoot : UIRoot<PregameUIHandle>
{
    protected override void Init() { }

    protected override Task Idle(CancellationToken ct) => Wait.Cancelled(ct);

    protected override bool HandleAndroidBackButton() => false;
}
