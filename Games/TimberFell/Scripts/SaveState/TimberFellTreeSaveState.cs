/*
 * Keeps what the record knows of one tree; TimberFellSaveState.FindTree finds it by TreeId.
 */
namespace Quandrel.TimberFell.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Utils;

/// <inheritdoc cref="ITimberFellTreeSaveState"/>
public sealed class TimberFellTreeSaveState : ITimberFellTreeSaveState
{
    public int TreeId;
    public float RemainingHealth;
    /// <summary>
    /// Null until a log is counted for this tree, so null means that none has dropped yet.
    /// </summary>
    public TimberFellSpawnedLogsSaveState? Logs;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    int ITimberFellTreeSaveState.TreeId => TreeId;
    float ITimberFellTreeSaveState.RemainingHealth => RemainingHealth;
    Option<ITimberFellSpawnedLogsSaveState> ITimberFellTreeSaveState.Logs => new(Logs);
}
