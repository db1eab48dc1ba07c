namespace Quandrel.Home.Pets;

/// <summary>Lets the player choose who lives in the home.</summary>
public interface IPetSelectionController
{
    Task ShowPetSelectionUI(CancellationToken ct);
}
