namespace Quandrel.Application.SaveState.Hats;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Application.Hats;
using Quandrel.Utils;

/// <summary>The hats that the player owns and wears.</summary>
public sealed class HatsSaveState : IHatsSaveState
{
    public List<string>? UnlockedHats;
    public string? CurrentHat;
    public List<string>? NewHatItems;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    IEnumerable<HatId> IHatsSaveState.UnlockedHats => UnlockedHats.View(static id => new HatId(id));
    Option<HatId> IHatsSaveState.CurrentHat => CurrentHat.ToOption().Map(static id => new HatId(id));
    IEnumerable<HatId> IHatsSaveState.NewHatItems => NewHatItems.View(static id => new HatId(id));
}
