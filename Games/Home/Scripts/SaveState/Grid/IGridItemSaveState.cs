namespace Quandrel.Home.SaveState;

using Quandrel.Application.Items;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>One thing that stands in the home.</summary>
public interface IGridItemSaveState
{
    ItemId ItemId { get; }
    ShortGuid Guid { get; }

    /// <summary>The lowest cell that it covers.</summary>
    Vector3Int Position { get; }

    int RotationIndex { get; }
}
