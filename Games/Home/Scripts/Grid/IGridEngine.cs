namespace Quandrel.Home.Grid;

using System.Numerics;
using Quandrel.Home.Grid.WaypointableItem;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Utils;
using R3;

/// <summary>
/// The scene side of the grid: it shows, moves and finds, and knows no rules. What it is asked about things that are not there it
/// answers with nothing. Screen positions are in pixels.
/// </summary>
public interface IGridEngine
{
    /// <summary>The section at whose deposit point the player stands.</summary>
    ReadOnlyReactiveProperty<Option<IGridSectionConfig>> CurrentTriggeredSection { get; }

    void Setup(ICameraController cameraController, IGridEngineCallbacks callbacks);

    void SetupGridSection(IGridSectionConfig config, GridSectionState state, int spentAmount);

    void UnlockGridSection(IGridSectionConfig config);

    void AppearGridSection(IGridSectionConfig config);

    void ShowGridVisualization();

    void HideGridVisualization();

    Task AddItem(
        ShortGuid guid, IGridItemConfig gridItemConfig, GridPosition position, GridRotation rotation, AssetReference<Template> templateReference,
        CancellationToken ct);

    Option<TComponent> GetItemComponent<TComponent>(ShortGuid guid) where TComponent : class;

    void RemoveItem(ShortGuid guid);

    Option<ShortGuid> GetItemAtScreenPosition(Vector2Int screenPosition);

    void SetItemFloating(ShortGuid guid, bool isFloating);

    Option<GridPosition> GetClosestGridPositionToScreenPositionOnYPlane(Vector2Int screenPosition);

    void SetItemToPreciseScreenPositionOnYPlane(ShortGuid guid, Vector2Int screenPosition);

    /// <summary>Where the middle of the thing's floor is seen.</summary>
    Option<Vector2> GetItemScreenPosition(ShortGuid guid);

    Option<Transform> GetItemTransform(ShortGuid guid);

    /// <summary>The lowest cell that the thing would cover where it is now.</summary>
    Option<GridPosition> GetItemCurrentMinGridPosition(ShortGuid guid, IGridItemConfig gridItemConfig, GridRotation gridRotation);

    void SnapItemToGridPosition(ShortGuid guid, GridPosition gridPosition, IGridItemConfig gridItemConfig, GridRotation gridRotation);

    void AnimateToItemRotation(ShortGuid guid, GridRotation gridRotation);

    void AnimateFailedRotation(ShortGuid guid, GridRotateDirection direction);

    void InteractWithItem(ShortGuid guid);

    Task PlayItemSpawnEffect(ShortGuid guid, CancellationToken ct);

    void PlayItemRemoveEffect(ShortGuid guid);

    /// <summary>The lowest corner of a cell.</summary>
    Vector3 GridToWorldPosition(GridPosition gridPosition);

    void UpdateGridColliders(IEnumerable<GridBox> colliderBoxes);

    /// <summary>Marks exactly these cells, as free or as blocked.</summary>
    void UpdatePlacementIndicators(IEnumerable<(GridPosition Position, bool IsFree)> indicators);

    void AnimatePresetItemAppear(ShortGuid guid);

    Task ActivateCloseUpCamera(ShortGuid guid, CancellationToken ct);

    Option<IWaypointableItem> GetWaypointTargetForItem(ShortGuid guid);

    void AnimateSectionSpend(IGridSectionConfig config, int particleCount, int remainingCostAfterSpend);

    void AnimateSectionToReadyToSpendState(IGridSectionConfig config);

    void AnimateSectionToSpendingState(IGridSectionConfig config);

    void AnimateSectionToInsufficientState(IGridSectionConfig config);

    void AnimateSectionToDefaultState(IGridSectionConfig config);

    TimeSpan GetSpendIntervalAfterIteration(int iterationCount);

    int GetSpendAmountAfterIteration(int iterationCount);
}
