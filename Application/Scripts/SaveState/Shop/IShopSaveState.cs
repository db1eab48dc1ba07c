namespace Quandrel.Application.SaveState.Shop;

/// <summary>When the shop last offered something by itself.</summary>
public interface IShopSaveState
{
    int UpsellTries { get; }
    DateTime LastUpsellTry { get; }
}
