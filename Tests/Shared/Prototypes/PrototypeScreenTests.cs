/*
 * Plays the coin counter and the health bars over fixed numbers of frames and checks their values
 * midway as well as at the end. A scene with a camera is prepared before each test, and afterwards
 * the log must be empty, so a warning fails a test whose own assertions passed.
 */
namespace Quandrel.Tests.Shared.Prototypes;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Xunit;

public sealed class PrototypeScreenTests : IDisposable
{
    private readonly World world = new();

    public PrototypeScreenTests() => Scenes.Active.Add(new SceneObject("Camera", position: new(0, 0, -10)) { new OutputCamera() });

    public void Dispose()
    {
        Assert.Empty(world.Log.Entries);
        world.Dispose();
    }

    [Fact]
    public void Coins_count_one_by_one_as_they_arrive_and_can_be_spent()
    {
        List<int> news = [];
        GenericCoinUI.OnCoinCountChanged += news.Add;
        Scenes.Active.Add(PrototypeScreens.Coins(4));
        world.Step(10);
        Assert.Equal([4], news);
        GenericCoinUI.Instance!.AddCoinFromWorld(Vector3.Zero, 3, .3f, .1f, 0);
        // After 58 frames the coins are still in flight and the count stays at 4. The next 20
        // bring them in one at a time, as 5, 6 and 7, and spending 5 leaves 2.
        world.Step(58);
        Assert.Equal(4, GenericCoinUI.Instance!.CoinCount);
        world.Step(20);
        GenericCoinUI.Instance!.ChangeCoinCount(-5);
        Assert.Equal([4, 5, 6, 7, 2], news);
        // A second counter must not stay beside the first; one frame later a single one is left.
        Scenes.Active.Add(PrototypeScreens.Coins());
        world.Step();
        Assert.Single(Scenes.FindAll<GenericCoinUI>());
    }

    [Fact]
    public void A_deadly_blow_drains_the_bar_and_then_takes_it_away()
    {
        var fighter = new SceneObject("Fighter");
        Scenes.Active.Add(fighter);
        Scenes.Active.Add(PrototypeScreens.HealthBars());
        var bar = GenericHealthBarEngine.Instance!.CreateHealthBar(fighter.Transform, 20, Rgba.White);
        bar.UpdateBar(10);
        world.Step(30);
        // The bar is made for 20, so 10 is one half. The damage slider follows more slowly: after
        // 30 frames it is halfway from 1 to 0.5, at 0.75.
        Assert.Equal(.5f, bar._slider.Value, .001f);
        Assert.Equal(.75f, bar._damageSlider.Value, .02f);
        bar.UpdateBar(15);
        // An update moves nothing by itself; the sliders set off with the next frames.
        Assert.Equal((.5f, .75f), (bar._slider.Value, bar._damageSlider.Value));
        world.Step(70);
        Assert.Equal(.75f, bar._slider.Value, .001f);
        // A value below zero is allowed and ends the bar. It is still there after 65 frames, while
        // it drains, and gone after 130.
        bar.UpdateBar(-1);
        world.Step(65);
        Assert.False(bar.IsDestroyed);
        world.Step(65);
        Assert.True(bar.IsDestroyed);
    }
}
