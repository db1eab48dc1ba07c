namespace Quandrel.Application.Shop.SaveState;

using Quandrel.Application.SaveState.Shop;

/// <summary>Counts an offer that the shop made by itself.</summary>
public sealed class SaveUpsellTriesChangeSaveStateCommand(DateTime timeNow, int upsellTries) : ShopSaveStateCommand
{
    private readonly DateTime _timeNow = timeNow;
    private readonly int _upsellTries = upsellTries;

    protected override void Execute(ShopSaveState record) => (record.UpsellTries, record.LastUpsellTry) = (_upsellTries, _timeNow);
}
