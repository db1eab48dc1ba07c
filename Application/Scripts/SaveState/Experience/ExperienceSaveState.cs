/*
 * Holds level and experience as plain numbers that are stored as given, with no range check or
 * level-up logic here.
 */
namespace Quandrel.Application.SaveState.Experience;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <summary>The player's level and experience.</summary>
public sealed class ExperienceSaveState : IExperienceSaveState
{
    /// <summary>
    /// ExperienceSaveStateCommand creates the record with level 1; a bare new() would leave 0 here.
    /// </summary>
    public int Level;
    public int CurrentExperienceTowardsNextLevel;
    public int MaximumLevel;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    int IExperienceSaveState.Level => Level;
    int IExperienceSaveState.CurrentExperienceTowardsNextLevel => CurrentExperienceTowardsNextLevel;
    int IExperienceSaveState.MaximumLevel => MaximumLevel;
}
