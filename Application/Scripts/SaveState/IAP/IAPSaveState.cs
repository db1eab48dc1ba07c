/*
 * Keeps purchases as two lists of product names and two separate flags. Nothing here ties them
 * together, so a command that changes one has to update the others itself.
 */
namespace Quandrel.Application.SaveState.IAP;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>What the player has bought in the store.</summary>
public sealed class IAPSaveState : IIAPSaveState
{
    /// <summary>
    /// Null while the document has no such list, so a command must create it before adding; readers
    /// go through View() instead.
    /// </summary>
    public List<string>? PurchasedNonConsumables;
    public List<string>? UnhandledPurchasedProducts;
    public bool HasPurchasedDoublePremiumCurrency;
    public bool HasPurchasedFirstPurchaseBundle;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    IEnumerable<string> IIAPSaveState.PurchasedNonConsumables => PurchasedNonConsumables.View();
    IEnumerable<string> IIAPSaveState.UnhandledPurchasedProducts => UnhandledPurchasedProducts.View();
    bool IIAPSaveState.HasPurchasedDoublePremiumCurrency => HasPurchasedDoublePremiumCurrency;
    bool IIAPSaveState.HasPurchasedFirstPurchaseBundle => HasPurchasedFirstPurchaseBundle;
}
