/*
 * Keeps one block as plain fields that the commands fill, and shows readers the same values
 * through explicit interface members without setters.
 */
namespace Quandrel.HamletCraft.SaveState;

using System.Text.Json;
using System.Text.Json.Serialization;

/// <inheritdoc cref="IHamletCraftBlockSaveState"/>
public sealed class HamletCraftBlockSaveState : IHamletCraftBlockSaveState
{
    public int X;
    public int Y;
    public int Z;
    public int TypeIndex;
    /// <summary>
    /// JSON members that match no field are collected here and written out again when this object
    /// is serialised.
    /// </summary>
    [JsonInclude, JsonExtensionData] private Dictionary<string, JsonElement>? _unknownFields;

    int IHamletCraftBlockSaveState.X => X;
    int IHamletCraftBlockSaveState.Y => Y;
    int IHamletCraftBlockSaveState.Z => Z;
    int IHamletCraftBlockSaveState.TypeIndex => TypeIndex;
}
