/*
 * Checks that PlaysToUs turns a figure within its parent, so that the walker keeps its heading
 * while the face stays in view.
 */
namespace Quandrel.Tests.Shared.Heroes;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Xunit;

public sealed class PlaysToUsTests : IDisposable
{
    private readonly World world = new();

    public void Dispose() => world.Dispose();

    /// <summary>Whichever way somebody goes, his face can be seen; and who looks at us anyhow isn't turned.</summary>
    [Theory, InlineData(0), InlineData(30), InlineData(-45), InlineData(180), InlineData(150)]
    public void Nobody_shows_us_only_his_back(float heading)
    {
        var stage = new SceneObject("Stage") { new PlaysToUs(), PlainFigure.Create(Outfit.Player) };
        Scenes.Active.Add(new SceneObject("Camera", new Vector3(0, 8, -10), new(38, 0, 0)) { new OutputCamera() });
        Scenes.Active.Add(new SceneObject("Walker", angles: new(0, heading, 0)) { stage });
        world.Step(90);
        // The camera looks towards positive z, so a neck Z near 1 would show only his back.
        Assert.InRange(stage.FindDeep("Neck")!.Transform.Forward.Z, -1.01f, .2f);
        // An angle of exactly 0 means untouched, as expected at 180 and 150.
        Assert.Equal(MathF.Abs(heading) > 90, stage.Transform.LocalAngles.Y == 0);
    }
}
