namespace Quandrel.Home.SaveState;

using Quandrel.Utils;

/// <summary>What the save keeps of the home.</summary>
public interface IHomeSaveState
{
    Option<IGridSaveState> GridSaveState { get; }
}
