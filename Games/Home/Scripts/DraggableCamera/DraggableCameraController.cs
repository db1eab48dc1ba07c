namespace Quandrel.Home.DraggableCamera;

using System.Numerics;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.SceneEngines;
using Quandrel.Utils;
using R3;

/// <summary>Ties what the player scrolls on the grid's screen to the camera above the home.</summary>
public sealed class DraggableCameraController(
    ISceneEnginesController sceneEnginesController, ICameraController cameraController, IGridController gridController)
    : IDraggableCameraController, IInitializable, IDisposable
{
    private static readonly Vector2 VisiblePortion = new(0.2f, 0.3f);

    private readonly ISceneEnginesController _sceneEnginesController = sceneEnginesController;
    private readonly ICameraController _cameraController = cameraController;
    private readonly IGridController _gridController = gridController;
    private readonly CompositeDisposable _compositeDisposable = [];
    private Option<IDraggableCameraEngine> _engine;

    private Option<IDraggableCameraEngine> Engine =>
        _engine.HasValue ? _engine : _engine = _sceneEnginesController.GetEngineAtSceneRoot<IDraggableCameraEngine>();

    public void Initialize() => _gridController.GridUIScrollPosition.Subscribe(position =>
    {
        foreach (var engine in Engine) engine.SetNormalizedScrollPosition(position);
    }).AddTo(_compositeDisposable);

    public void Setup() => _gridController.SetVisibleGridUIScrollPortion(VisiblePortion);

    public Option<IPushedCameraHandle> PushDraggableCamera(Vector3 initialTarget) => Engine.Map(engine =>
    {
        Show(engine, engine.GetNormalizedScrollPositionForWorldPosition(initialTarget));
        return engine.PushDragGroundCamera(_cameraController);
    });

    public void FitView()
    {
        foreach (var engine in Engine) Show(engine, _gridController.GridUIScrollPosition.CurrentValue);
    }

    public void Dispose() => _compositeDisposable.Dispose();

    private void Show(IDraggableCameraEngine engine, Vector2 position)
    {
        _gridController.SetVisibleGridUIScrollPortion(engine.VisiblePortion);
        _gridController.SetGridUIScrollPosition(position);
    }
}
