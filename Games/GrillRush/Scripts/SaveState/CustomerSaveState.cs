/*
 * Stores a guest's seat and burger count in writable fields, shown to readers through a read-only
 * interface. Unknown JSON fields survive loading and saving.
 */
namespace Quandrel.GrillRush.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>The record of one guest.</summary>
public sealed class CustomerSaveState : ICustomerSaveState
{
    public int SeatIndex;
    public int BurgerCount;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    int ICustomerSaveState.BurgerCount => BurgerCount;
    int ICustomerSaveState.SeatIndex => SeatIndex;
}
