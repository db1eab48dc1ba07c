namespace Quandrel.Shared.Scenes;

/// <summary>A loaded game scene; it is unloaded when the handle is disposed.</summary>
public interface ISceneHandle : IDisposable, IAsyncDisposable;

/// <summary>Loads the scene of the running game beside the application's.</summary>
public interface IScenesController
{
    Task<ISceneHandle> LoadScene(string addressableKey, CancellationToken ct);
}
