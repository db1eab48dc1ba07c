namespace Quandrel.Shared.Legacy;

/// <summary>The drawer of an older game, from which things are dragged into the world.</summary>
public interface IInventoryMenu
{
    /// <summary>The one that was pressed last.</summary>
    InventoryButton? selectedButton { get; set; }

    List<InventoryButton> buttonList { get; }

    /// <summary>Takes one resource of a kind out of what the player carries, if he carries any.</summary>
    void RemoveResourceByID(string resourceID);
}
