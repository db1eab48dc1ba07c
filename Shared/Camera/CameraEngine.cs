/*
 * Passes the stack's requests on to the camera brain: it lowers the live camera, waits until
 * blending ends and switches layers of the output.
 */
namespace Quandrel.Shared.Camera;

using Quandrel.Runtime;

/// <summary>Sits on a root object of a game's scene and reaches its camera brain.</summary>
public sealed class CameraEngine : Component, ICameraEngine
{
    public required CameraBrain _virtualCameraBrain;

    public OutputCamera? EngineCamera => _virtualCameraBrain.Output;

    public void ResetActiveCameraPriority()
    {
        var live = _virtualCameraBrain.LiveCamera;
        if (live != null) live.Priority = 0;
    }

    public Task WaitForBlending(CancellationToken ct) => Wait.Until(() => !_virtualCameraBrain.IsBlending, ct);

    /// <summary>
    /// Takes bits, not a layer's number: 8 turns 7 into 15 when enabled, and 15 back into 7 when
    /// not.
    /// </summary>
    public void SetCullingMask(int mask, bool isEnabled)
    {
        var output = _virtualCameraBrain.Output;
        output.CullingMask = isEnabled ? output.CullingMask | mask : output.CullingMask & ~mask;
    }
}
