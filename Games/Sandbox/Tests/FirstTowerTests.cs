namespace Quandrel.Tests.Games.Sandbox;

using System.Numerics;
using Quandrel.Runtime;
using SandBox;
using SandBox.Content;
using Xunit;

/// <summary>On the real island, with the press having eaten all the sand.</summary>
public sealed class FirstTowerTests : IDisposable
{
    private readonly World world = new() { Random = new(3) };

    public FirstTowerTests() => Worker.RunsAtOnce = true;

    public void Dispose()
    {
        Worker.RunsAtOnce = false;
        Assert.Equal(0, world.Log.Errors);
        world.Dispose();
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(.5f, .5f)]
    [InlineData(-.6f, .4f)]
    public void Who_brings_bricks_only_is_led_to_sand_and_never_shut_in(float x, float z)
    {
        new SandboxContent().Register();
        var loading = Scenes.Load(SandboxContent.SCENE);
        world.Step(2);
        Scenes.Active = loading.Result;
        world.Step(60);
        Give(Kinds.SAND, 12);
        var sand = ItemInventoryMenu.Instance!.GetBlockInvetoryButton(Kinds.SAND)!;
        for (int i = 0; i < 12; i++) sand.DecreaseAmount(removeFromPack: true);
        Give(Kinds.BRICK, 4);
        world.Step(60);
        var site = Scenes.FindAll<Construction>().Find(static site => site.ID == Sites.First)!;
        var player = PlayerController.Instance!;
        var middle = site.Transform.Position;
        player.Transform.Position = middle + new Vector3(x, 0, z);
        world.Step(3 * 60);
        Assert.Equal(4, site.buildBlocks.Count);
        Assert.Equal("Sand for the tower 0/4", Text());

        player.Enabled = false;     // no stick, no steps
        for (int i = 0; i < 90; i++)
        {
            player.Object.Require<Body>().Velocity = new(0, player.Object.Require<Body>().Velocity.Y, -player.moveSpeed);
            world.Step();
        }

        Assert.True(Vector3.Distance(player.Transform.Position, middle) > 3, $"{player.Transform.Position - middle}");
    }

    private static string Text() => Scenes.Find<Lessons>()!.Text.Text;

    private static void Give(string kind, int count)
    {
        for (int i = 0; i < count; i++) GameManager.Instance!.AddBlockToInventory(kind, default, Quaternion.Identity, 1);
    }
}
