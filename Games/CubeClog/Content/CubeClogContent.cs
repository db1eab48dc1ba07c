/*
 * Makes the game known: Register ties the scene key to Rink.Build and hands the arcade a template
 * that builds the toy, three cube people in a small pyramid.
 */
namespace Quandrel.CubeClog.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Registers the rink, and its toy in the arcade's tree.</summary>
public sealed class CubeClogContent : Content
{
    public const string SCENE = "CubeClog/Rink";

    public override void Register()
    {
        Assets.RegisterScene(SCENE, Rink.Build);
        new ArcadeGame(SCENE, "Cube Clog", new(Toy)).Register();
    }

    private static SceneObject Toy()
    {
        var toy = new SceneObject("Cube Clog");
        foreach (var (x, y, colour) in ((float, float, Rgba)[])[(-.36f, 0, 0xF4483C), (.36f, 0, 0x2F8DF2), (0, .62f, 0xFFC62E)])
        {
            var body = CubeFolk.Person.Drawn(colour);
            // Turns the lower two apart: x = -.36 gives 169.2 degrees, .36 gives 190.8.
            toy.Add(new SceneObject("Person", new Vector3(x, y, 0), new(0, 180 + x * 30, 0), .8f) { body, CubeArms.Of(body) });
        }

        return toy;
    }
}
