/*
 * Wraps the list of items on the floor in an object of its own, which also keeps JSON fields it
 * does not know.
 */
namespace Quandrel.GrillRush.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Application.SaveState;

/// <summary>The record of what lies on the floor.</summary>
public sealed class SpawnedPowerups : ISpawnedPowerups
{
    public List<SpawnPowerup>? Boosts;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    IEnumerable<ISpawnPowerup> ISpawnedPowerups.Boosts => Boosts.View();
}
