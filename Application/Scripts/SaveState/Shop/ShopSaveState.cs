/*
 * Holds the count and time of upsell tries in fields that are saved, shows them read-only through
 * the interface, and carries unknown members along to the next write.
 */
namespace Quandrel.Application.SaveState.Shop;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>When the shop last offered something by itself.</summary>
public sealed class ShopSaveState : IShopSaveState
{
    public int UpsellTries;
    public DateTime LastUpsellTry;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    int IShopSaveState.UpsellTries => UpsellTries;
    DateTime IShopSaveState.LastUpsellTry => LastUpsellTry;
}
