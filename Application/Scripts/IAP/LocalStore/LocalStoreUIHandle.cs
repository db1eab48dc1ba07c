namespace Quandrel.Application.IAP.LocalStore;

using Quandrel.Application.UI;

/// <summary>Asks whether the player wants something that costs nothing.</summary>
public sealed class LocalStoreUIHandle(string title, string icon) : UIHandleWithResult<LocalStoreAnswer>
{
    public override string AddressableKey => "Application/LocalStoreUI";
    public override bool IsBlockingLowerUI => true;
    public string Title { get; } = title;
    public string Icon { get; } = icon;
}
