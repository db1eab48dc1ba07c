/*
 * Stores the two badge offer dates as nullable fields and shows them as options through explicit
 * interface members, which may share the fields' names.
 */
namespace Quandrel.TimberFell.PremiumCurrencyConversion;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Utils;

/// <inheritdoc cref="IPremiumCurrencyConversionSaveState"/>
public sealed class PremiumCurrencyConversionSaveState : IPremiumCurrencyConversionSaveState
{
    public DateTime? LastGeneratedBadgeOfferDate;
    public DateTime? LastPurchasedBadgeOfferDate;
    /// <summary>
    /// Keeps JSON members that this class does not know, so that they are written back on saving.
    /// </summary>
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    Option<DateTime> IPremiumCurrencyConversionSaveState.LastGeneratedBadgeOfferDate => LastGeneratedBadgeOfferDate.ToOption();
    Option<DateTime> IPremiumCurrencyConversionSaveState.LastPurchasedBadgeOfferDate => LastPurchasedBadgeOfferDate.ToOption();
}
