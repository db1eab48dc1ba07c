/*
 * Registers SeaScene.Build under the key SCENE and puts an arcade entry on the shelf that opens by
 * the same key, so both calls must go on using that constant. Scene and toy are passed as
 * functions.
 */
namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Registers the sea of the rafts, and its toy on the arcade's shelf.</summary>
public sealed class RaftsContent : Runtime.Content
{
    public const string SCENE = "Rafts/Sea";

    public override void Register()
    {
        Assets.RegisterScene(SCENE, SeaScene.Build);
        // Cannon and keg repeat X, Z and tilt of the deck under them and stand .2 higher, so
        // moving a deck means moving its load too.
        new ArcadeGame(SCENE, "Rafts", new(static () => new("Rafts", angles: new(0, 24, 0))
        {
            new SceneObject("Left", new Vector3(-.34f, .12f, -.1f), new(0, 0, 9), .72f) { Rafting.Deck.Drawn(Palette.WoodLight) },
            new SceneObject("Right", new Vector3(.42f, .12f, .05f), new(0, 8, -11), .72f) { Rafting.Deck.Drawn(Palette.WoodLight) },
            new SceneObject("Cannon", new Vector3(-.34f, .32f, -.1f), new(0, 150, 9), 1.05f)
            {
                Gunnery.Carriage.Drawn(), new SceneObject("Barrel", new Vector3(0, Gunnery.Axle, 0), new(-28, 0, 0)) { Gunnery.Barrel.Drawn() },
            },
            new SceneObject("Keg", new Vector3(.42f, .32f, .05f), new(0, 20, -11), 1.9f) { RaftMeshes.Keg.Drawn() },
        })).Register();
    }
}
