/*
 * Tests dragging the camera over the ground, in a bare world with an output camera and a
 * DraggedView but no board. Drag presses and moves the simulated finger frame by frame, and Ground
 * tells which point of the land lies under a pixel.
 */
namespace Quandrel.Tests.Games.VillageFuse;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.VillageFuse.Content;
using Xunit;

public sealed class DraggedViewTests : IDisposable
{
    private static readonly Vector2 Middle = new(540, 960);

    private readonly World world = new();
    private readonly DraggedView view;

    public DraggedViewTests()
    {
        GameView.Resize(1080, 1920);
        var output = new OutputCamera();
        world.Scenes.Active.Add(new SceneObject("Eyes") { output, new CameraBrain { Output = output } });
        world.Scenes.Active.Add(DraggedView.Build(60, 20, 30, default, out view));
        view.High = new(3, 20);
        world.Step(2);
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void The_ground_follows_the_finger_as_far_as_the_land_goes()
    {
        var under = Ground(Middle);
        Drag(new(-300, 0));
        world.Step(60);
        // The land that was under the middle should now lie 300 pixels further left, still under
        // the finger, give or take half a unit.
        Assert.InRange(Ground(Middle - new Vector2(300, 0)).X - under.X, -.5f, .5f);
        Assert.True(view.IsDragging);
        Input.Hands.Release();
        Drag(new(-500, 0));
        Drag(new(-500, 0));
        // Two more long drags would go past the limit, so the view stops at exactly High.X.
        Assert.Equal(3, view.Transform.Position.X);
    }

    [Fact]
    public void A_tap_moves_nothing_nor_does_a_drag_while_something_else_is_carried()
    {
        // About 11 pixels in all, too short to count as a drag.
        Drag(new(8, 8));
        Assert.Equal((Vector3.Zero, false), (view.Transform.Position, view.IsDragging));
        Input.Hands.Release();
        view.Enabled = false;
        Drag(new(-300, 0));
        Assert.Equal(Vector3.Zero, view.Transform.Position);
    }

    private static Vector3 Ground(Vector2 point)
    {
        var ray = Stage.Current.ScreenRay(point);
        return ray.At(ray.ToHeight(0)!.Value);
    }

    private void Drag(Vector2 way)
    {
        Input.Hands.Press(Middle);
        world.Step();
        for (int i = 1; i <= 10; i++)
        {
            // Ten equal steps, one per frame; the finger stays down, so the caller releases it.
            Input.Hands.Move(Middle + way * i / 10);
            world.Step();
        }
    }
}
