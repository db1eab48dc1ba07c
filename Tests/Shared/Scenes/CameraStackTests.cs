/*
 * Pushes and releases cameras in a small scene and reads the outcome from the priorities that
 * CameraController writes. The constructor registers a scene built around the fields, so the test
 * holds the very cameras being ranked. That scene has to be loaded and active before
 * SetupFromCurrentScene, and the pushes follow.
 */
namespace Quandrel.Tests.Shared.Scenes;

using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.SceneEngines;
using Quandrel.Shared.Scenes;
using Xunit;

public sealed class CameraStackTests : IDisposable
{
    private readonly World world = new();
    private readonly VirtualCamera own = new() { Priority = 10 }, a = new(), b = new(), c = new();
    private readonly OutputCamera output = new() { CullingMask = 0xFF };
    private readonly CameraController cameras;
    private readonly ScenesController scenes;

    public CameraStackTests()
    {
        var engines = new SceneEnginesController();
        (cameras, scenes) = (new(engines), new(engines));
        Assets.RegisterScene("Game", () =>
        {
            var brain = new CameraBrain { Output = output };
            return [new("Shots")
            {
                new SceneObject("Own") { own }, new SceneObject("A") { a }, new SceneObject("B") { b }, new SceneObject("C") { c }
            },
                new("Camera") { output, brain, new CameraEngine { _virtualCameraBrain = brain } }];
        });
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void The_shot_pushed_last_and_still_held_is_shown()
    {
        var loading = scenes.LoadScene("Game", default);
        world.Step(2);
        Assert.Equal("Game", Scenes.Active.Name);
        cameras.SetupFromCurrentScene();
        cameras.PushCamera(a);
        var second = cameras.PushCamera(b);
        cameras.PushCamera(c);
        // Own gives up its starting 10 for 0, and each push ranks one above the push before it.
        Assert.Equal((0, 1, 2, 3), (own.Priority, a.Priority, b.Priority, c.Priority));
        second.Dispose();
        // Disposing the same handle twice must change nothing more: b drops to 0 once, and c
        // closes the gap from 3 to 2.
        second.Dispose();
        Assert.Equal((1, 0, 2), (a.Priority, b.Priority, c.Priority));

        cameras.ApplyCamera(own);
        // b goes above c, which holds 2, and so gets 3; own, applied just before, is back at 0.
        cameras.ApplyCamera(b);
        Assert.Equal((0, 1, 3, 2), (own.Priority, a.Priority, b.Priority, c.Priority));
        // Clears bits 3 and 5 and leaves the rest: 0xFF becomes 0xD7.
        cameras.SetCullingMask(0b101000, false);
        Assert.Equal(0xFF & ~0b101000, output.CullingMask);

        loading.Result.Dispose();
        world.Step(2);
        Assert.DoesNotContain(Scenes.Loaded, static scene => scene.Name == "Game");
        Assert.Empty(world.Log.Entries);
    }
}
