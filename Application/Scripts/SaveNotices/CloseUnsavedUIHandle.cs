namespace Quandrel.Application.SaveNotices;

using Quandrel.Application.UI;
using R3;

/// <summary>Asks whether to close the game though the latest progress would be gone.</summary>
public sealed class CloseUnsavedUIHandle(ReadOnlyReactiveProperty<bool> isUnsaved) : UIHandleWithResult<bool>
{
    public override string AddressableKey => "Application/CloseUnsavedUI";
    public override bool IsBlockingLowerUI => true;
    public ReadOnlyReactiveProperty<bool> IsUnsaved { get; } = isUnsaved;
}
