/*
 * Keeps the pushed cameras in a list and gives them priorities from 1 upwards, anew after each
 * push and pop. Disposing a handle leads back to PopCamera, and ApplyCamera uses the same path for
 * the one camera it holds itself. The engine comes from SetupFromCurrentScene; without one,
 * cameras are still numbered, but the calls meant for it do nothing.
 */
namespace Quandrel.Shared.Camera;

using Quandrel.Runtime;
using Quandrel.Shared.SceneEngines;
using Quandrel.Utils;

/// <summary>Numbers the priorities of the cameras on its stack, the latest highest.</summary>
public sealed class CameraController(ISceneEnginesController sceneEnginesController) : ICameraController
{
    private readonly List<PushedCameraHandle> _stack = [];
    private Option<ICameraEngine> _cameraEngine;
    private Option<IPushedCameraHandle> _lastApplyCameraHandle;

    public Option<OutputCamera> EngineCamera => _cameraEngine.Map(static engine => engine.EngineCamera);

    /// <summary>
    /// Swaps only the engine: the stack stays, and nothing is renumbered until the next push or
    /// pop.
    /// </summary>
    public void SetupFromCurrentScene() => _cameraEngine = sceneEnginesController.GetEngineAtSceneRoot<ICameraEngine>();

    public Task WaitForBlending(CancellationToken ct) => _cameraEngine.Match(engine => engine.WaitForBlending(ct), static () => Task.CompletedTask);

    public void ApplyCamera(VirtualCamera camera)
    {
        foreach (var last in _lastApplyCameraHandle) last.Dispose();
        _lastApplyCameraHandle = PushCamera(camera).ToOption();
    }

    public void SetCullingMask(int layerIndex, bool isEnabled)
    {
        foreach (var engine in _cameraEngine) engine.SetCullingMask(layerIndex, isEnabled);
    }

    public IPushedCameraHandle PushCamera(VirtualCamera camera)
    {
        var handle = new PushedCameraHandle(camera, this);
        _stack.Add(handle);
        Renumber();
        return handle;
    }

    private void PopCamera(PushedCameraHandle handle)
    {
        // A handle disposed twice is ignored the second time.
        if (!_stack.Remove(handle)) return;
        // Comes before the renumbering, so that a camera pushed twice gets its priority back from
        // the handle that remains.
        handle.Camera.Priority = 0;
        Renumber();
    }

    private void Renumber()
    {
        // The live camera may not be on the stack, so it is set to 0 first; if it is on it, the
        // loop below numbers it again.
        foreach (var engine in _cameraEngine)
            if (engine.IsAlive()) engine.ResetActiveCameraPriority();
        for (int i = 0; i < _stack.Count; i++) _stack[i].Camera.Priority = i + 1;
    }

    private sealed class PushedCameraHandle(VirtualCamera camera, CameraController cameraController) : IPushedCameraHandle
    {
        public VirtualCamera Camera { get; } = camera;

        public void Dispose() => cameraController.PopCamera(this);
    }
}
