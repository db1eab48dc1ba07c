namespace Quandrel.Tests.Application.Chests;

using Quandrel.Application.ChestRewards;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Xunit;

public sealed class ChestProgressScreenTests
{
    /// <summary>The bar fills in a second, and a part of it stays long enough to be read; a full one makes way for its chest.</summary>
    [Theory]
    [InlineData(800, 1000, "100%", 60)]
    [InlineData(0, 500, "50%", 102)]
    public void The_bar_fills_and_the_screen_closes_by_itself(int from, int to, string share, int frames)
    {
        using var services = new ChestServices(hasScreens: true);
        var handle = new ChestProgressUIHandle(new(new(from), new(to), default), 0);
        var shown = services.Get<IUIController>().ShowUI(handle, default);
        Assert.InRange(Until(UIState.Idle), 0, 10);
        Assert.InRange(Until(UIState.Hide), frames - 4, frames + 4);
        Assert.Equal(share, Scenes.Find<ChestProgressUIRoot>()!._levelRewardAmountText.Text);
        Assert.InRange(Until(UIState.Done), 20, 30);
        Assert.True(shown.IsCompletedSuccessfully);

        int Until(UIState state)
        {
            int passed = 0;
            for (; ((IUIHandle)handle).State != state && passed < 300; passed++) services.World.Step();
            return passed;
        }
    }
}
