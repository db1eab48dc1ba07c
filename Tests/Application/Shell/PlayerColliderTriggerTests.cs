/*
 * Drives a trigger pad and a tagged player through a stepped World and compares the booleans that
 * the pad publishes. The constructor builds both and subscribes, each test then moves the player
 * or switches the pad, and Dispose fails the test if anything was logged.
 */
namespace Quandrel.Tests.Application.Shell;

using System.Numerics;
using Quandrel.Application;
using Quandrel.Runtime;
using R3;
using Xunit;

public sealed class PlayerColliderTriggerTests : IDisposable
{
    private const int Settled = 5;
    private static readonly Vector3 Outside = new(9, 0, 0);

    private readonly World world = new();
    private readonly PlayerColliderTriggerBehaviour pad = new();
    private readonly SceneObject player = new("Player", Outside, tag: "Player") { new SphereCollider(), new Body { IsKinematic = true } };
    private readonly List<bool> heard = [];

    public PlayerColliderTriggerTests()
    {
        Scenes.Active.Add(new SceneObject("Pad") { new BoxCollider { IsTrigger = true, Size = new(2, 2, 2) }, pad });
        Scenes.Active.Add(player);
        // Skip(1) drops the value that a subscriber gets at once, so the list starts empty and
        // holds later reports alone.
        pad.IsPLayerInTrigger.Skip(1).Subscribe(heard.Add);
        world.Step(Settled);
    }

    public void Dispose()
    {
        Assert.Empty(world.Log.Entries);
        world.Dispose();
    }

    private void Move(Vector3 to)
    {
        player.Transform.Position = to;
        world.Step(Settled);
    }

    [Fact]
    public void Only_the_player_counts_and_a_step_out_and_in_within_a_frame_is_none()
    {
        Scenes.Active.Add(new SceneObject("Stone") { new SphereCollider(), new Body { IsKinematic = true } });
        world.Step(Settled);
        Assert.Empty(heard);
        Move(Vector3.Zero);
        // Exit and enter are raised by hand with no step between them. The list must still hold a
        // single true, so the pair has to cancel out before anything is published.
        var foot = player.Get<SphereCollider>()!;
        ((ITriggerExit)pad).OnTriggerExit(foot);
        ((ITriggerEnter)pad).OnTriggerEnter(foot);
        world.Step(Settled);
        Assert.Equal([true], heard);
        Move(Outside);
        Assert.Equal([true, false], heard);
    }

    [Fact]
    public void A_pad_that_opens_again_under_the_player_says_so()
    {
        Move(Vector3.Zero);
        pad.Object.SetActive(false);
        // The false is there without a step: switching the pad off reports it at once.
        Assert.Equal([true, false], heard);
        world.Step(Settled);
        pad.Object.SetActive(true);
        world.Step(Settled);
        Assert.Equal([true, false, true], heard);
    }
}
