/*
 * Holds two switches in public fields, which the save options include in the text, and shows them
 * read-only through the interface.
 */
namespace Quandrel.Application.SaveState.Settings;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>The switches of the settings screen.</summary>
public sealed class SettingsSaveState : ISettingsSaveState
{
    public bool HasHapticsEnabled;
    public bool HasSoundsEnabled;
    /// <summary>
    /// Members of the text that match no field land here and are written back with the next save.
    /// </summary>
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    bool ISettingsSaveState.HasHapticsEnabled => HasHapticsEnabled;
    bool ISettingsSaveState.HasSoundsEnabled => HasSoundsEnabled;
}
