/*
 * Keeps the record as a nullable field for saving and commands, while readers get an Option and
 * must face its absence.
 */
namespace Quandrel.FuseSprint.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Utils;

/// <summary>The game's record in the save.</summary>
public sealed class FuseSprintSaveState : IFuseSprintSaveState
{
    public FuseSprintData? FuseSprintData;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    Option<FuseSprintData> IFuseSprintSaveState.FuseSprintData => FuseSprintData.ToOption();
}
