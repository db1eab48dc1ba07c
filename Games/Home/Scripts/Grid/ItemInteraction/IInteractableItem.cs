namespace Quandrel.Home.Grid;

/// <summary>A thing that does something when it is used.</summary>
public interface IInteractableItem
{
    void Interact();
}
