namespace Quandrel.Tests.Games.Sandbox;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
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
        Land();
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

    /// <summary>Over a mat below the picture it seemed to mean the sand behind it, where nothing happened.</summary>
    [Fact]
    public void An_arrow_hangs_only_over_ground_that_is_seen()
    {
        Land();
        var lessons = Scenes.Find<Lessons>()!;
        int shown = 0, hidden = 0;
        for (int x = -4; x <= 4; x += 2)
            for (int z = -4; z <= 4; z += 2)
            {
                PlayerController.Instance!.Transform.Position = Workshop.In + new Vector3(x, 4, z);
                world.Step(90);
                bool isSeen = WayOut.IsSeen(lessons.Place!.Value with { Y = Workshop.In.Y });
                if (!isSeen) hidden++;
                if (!lessons.Arrow.ActiveSelf) continue;
                shown++;
                Assert.True(isSeen, $"from {x}, {z}");
            }

        Assert.True(shown > 0 && hidden > 0, $"{shown} shown, {hidden} hidden");
    }

    private void Land()
    {
        new SandboxContent().Register();
        var loading = Scenes.Load(SandboxContent.SCENE);
        world.Step(2);
        Scenes.Active = loading.Result;
        world.Step(60);
        Give(Kinds.SAND, 12);
    }

    private static string Text() => Scenes.Find<Lessons>()!.Text.Text;

    private static void Give(string kind, int count)
    {
        for (int i = 0; i < count; i++) GameManager.Instance!.AddBlockToInventory(kind, default, Quaternion.Identity, 1);
    }
}
