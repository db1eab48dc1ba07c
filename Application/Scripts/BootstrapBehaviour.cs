/*
 * Plays the loading screen's first transition, waits until files are free and then loads the
 * application scene, strictly in that order and tied to this component's lifetime.
 */
namespace Quandrel.Application;

using Quandrel.Application.LoadingScreen;
using Quandrel.Application.SaveNotices;
using Quandrel.Runtime;

/// <summary>The start of everything: shows the loading screen, then brings in the application behind it.</summary>
public sealed class BootstrapBehaviour : Component
{
    private const string APPLICATION_SCENE = "Application";

    public required LoadingScreenBehaviour _loadingScreenBehaviour;

    protected override void OnStarted() => Start(DestroyToken).Forget();

    private async Task Start(CancellationToken ct)
    {
        await _loadingScreenBehaviour.PlayInitialTransition(ct);
        await FilesInUse.WaitUntilFree(ct);
        // A load that fails is shown to the player; one cancelled by the component's end raises no
        // notice.
        try { await Scenes.Load(APPLICATION_SCENE, ct); }
        catch (Exception error) when (!ct.IsCancellationRequested) { FailureNotice.Show(error); }
    }
}
