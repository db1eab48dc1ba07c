namespace Hexa;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The price of a place, shown over it. It fades where the player is far from who offers it.</summary>
public sealed class CellUI : Component
{
    private const float FadeStart = 1.5f, FadeUnits = 5;

    public required Transform resourceListTransform;
    public List<RequirementUI> requirementUIs { get; } = [];
    public Cell cell { get; private set; } = null!;

    /// <summary>The middle of the offered place.</summary>
    public Vector3 worldPos { get; private set; }
    public CanvasGroup? cg;
    public required StickTo place;

    public void Setup(Cell sourceCell)
    {
        cell = sourceCell;
        if (GridManager.Exists(out var grid)) worldPos = grid.grid.CentreOf(sourceCell.cellToFillCoodinates);
        place.Offset = worldPos;
        for (int i = 0; i < sourceCell.requiredResources.Length; i++)
        {
            var row = sourceCell.requirementUITemplate.Create(resourceListTransform.Object);
            requirementUIs.Add(row);
            (row.cellUI, row.index) = (this, i);
            row.UpdateUI();
        }
    }

    /// <summary>Where the bent world shows a place, in pixels of the screen.</summary>
    public static Vector2 GetCurvedPosition(Vector3 position) => MatchCurvedPosition.GetCurvedUIPosition(position);

    public static Vector2 Step(Vector2 a, Vector2 x) => MatchCurvedPosition.Step(a, x);

    /// <summary>The price and all that is drawn of it.</summary>
    public new void Remove()
    {
        cell.cellUI = null;
        Object.Destroy();
    }

    protected override void OnUpdate()
    {
        if (cg != null && GameManager.Exists(out var game)) cg.Alpha = 1 - (game.DistanceFromPlayer(cell.Transform.Position) / FadeUnits - FadeStart);
    }
}
