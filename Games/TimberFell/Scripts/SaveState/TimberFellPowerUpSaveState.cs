/*
 * Keeps one spawned power-up as plain fields, from which the interface rebuilds the id and the
 * position at each read.
 */
namespace Quandrel.TimberFell.SaveState;

using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Utils;

/// <inheritdoc cref="ITimberFellPowerUpSaveState"/>
public sealed class TimberFellPowerUpSaveState : ITimberFellPowerUpSaveState
{
    public string? Guid;
    public float X, Y, Z;
    public int TypeIndex;
    /// <summary>
    /// JSON properties that match no member are collected here and written back on saving.
    /// </summary>
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    ShortGuid ITimberFellPowerUpSaveState.Guid => ShortGuid.FromShortGuidString(Guid);
    Vector3 ITimberFellPowerUpSaveState.Position => new(X, Y, Z);
    int ITimberFellPowerUpSaveState.TypeIndex => TypeIndex;
}
