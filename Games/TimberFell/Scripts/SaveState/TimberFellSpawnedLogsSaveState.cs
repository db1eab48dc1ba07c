/*
 * Counts the logs dropped by one tree, all under a single tree type; SpawnLogTimberFellCommand
 * creates it with the first log and raises Amount from 0.
 */
namespace Quandrel.TimberFell.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <inheritdoc cref="ITimberFellSpawnedLogsSaveState"/>
public sealed class TimberFellSpawnedLogsSaveState : ITimberFellSpawnedLogsSaveState
{
    public int TreeTypeIndex;
    public int Amount;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    int ITimberFellSpawnedLogsSaveState.TreeTypeIndex => TreeTypeIndex;
    int ITimberFellSpawnedLogsSaveState.Amount => Amount;
}
