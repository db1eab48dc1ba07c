namespace Quandrel.Application.SaveState.Hats;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Application.Hats;
using Quandrel.Utils;

/// <summary>The hats that the player owns, and what he wears.</summary>
public sealed class HatsSaveState : IHatsSaveState
{
    public List<string>? UnlockedHats;
    public string? CurrentHat;

    /// <summary>The name of the figure below the hat; absent until the player has chosen one.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] public string? CurrentSkin;
    public List<string>? NewHatItems;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    IEnumerable<HatId> IHatsSaveState.UnlockedHats => UnlockedHats.View(static id => new HatId(id));
    Option<HatId> IHatsSaveState.CurrentHat => CurrentHat.ToOption().Map(static id => new HatId(id));
    Option<string> IHatsSaveState.CurrentSkin => CurrentSkin.ToOption();
    IEnumerable<HatId> IHatsSaveState.NewHatItems => NewHatItems.View(static id => new HatId(id));
}
