/*
 * Completes its tasks at once and gives a default link; its one piece of state is IsInitialized,
 * false until Initialize is called and true from then on.
 */
namespace Quandrel.Desktop;

using Quandrel.Application.Platform;

/// <summary>Knows of no link and forgets every event.</summary>
public sealed class SilentSocialService : ISocialService
{
    public bool IsInitialized { get; private set; }

    public Task Initialize()
    {
        IsInitialized = true;
        return Task.CompletedTask;
    }

    public void ActivateApp() { }

    public Task<SocialLink> FetchDeferredLink() => Task.FromResult<SocialLink>(default);

    public void LogAppEvent(string name, IReadOnlyDictionary<string, object>? parameters) { }
}
