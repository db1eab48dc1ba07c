/*
 * Checks the words on the screen after a loss. Show opens a screen through the real IUIController
 * and lets 30 frames pass, after which the test finds the root in the scene and reads its labels.
 * The content must be registered first, which the constructor does for each case, and Dispose ends
 * the services.
 */
namespace Quandrel.Tests.Games.PileDelve;

using Quandrel.Application.UI;
using Quandrel.PileDelve;
using Quandrel.PileDelve.Content;
using Quandrel.PileDelve.UI;
using Quandrel.Runtime;
using Quandrel.Shared.MultiplyRewardsByAd;
using Quandrel.Tests.Application.Platform;
using Quandrel.Tests.Shared;
using Xunit;

public sealed class ResultScreenTests : IDisposable
{
    private readonly PlayerServices services = new();

    public ResultScreenTests() => new PileDelveContent().Register();

    public void Dispose() => services.Dispose();

    /// <summary>
    /// One ring left has a wording of its own, and a fire that went out is blamed before holding on
    /// too long.
    /// </summary>
    [Theory]
    [InlineData(1, false, 6, "6 rings to go!", "Spikes! You held on too long.")]
    [InlineData(2, true, 1, "Just one more ring!", "Spikes! Your fire had gone out.")]
    public void A_loss_says_how_near_it_was_and_what_went_wrong(int boosts, bool isBurntOut, int left, string distance, string hint)
    {
        Show(new GameOverUIHandle(static _ => Task.CompletedTask, new(boosts, 0, isBurntOut), left));
        var root = Scenes.Find<GameOverUIRoot>()!;
        Assert.Equal(distance, root._distanceText.Text);
        // Only the beginning is compared, so advice may follow it.
        Assert.StartsWith(hint, root._hintText.Text, StringComparison.Ordinal);
    }

    private void Show<T>(T screen) where T : UIHandle
    {
        // The task is not awaited: the test goes on while the screen is open, and the frames have
        // to be stepped from here.
        services.Get<IUIController>().ShowUI(screen, default).Forget();
        services.World.Step(30);
    }
}
