namespace Quandrel.Application.SaveState.Chests;

using Quandrel.Application.Chests;
using Quandrel.Utils;

/// <summary>A chest that waits to be placed or opened.</summary>
public interface IChestSaveState
{
    ChestId Id { get; }
    Option<ShortGuid> HomeGridGuid { get; }
    string ConfigType { get; }
}
