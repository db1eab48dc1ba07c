namespace Quandrel.Application.SaveNotices;

using Quandrel.Application.UI;
using R3;

/// <summary>The small notice that stays as long as the disk does not take the save.</summary>
public sealed class UnsavedUIHandle(ReadOnlyReactiveProperty<bool> isUnsaved) : UIHandle
{
    public override string AddressableKey => "Application/UnsavedUI";
    public override bool IsBlockingLowerUI => false;
    public ReadOnlyReactiveProperty<bool> IsUnsaved { get; } = isUnsaved;
}
