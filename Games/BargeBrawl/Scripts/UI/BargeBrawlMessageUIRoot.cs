/*
 * Has no button of its own and idles until the handle's flag is true.
 */
namespace Quandrel.BargeBrawl;

using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Closes by itself as soon as it may.</summary>
public sealed class BargeBrawlMessageUIRoot : UIRoot<BargeBrawlMessageUIHandle>
{
    protected override void Init() { }

    /// <summary>
    /// Checks the current value, so a flag that is already true needs no further change.
    /// </summary>
    protected override Task Idle(CancellationToken ct) => Wait.Until(() => UIHandle.CanBeClosed.CurrentValue, ct);

    protected override bool HandleAndroidBackButton() => false;
}
