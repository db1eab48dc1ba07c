namespace Home;

using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>A square of the home.</summary>
public sealed class Cell : Component, IHomeCell
{
    /// <summary>x to the right, y away from the viewer; the home is flat.</summary>
    public Vector3Int coordinates;
    public Ground? ground;

    /// <summary>What covers it. All cells of a large item refer to the same one.</summary>
    public Item? item;

    /// <summary>Its piece of land is not bought yet.</summary>
    public bool locked;

    /// <summary>The piece of land that it belongs to; empty for what is open from the start.</summary>
    public string unlockID = "";

    Vector3Int IHomeCell.Coordinates => coordinates;
    string? IHomeCell.UnlockID => unlockID;
    IHomeItem? IHomeCell.Item => item == null ? null : item;
}
