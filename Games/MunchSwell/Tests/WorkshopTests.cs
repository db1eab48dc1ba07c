/*
 * Loads the workshop scene into a world of its own, then drives it with simulated keys and pointer
 * and checks positions or log entries after a number of steps. xUnit makes a new instance for each
 * test, so constructor and Dispose enclose every one.
 */
namespace Quandrel.Tests.Games.MunchSwell;

using System.Numerics;
using Quandrel.MunchSwell.Content;
using Quandrel.Runtime;
using Xunit;

public sealed class WorkshopTests : IDisposable
{
    private readonly World world = new();

    public WorkshopTests()
    {
        Content.RegisterAll(typeof(MunchSwellContent).Assembly);
        // The load is not awaited, so the steps after it have to run before a test looks for an
        // object.
        Scenes.Load(Workshop.Scene).Forget();
        world.Step(10);
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void An_eater_falls_when_he_is_let_go()
    {
        var limp = Scenes.FindObject("Limp")!;
        Assert.Equal(3, limp.Transform.Position.Y);
        Input.Hands.Hold(Key.V);
        world.Step(120);
        Input.Hands.Lift(Key.V);
        Assert.InRange(limp.Transform.Position.Y, -.1f, .1f);
    }

    [Fact]
    public void The_pointer_asks_things_for_their_size()
    {
        var place = OutputCamera.Main!.WorldToScreen(Scenes.FindObject("Cow")!.Transform.Position + new Vector3(0, .6f, 0));
        Input.Hands.Move(new(place.X, place.Y));
        world.Step(5);
        Assert.Contains(world.Log.Entries, static entry => entry.Text == "Cow: size 1.21, eaten from level 9 on");
    }
}
