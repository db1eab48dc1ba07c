/*
 * Checks that a Coat on a figure changes the look of the renderers below it. The figure holds a
 * shirt and, one level deeper, eyes with colours of their own. After each change Drawn gathers the
 * stage anew and returns the single copy of a mesh in a given pass, whose colours and extras are
 * compared.
 */
namespace Quandrel.Tests.Runtime.Drawing;

using System.Numerics;
using Quandrel.Runtime;
using Xunit;

public sealed class CoatTests : IDisposable
{
    private static readonly Mesh Shirt = Part("Shirt"), Eyes = Part("Eyes");

    private readonly World world = new();
    private readonly DrawList list = new();
    private readonly Coat coat = new();
    /// <summary>
    /// Just the first tint belongs to the body, so a coat's colour must leave the second one green.
    /// </summary>
    private readonly MeshRenderer shirt = new() { Mesh = Shirt, Colour = 0x0000FF, SecondColour = 0x00FF00, Coated = Tints.First };
    private readonly MeshRenderer eyes = new() { Mesh = Eyes, Colour = 0x111111 };
    private readonly SceneObject figure;

    public CoatTests()
    {
        Stage.Current.Camera = new(new(0, 0, -10), Quaternion.Identity);
        figure = new("Figure") { coat, new SceneObject("Rig") { shirt, new SceneObject("Head") { eyes } } };
        Scenes.Active.Add(figure);
    }

    public void Dispose() => world.Dispose();

    private static Mesh Part(string name) =>
        new(name, [new() { Position = new(-.5f) }, new() { Position = new(.5f) }, new() { Position = new(.5f, -.5f, 0) }], [0, 1, 2]);

    /// <summary>
    /// Fails unless the mesh is drawn exactly once in that pass, so a bare call is a check in
    /// itself.
    /// </summary>
    private MeshCopy Drawn(Mesh mesh, DrawPass pass = DrawPass.Solid)
    {
        Stage.Current.Gather(list);
        return Assert.Single(list.Groups.Where(group => group.Mesh == mesh && group.Pass == pass).SelectMany(group => group.Copies.ToArray()));
    }

    [Fact]
    public void Its_colour_paints_only_the_tints_that_belong_to_the_body()
    {
        coat.Colour = 0xFF0000;
        Assert.Equal<Rgba>([0xFF0000, 0x00FF00, 0x111111], [Drawn(Shirt).First, Drawn(Shirt).Second, Drawn(Eyes).First]);

        coat.Colour = null;
        Assert.Equal((Rgba)0x0000FF, Drawn(Shirt).First);
    }

    [Fact]
    public void Cover_flash_and_fading_go_over_every_part()
    {
        eyes.Material.Cover = new(0, 0, 255, 128);
        (coat.Cover, coat.Flash) = (new(255, 0, 0, 128), .6f);
        // A flash of .6 arrives as a byte: .6 * 255 = 153.
        Assert.Equal((new Rgba(255, 0, 0, 128), 153), (Drawn(Shirt).Cover, Drawn(Shirt).Extra.G));
        var both = Drawn(Eyes).Cover;
        // The coat's half-clear red goes over the eyes' own half-clear blue. Red therefore
        // prevails, blue remains, and two layers of 128 cover about three quarters, which is 191
        // of 255.
        Assert.True(both.R > both.B && both.B > 60 && both.A > 180, $"{both}");

        eyes.Opacity = coat.Opacity = .5f;
        Assert.Equal(128, Drawn(Shirt, DrawPass.Clear).Extra.R);
        // Opacities multiply: the shirt has .5 from the coat, or 128, and the eyes .5 * .5 = .25,
        // or 64.
        Assert.Equal(64, Drawn(Eyes, DrawPass.Clear).Extra.R);
    }

    [Fact]
    public void One_line_runs_around_all_parts_and_each_covers_the_lines_of_the_others()
    {
        (coat.OutlineWidth, coat.OutlineColour) = (6, 0xFFEE00);
        foreach (var part in (Mesh[])[Shirt, Eyes])
        {
            Assert.Equal((Rgba)0xFFEE00, Drawn(part, DrawPass.Outline).Cover);
            Drawn(part, DrawPass.Marked);
        }
    }

    [Fact]
    public void Whatever_comes_below_wears_it_and_what_leaves_takes_it_off()
    {
        coat.Flash = 1;
        Assert.Equal(255, Drawn(Eyes).Extra.G);

        var inner = new Coat { Flash = .2f };
        eyes.Object.Add(inner);
        Assert.Equal(51, Drawn(Eyes).Extra.G);      // the nearest counts
        inner.Enabled = false;
        Assert.Equal(255, Drawn(Eyes).Extra.G);

        // Without a parent the head is still drawn, but no coat is above it any more; back under
        // the figure it wears the outer one again, as the inner one is off.
        eyes.Object.SetParent(null);
        Assert.Equal(0, Drawn(Eyes).Extra.G);
        eyes.Object.SetParent(figure);
        Assert.Equal(255, Drawn(Eyes).Extra.G);

        coat.Remove();
        world.Step();
        Assert.Equal(0, Drawn(Eyes).Extra.G);
    }
}
