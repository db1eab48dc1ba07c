/*
 * Registers the flume scene's builder and an arcade game under the same scene name, whose toy is a
 * player figure sliding on a leaf above rippling water.
 */
namespace Quandrel.Sliding;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>A flume, many leaves, and its toy on the arcade's shelf.</summary>
public sealed class SlideContent : Content
{
    public const string SCENE = "Slide";

    public override void Register()
    {
        Assets.RegisterScene(SCENE, FlumeScene.Build);
        new ArcadeGame(SCENE, "Leaf Slide", new(Toy)).Register();
    }

    private static SceneObject Toy()
    {
        var rider = Figure.Create(Outfit.Player);
        rider.Add(new ClipPlayer(FigureClips.Slide) { PlaysAtOnce = true });
        // Counted from the leaf, whose child he becomes: its tilt, turn and size apply to him too,
        // so .06 up comes to about .04.
        rider.Transform.LocalPosition = new(0, .06f, -.12f);
        return new("Leaf Slide")
        {
            new SceneObject("Water", scale: .7f) { Waves.Ripple.Drawn() },
            new SceneObject("Leaf", new Vector3(0, .18f, 0), new(-8, 205, 4), .68f) { Autumn.LeafBoat.Drawn(Palette.Yellow, 0xFFF0A8), rider },
        };
    }
}
