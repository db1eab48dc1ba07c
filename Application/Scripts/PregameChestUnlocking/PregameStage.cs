namespace Quandrel.Application.PregameChestUnlocking;

using Quandrel.Application.LoadingScreen;
using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Lets screens be shown on a plain backdrop before the first game begins.</summary>
public sealed class PregameStage(IUIController uiController, ILoadingScreenController loadingScreenController)
{
    public async Task Play(Func<CancellationToken, Task> act, CancellationToken ct)
    {
        using var pregame = CancellationTokenSource.CreateLinkedTokenSource(ct);
        try
        {
            var backdrop = new PregameUIHandle();
            uiController.ShowUI(backdrop, pregame.Token).Forget();
            await backdrop.WaitUntilShown(pregame.Token);
            await loadingScreenController.HideLoadingScreen(ct);
            await act(pregame.Token);
            await loadingScreenController.ShowLoadingScreen(LoadingScreenType.Primary, ct);
        }
        finally { pregame.Cancel(); }       // takes the backdrop away, however this ended
    }
}
