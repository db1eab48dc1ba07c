namespace Hexa;

using Quandrel.Runtime;

/// <summary>A place of the grid, land or water. Land beside water offers one place there, for a price.</summary>
public sealed class Cell : Component
{
    /// <summary>What the offered place costs, and how much of it is paid.</summary>
    public record struct RequiredResource(ResourceType type, int amount, int filled = 0);

    /// <summary>None in the water.</summary>
    public Ground? ground;
    public Vector3Int coordinates;

    /// <summary>Stays still while its neighbours bounce.</summary>
    public bool tweened;

    /// <summary>The neighbour that it offers.</summary>
    public Vector3Int cellToFillCoodinates;
    public required Template<CellUI> cellUITemplate;

    /// <summary>The price as it is shown; none while nothing is offered.</summary>
    public CellUI? cellUI;
    public required Template<RequirementUI> requirementUITemplate;

    /// <summary>Who pays stands near it.</summary>
    public required Transform depositPoint;

    /// <summary>Points to the offered place.</summary>
    public required SceneObject depositIndicator;

    /// <summary>Only the first one is paid.</summary>
    public required RequiredResource[] requiredResources;

    public bool IsPaid => requiredResources[0].filled >= requiredResources[0].amount;

    public void AskForResources()
    {
        if (GameManager.Exists(out var game)) game.StartDepositingResources(this);
    }

    public void SetUpCellUI()
    {
        if (!GridManager.Exists(out var grid)) return;
        cellUI = cellUITemplate.Create(grid.canvas.Object);
        cellUI.Setup(this);
    }

    public override string ToString() => $"Cell {coordinates.X}, {coordinates.Y}";
}
