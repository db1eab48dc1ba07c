namespace Quandrel.HamletCraft.SaveState;

/// <summary>One block that stands on the grid.</summary>
public interface IHamletCraftBlockSaveState
{
    int X { get; }

    /// <summary>Its height; 0 is land.</summary>
    int Y { get; }
    int Z { get; }

    /// <summary>Which of the templates it was built from.</summary>
    int TypeIndex { get; }
}
