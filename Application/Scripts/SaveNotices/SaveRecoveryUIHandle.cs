/*
 * Carries the kind of recovery from SaveNoticesController to SaveRecoveryUIRoot, which picks its
 * sentence by it.
 */
namespace Quandrel.Application.SaveNotices;

using Quandrel.Application.SaveState;
using Quandrel.Application.UI;

/// <summary>Tells that a damaged save was replaced.</summary>
public sealed class SaveRecoveryUIHandle(SaveRecovery recovery) : UIHandle
{
    public override string AddressableKey => "Application/SaveRecoveryUI";
    public override bool IsBlockingLowerUI => true;
    public SaveRecovery Recovery { get; } = recovery;
}
