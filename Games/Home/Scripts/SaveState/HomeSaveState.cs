/*
 * Holds the home's part of the save; its grid may be null until a save brings one or a grid
 * command creates it.
 */
namespace Quandrel.Home.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;
using Quandrel.Utils;

/// <summary>The home's record in the save.</summary>
public sealed class HomeSaveState : IHomeSaveState
{
    public GridSaveState? GridSaveState;
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    Option<IGridSaveState> IHomeSaveState.GridSaveState => new(GridSaveState);
}
