/*
 * Loads a scene in a world stepped by hand, holds one key for five steps and checks that the named
 * body goes farther along Z than its row asks, with no error logged. Each row gets its own world,
 * and the content is registered before a scene is loaded.
 */
namespace Quandrel.Tests.Games.TitanDash;

using Quandrel.Runtime;
using Quandrel.TitanDash.Content;
using Xunit;

/// <summary>The scenes in which the clips of the fighters are worked on.</summary>
public sealed class FighterSceneTests : IDisposable
{
    private readonly World world = new();

    public FighterSceneTests() => Content.RegisterAll(typeof(TitanDashContent).Assembly);

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData("TitanDash/Fighter Test", "Enemy", Key.D3, 25)]
    [InlineData("TitanDash/Fighter Test", "Enemy", Key.E, 5)]
    [InlineData("TitanDash/Rag Test", "Figure", Key.Space, 5)]
    [InlineData("TitanDash/Rag Test", "Figure", Key.M, 10)]
    public void A_key_sends_a_fighter_on_his_way(string scene, string fighter, Key key, float farther)
    {
        Scenes.Load(scene).Forget();
        world.Step(10);
        var limp = Scenes.FindAll<Body>().Find(body => body.Object.Name == fighter)!;
        // Read after the first ten steps, so that whatever the body moves in them does not count.
        float from = limp.Transform.Position.Z;
        Input.Hands.Hold(key);
        world.Step(5);
        Input.Hands.Lift(key);
        world.Step(300);
        Assert.True(limp.Transform.Position.Z > from + farther, $"from {from} to {limp.Transform.Position.Z}");
        Assert.Equal(0, world.Log.Errors);
    }
}
