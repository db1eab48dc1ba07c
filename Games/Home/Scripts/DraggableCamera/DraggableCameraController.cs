/*
 * Keeps the grid's scroll position and the scene's draggable camera in step. After Initialize each
 * new scroll position moves the camera. PushDraggableCamera and FitView work from the other end:
 * they set the grid's visible portion and position, and the camera follows through that same
 * subscription. Without a camera engine in the scene, all of these do nothing.
 */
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

    private readonly CompositeDisposable _compositeDisposable = [];
    private Option<IDraggableCameraEngine> _engine;

    /// <summary>
    /// Found when first needed and then kept; while there is none, the scene is asked again each
    /// time.
    /// </summary>
    private Option<IDraggableCameraEngine> Engine =>
        _engine.HasValue ? _engine : _engine = sceneEnginesController.GetEngineAtSceneRoot<IDraggableCameraEngine>();

    public void Initialize() => gridController.GridUIScrollPosition.Subscribe(position =>
    {
        foreach (var engine in Engine) engine.SetNormalizedScrollPosition(position);
    }).AddTo(_compositeDisposable);

    public void Setup() => gridController.SetVisibleGridUIScrollPortion(VisiblePortion);

    public Option<IPushedCameraHandle> PushDraggableCamera(Vector3 initialTarget) => Engine.Map(engine =>
    {
        Show(engine, engine.GetNormalizedScrollPositionForWorldPosition(initialTarget));
        return engine.PushDragGroundCamera(cameraController);
    });

    public void FitView()
    {
        foreach (var engine in Engine) Show(engine, gridController.GridUIScrollPosition.CurrentValue);
    }

    public void Dispose() => _compositeDisposable.Dispose();

    private void Show(IDraggableCameraEngine engine, Vector2 position)
    {
        // With 10 units of ground seen and a way of 30, the engine gives 10 / (10 + 30) = .25. The
        // portion is set first, so that the position meets the portion it belongs to.
        gridController.SetVisibleGridUIScrollPortion(engine.VisiblePortion);
        gridController.SetGridUIScrollPosition(position);
    }
}
