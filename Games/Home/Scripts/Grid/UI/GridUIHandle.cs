namespace Quandrel.Home.Grid;

using System.Numerics;
using Quandrel.Application.Items;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Utils;
using R3;

/// <summary>The screen that lies over the home and takes all touches that are meant for what stands there.</summary>
public sealed class GridUIHandle(
    IGridEngine gridEngine,
    ICameraController cameraController,
    Observable<Option<(IItemConfig Config, Transform Item)>> tooltipItem,
    ReadOnlyReactiveProperty<bool> hasPickedUpAnItem,
    ReadOnlyReactiveProperty<Vector2> visibleScrollRectPortion,
    ReadOnlyReactiveProperty<Vector2> forcedScrollPosition,
    ReadOnlyReactiveProperty<int> currentSoftCurrencyAmount,
    ReadOnlyReactiveProperty<bool> isInBuilderMode,
    Observable<Option<bool>> dragItemStatus,
    Observable<Option<Vector2Int>> temporaryDragItemScreenPosition,
    GridUIHandle.ICallbacks callbacks) : UIHandle
{
    public override string AddressableKey => "Home/GridUI";

    public override bool IsBlockingLowerUI => false;

    public IGridEngine GridEngine { get; } = gridEngine;
    public ICameraController CameraController { get; } = cameraController;

    /// <summary>What the info bubble tells of, and where it stands.</summary>
    public Observable<Option<(IItemConfig Config, Transform Item)>> TooltipItem { get; } = tooltipItem;

    public ReadOnlyReactiveProperty<bool> HasPickedUpAnItem { get; } = hasPickedUpAnItem;
    public ReadOnlyReactiveProperty<Vector2> VisibleScrollRectPortion { get; } = visibleScrollRectPortion;
    public ReadOnlyReactiveProperty<Vector2> ForcedScrollPosition { get; } = forcedScrollPosition;
    public ReadOnlyReactiveProperty<int> CurrentSoftCurrencyAmount { get; } = currentSoftCurrencyAmount;
    public ReadOnlyReactiveProperty<bool> IsInBuilderMode { get; } = isInBuilderMode;

    /// <summary>Whether what is being dragged fits; absent while nothing is.</summary>
    public Observable<Option<bool>> DragItemStatus { get; } = dragItemStatus;

    /// <summary>Where something from the drawer hangs on the pointer.</summary>
    public Observable<Option<Vector2Int>> TemporaryDragItemScreenPosition { get; } = temporaryDragItemScreenPosition;

    /// <summary>What was let go had no room, and is back where it came from.</summary>
    public Observable<Unit> ItemRefused { get; init; } = Observable.Empty<Unit>();

    public ICallbacks Callbacks { get; } = callbacks;

    /// <summary>What the player does on the screen.</summary>
    public interface ICallbacks
    {
        void OnPointerDown(Vector2Int screenPosition);

        void OnPointerUp(Vector2Int screenPosition);

        void OnDrag(Vector2Int screenPosition);

        void OnScrollPositionChanged(Vector2 scrollPosition);

        void OnRotateItemLeft();

        void OnRotateItemRight();

        void OnInteract();
    }
}
