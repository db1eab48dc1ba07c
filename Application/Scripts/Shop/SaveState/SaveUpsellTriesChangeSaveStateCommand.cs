namespace Quandrel.Application.Shop.SaveState;

using Quandrel.Application.SaveState.Shop;

/// <summary>Counts an offer that the shop made by itself.</summary>
public sealed class SaveUpsellTriesChangeSaveStateCommand(DateTime timeNow, int upsellTries) : ShopSaveStateCommand
{
    protected override void Execute(ShopSaveState record) => (record.UpsellTries, record.LastUpsellTry) = (upsellTries, timeNow);
}
