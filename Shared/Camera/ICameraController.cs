namespace Quandrel.Shared.Camera;

using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>A camera on the stack; it leaves the stack when the handle is disposed.</summary>
public interface IPushedCameraHandle : IDisposable
{
    VirtualCamera Camera { get; }
}

/// <summary>Chooses the live shot of the running game: the camera pushed last and still held is the one shown.</summary>
public interface ICameraController
{
    void SetupFromCurrentScene();

    /// <summary>What the picture is taken with; absent without a camera engine in the scene.</summary>
    Option<OutputCamera> EngineCamera { get; }

    Task WaitForBlending(CancellationToken ct);

    /// <summary>Replaces the camera that was applied last.</summary>
    void ApplyCamera(VirtualCamera camera);

    /// <summary>Shows or hides layers, given as bits.</summary>
    void SetCullingMask(int layerIndex, bool isEnabled);

    IPushedCameraHandle PushCamera(VirtualCamera camera);
}
