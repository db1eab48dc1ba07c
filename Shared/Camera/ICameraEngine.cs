namespace Quandrel.Shared.Camera;

using Quandrel.Runtime;

/// <summary>The scene side of the camera stack.</summary>
public interface ICameraEngine
{
    OutputCamera? EngineCamera { get; }

    void ResetActiveCameraPriority();

    Task WaitForBlending(CancellationToken ct);

    /// <summary>Shows or hides layers, given as bits.</summary>
    void SetCullingMask(int mask, bool isEnabled);
}
