namespace Quandrel.Tests.Games.RampartRaise;

using System.Numerics;
using Quandrel.RampartRaise.Content;
using Quandrel.Runtime;
using Xunit;

public sealed class BattleViewTests : IDisposable
{
    private static readonly Vector2 View = new(540, 960);

    private readonly World world = new() { Random = new(5) };

    public BattleViewTests()
    {
        GameView.Resize((int)View.X, (int)View.Y);
        Content.RegisterAll(typeof(RampartRaiseContent).Assembly);
    }

    public void Dispose() => world.Dispose();

    /// <summary>Whichever way the camera looks at a field, there is as much to see on his left as on his right.</summary>
    [Theory]
    [InlineData("RampartRaise/Atoll 1")]
    [InlineData("RampartRaise/Harbour 1")]
    public void The_hero_stands_in_the_middle(string scene)
    {
        var loading = Scenes.Load(scene);
        world.Step(60);
        Assert.True(loading.IsCompletedSuccessfully);
        var seen = Stage.Current.ScreenPoint(Scenes.FindTagged("Player")!.Transform.Position);
        Assert.InRange(seen.X / View.X, .46f, .54f);
    }
}
