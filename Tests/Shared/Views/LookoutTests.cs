/*
 * Moves a hero behind and before a tree and reads how Lookout changes the opacity of its crown.
 * Seen from the camera at z = -10, the tree at z = 0 stands before Hidden, z = 2, but not before
 * Free, z = -2.
 */
namespace Quandrel.Tests.Shared.Views;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Xunit;

public sealed class LookoutTests : IDisposable
{
    private const float Hidden = 2, Free = -2;

    private readonly World world = new();

    public void Dispose() => world.Dispose();

    /// <summary>Nor does it flicker while he walks along it.</summary>
    [Fact]
    public void What_hides_the_hero_grows_pale_and_comes_back_whole()
    {
        var crown = Play.Ball.Drawn();
        var tree = new SceneObject("Tree") { crown };
        var hero = new SceneObject("Hero", new Vector3(0, 0, Hidden), tag: "Player");
        var lookout = new Lookout { Hiding = [(tree.Transform, [crown])] };
        Scenes.Active.Add(new SceneObject("Camera", new Vector3(0, 8, -10), new(38, 0, 0)) { new OutputCamera() });
        foreach (var thing in new[] { hero, tree, new SceneObject("View") { lookout } }) Scenes.Active.Add(thing);

        world.Step(10);
        Assert.InRange(crown.Opacity, .1f, .5f);
        for (int i = 0; i < 30; i++)
        {
            // Each place lasts three frames, too short for the crown to come back, so it has to
            // stay pale through the 90 steps.
            hero.Transform.Position = new(0, 0, i % 2 == 0 ? Free : Hidden);
            world.Step(3);
            Assert.InRange(crown.Opacity, .1f, .5f);
        }

        hero.Transform.Position = new(0, 0, Free);
        world.Step(30);
        Assert.Equal(1, crown.Opacity);

        hero.Transform.Position = new(0, 0, Hidden);
        world.Step(10);
        // Disabling restores the crown at once; no step follows before the check.
        lookout.Enabled = false;
        Assert.Equal(1, crown.Opacity);
    }
}
