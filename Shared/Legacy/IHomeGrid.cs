namespace Quandrel.Shared.Legacy;

using Quandrel.Runtime;

/// <summary>What is stored of an older home.</summary>
public interface IHomeGrid
{
    /// <summary>In the order in which they are stored.</summary>
    IEnumerable<IHomeCell> Cells { get; }
    List<string> UnlockedIDs { get; }
    List<HomeData.ItemInventory> ItemInventory { get; }
    DateTime LastPlayTime { get; }
}

/// <summary>A square of the home.</summary>
public interface IHomeCell
{
    Vector3Int Coordinates { get; }
    string? UnlockID { get; }
    IHomeItem? Item { get; }
}

/// <summary>Something that stands on one cell or several.</summary>
public interface IHomeItem
{
    /// <summary>That of its template.</summary>
    string Name { get; }

    /// <summary>The one of its cells that it is anchored to.</summary>
    IHomeCell? ParentCell { get; }

    /// <summary>0 without a storage.</summary>
    int ResourceCount { get; }
    int RotationIndex { get; }
}
