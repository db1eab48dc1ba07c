/*
 * Registers a scene whose objects Build yields one by one: the tower with its bell, the press
 * input, the camera, the air and the island with what grows on it. The brass hangs in the tower as
 * an object of its own, and Bell gets its transform, so a ring turns the brass while the frame
 * stands still. The tower comes before the camera, which follows its transform.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.PressInput;

/// <summary>What the game looks like: a bell on a small island.</summary>
public sealed class BellContent : Content
{
    public const string SCENE = "Bell/Bell";

    private const float BeamHeight = 2.5f;

    private static readonly Island Land = new("Bell Island", 3.4f, 4.4f);

    /// <summary>
    /// Shaped downwards from y 0, so that it turns about its top. Hung at 2.5, its rim at -1.5
    /// comes to 1.0 above the tower's origin.
    /// </summary>
    private static readonly MeshRecipe Brass = new("Bell", 1500, static () => new Shape(
        Kit.Lathe([(0, -1.5f, 0), (.7f, -1.5f, .05f), (.82f, -1.46f, .05f), (.58f, -1.05f, .3f), (.5f, -.45f, .3f), (0, -.12f, .2f)], 32)
            .Paint(0xFFB01F, 0xFFE97A),
        Kit.Cylinder(.12f, .3f, .04f, 12).At(0, -.3f, 0).Paint(Palette.WoodDark), Kit.Ball(.15f, 2).At(0, -1.56f, 0).Paint(Palette.WoodDark))
        .Gloss(.9f));

    private static readonly MeshRecipe Frame = new("Bell Frame", 900, static () => new Shape(
        Kit.Box(.26f, BeamHeight, .26f, .05f, 1).At(-1.1f, 0, 0), Kit.Box(.26f, BeamHeight, .26f, .05f, 1).At(1.1f, 0, 0),
        Kit.Box(2.9f, .24f, .34f, .05f, 1).At(0, BeamHeight, 0)).Paint(Palette.WoodDark, Palette.WoodLight));

    public override void Register() => Assets.RegisterScene(SCENE, Build);

    private static IEnumerable<SceneObject> Build()
    {
        var (hanging, source) = (new SceneObject("Brass", new Vector3(0, BeamHeight, 0)) { Brass.Drawn() }, new SoundSource());
        var tower = new SceneObject("Tower")
        {
            new Bell { _swinging = hanging.Transform, _source = source }, source, Frame.Drawn(), new ContactShade { Sides = new(3, 1.2f) }, hanging,
        };
        yield return tower;
        yield return new SceneObject("Press") { new PressInputEngine() };
        yield return SceneCamera.Build(SceneCamera.Follow(tower.Transform, pitch: 24, heading: -12, distance: 19, aim: new(0, 1.4f, 0)));
        yield return new SceneObject("Air") { new Mood() };
        foreach (var part in Land.Build()) yield return part;
        yield return Scenery.Path(.9f, Palette.Path, new(.1f, -1.5f), new(.3f, -2.4f), new(-.2f, -4));
        foreach (var (tree, x, z) in ((MeshRecipe, float, float)[])[(Nature.Pine, -2.2f, 1.2f), (Nature.Tree, 2.1f, 1.5f),
            (Nature.RoundTree, -.9f, 2.9f)])
            yield return Scenery.Tree(tree, x, z);
        // Keeps the strip in front of and beneath the bell free, where the path runs: nothing
        // grows at x .5, z 0, but it may at x .5, z 1.
        foreach (var plant in Land.Growth(7, 90, static (x, z) => MathF.Abs(x) > .8f || z > .6f)) yield return plant;
    }
}
