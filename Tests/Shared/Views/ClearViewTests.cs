/*
 * Puts a figure on the line between the camera and a point at head height, steps the world and
 * reads the opacity of the figure's renderers. Hero is a delegate over a local variable, so
 * setting that to null takes her away while the view is running.
 */
namespace Quandrel.Tests.Shared.Views;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Xunit;

public sealed class ClearViewTests : IDisposable
{
    private readonly World world = new();

    public void Dispose() => world.Dispose();

    /// <summary>His ears hide her, his feet don't: of the feet alone, nobody wants to see anything.</summary>
    [Fact]
    public void Who_hides_her_with_his_head_grows_pale_wholly_and_never_vanishes()
    {
        var inTheWay = Figure.Create(Outfit.Player, "Guest");
        inTheWay.Transform.Position = new(0, 0, -3);
        Vector3? hero = new(0, Figure.Height * .9f, 0);
        Scenes.Active.Add(new SceneObject("Camera", new Vector3(0, Figure.Height * .9f, -12)) { new OutputCamera() });
        Scenes.Active.Add(inTheWay);
        Scenes.Active.Add(new SceneObject("View") { new ClearView { Hero = () => hero, Things = () => [inTheWay] } });
        var looks = inTheWay.GetAllInChildren<MeshRenderer>();

        world.Step(20);
        // Asked of the feet too, though they are off the line of sight: the figure fades as one.
        Assert.All(looks, static look => Assert.InRange(look.Opacity, .1f, .5f));

        hero = null;
        world.Step(60);
        Assert.All(looks, static look => Assert.Equal(1, look.Opacity));
    }
}
