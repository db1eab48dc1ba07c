/*
 * Shows the lose and win screens of the dive and compares their texts with the result handed in.
 * Each case registers the content, lets Show put up a handle and play 30 frames, then reads the
 * fields of the root found in the scene.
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
    /// With 19 rings left and no boost the hint gives advice, but with 17 left after a boost it
    /// counts them. With 6 left it counts even without a boost.
    /// </summary>
    [Theory]
    [InlineData(false, 19, "Fall far in one go")]
    [InlineData(true, 17, "17 rings to go")]
    [InlineData(false, 6, "Only 6 more rings!")]
    [InlineData(true, 1, "Just one more ring!")]
    public void A_loss_says_what_helps_or_how_near_it_was(bool hasBoosted, int left, string hint)
    {
        Show(new GameOverUIHandle(static _ => Task.CompletedTask, hasBoosted, left));
        Assert.Contains(hint, Scenes.Find<GameOverUIRoot>()!._hintText.Text, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData(1, 0, "", "")]
    [InlineData(2, 3, "", "Touch no spikes")]
    [InlineData(0, 0, "", "Catch fire")]
    [InlineData(0, 1, "Catch fire", "Touch no spikes")]
    public void Every_star_that_was_missed_says_how_it_is_won(int boosts, int rescues, string middle, string right)
    {
        Show(new VictoryUIHandle(50, 2, Blank.Of<IExtraRewardsByAdsHandler>(("IsReadyToShow", static () => false)), new Dive(boosts, rescues), out _));
        var root = Scenes.Find<VictoryUIRoot>()!;
        // Two wishes serve three stars, as the first star is grey in no row. With 2 boosts and 3
        // rescues the middle wish is hidden and read as empty, so the right star alone is grey.
        Assert.Equal([middle, right], root._wishes.Select(static wish => wish.Object.IsActive ? wish.Text : ""));
        Assert.Equal([false, middle.Length > 0, right.Length > 0], root._stars.Select(static star => star.Grey > 0));
    }

    private void Show<T>(T screen) where T : UIHandle
    {
        services.Get<IUIController>().ShowUI(screen, default).Forget();
        services.World.Step(30);
    }
}
