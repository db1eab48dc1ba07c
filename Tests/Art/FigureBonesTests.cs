/*
 * Lets a figure go limp in a simulated world and checks that it holds together, settles and can be
 * used again. FigureBones.Add prepares the figure once, and LetGo then switches it between limp
 * and normal. xUnit makes a new instance, and so a new world, for each size and test.
 */
namespace Quandrel.Tests.Art;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Xunit;

public sealed class FigureBonesTests : IDisposable
{
    private readonly World world = new();

    public void Dispose() => world.Dispose();

    /// <summary>Let go in a leap, at speed, small and large: it stays in one piece, falls on the ground and comes to rest.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2.5f)]
    public void A_limp_figure_keeps_its_limbs_and_comes_to_rest(float size)
    {
        Scenes.Active.Add(new SceneObject("Floor", new Vector3(0, -.5f, 0), layer: Layers.Ground) { new BoxCollider { Size = new(200, 1, 200) } });
        var figure = Figure.Create(Outfit.Guest(1));
        figure.Transform.LocalPosition = new(0, 1, 0);
        figure.Transform.LocalScale = new(size);
        figure.Add(new ClipPlayer(FigureClips.Run) { PlaysAtOnce = true });
        FigureBones.Add(figure);
        Scenes.Active.Add(figure);
        world.Step(20);
        // The figure has run for 20 frames and is in mid-stride; the clip must stop now, or it
        // would go on posing the limbs.
        figure.Get<ClipPlayer>()!.Enabled = false;
        string[] limbs = ["Head", "Arm.L", "Arm.R", "Leg.L", "Leg.R"];
        // Taken before the figure is let go, as the positions that the joints must keep. They are
        // in the figure's own space, so the tolerance of .06 grows with its size.
        var seats = limbs.Select(Seat).ToArray();

        FigureBones.LetGo(figure);
        foreach (var body in figure.GetAllInChildren<Body>()) (body.Velocity, body.Spin) = (new(0, 3, 12), new(6, 0, 1));
        for (int i = 0; i < 480; i++)
        {
            world.Step();
            for (int limb = 0; limb < limbs.Length; limb++)
                Assert.True(
                    Vector3.Distance(Seat(limbs[limb]), seats[limb]) < .06f,
                    $"{limbs[limb]} is {Vector3.Distance(Seat(limbs[limb]), seats[limb])} off after {i} frames");
        }

        Assert.True(figure.Transform.Position.Z > 2, $"{figure.Transform.Position}");
        var tips = limbs.Select(Tip).ToArray();
        // The tips are compared with one fixed set for a further second, not frame by frame, so a
        // slow creep adds up and is noticed. This distance is in world units, hence the factor of
        // size.
        for (int i = 0; i < 60; i++)
        {
            world.Step();
            for (int limb = 0; limb < limbs.Length; limb++)
                Assert.True(Vector3.Distance(Tip(limbs[limb]), tips[limb]) < .01f * size, $"{limbs[limb]} still moves");
        }

        Assert.Empty(world.Log.Entries);

        // The point lies off the joint, so a limb that only turns about its joint is seen to move
        // as well.
        Vector3 Tip(string limb) => figure.FindDeep(limb)!.Transform.ToWorld(new(.1f, .2f, .1f));

        // Where its joint is, seen from the trunk.
        Vector3 Seat(string limb) => figure.Transform.ToLocal(figure.FindDeep(limb)!.Transform.Position);
    }

    [Fact]
    public void Whoever_gets_up_again_can_be_touched_as_before()
    {
        var figure = Figure.Create(Outfit.Guest(1));
        var own = new CapsuleCollider { Radius = .3f, Height = 1 };
        figure.Add(own);
        FigureBones.Add(figure);
        Scenes.Active.Add(figure);
        // The second round proves that getting up leaves the figure ready to be let go again.
        // While it is limp its own capsule and those of the limbs are enabled; afterwards only its
        // own is.
        for (int i = 0; i < 2; i++)
        {
            FigureBones.LetGo(figure);
            Assert.All(figure.GetAllInChildren<Collider>(), static collider => Assert.True(collider.Enabled));
            FigureBones.LetGo(figure, isLimp: false);
            Assert.Equal([own], figure.GetAllInChildren<Collider>().Where(static collider => collider.Enabled));
        }
    }
}
