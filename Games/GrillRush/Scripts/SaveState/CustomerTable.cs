/*
 * Stores the guests of one table; despite its name, SeatIndexes holds whole guest records, each
 * with its own seat index and burger count.
 */
namespace Quandrel.GrillRush.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Application.SaveState;

/// <summary>The record of one table's guests.</summary>
public sealed class CustomerTable : ICustomerTable
{
    public List<CustomerSaveState>? SeatIndexes;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    IEnumerable<ICustomerSaveState> ICustomerTable.SeatIndexes => SeatIndexes.View();
}
