namespace Quandrel.Home;

/// <summary>Sets up what it brings to the home, as soon as the scene stands.</summary>
public interface IHomeSceneLoadedHandler
{
    Task OnSceneLoaded(CancellationToken ct);
}
