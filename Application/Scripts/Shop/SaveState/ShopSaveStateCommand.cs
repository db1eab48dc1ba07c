namespace Quandrel.Application.Shop.SaveState;

using Quandrel.Application.SaveState;
using Quandrel.Application.SaveState.Shop;

/// <summary>The base of changes of the shop's record.</summary>
public abstract class ShopSaveStateCommand : RecordSaveStateCommand<ShopSaveState>
{
    protected sealed override ref ShopSaveState? Member(ApplicationSaveState saveState) => ref saveState.ShopSaveState;
}
