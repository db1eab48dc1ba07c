/*
 * Hands the canyon's builder and its arcade entry to their registries under one shared key, SCENE,
 * so both must keep using the same constant.
 */
namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Registers the canyon, and its toy in the arcade's tree.</summary>
public sealed class RailFrenzyContent : Content
{
    public const string SCENE = "RailFrenzy/Canyon";

    public override void Register()
    {
        Assets.RegisterScene(SCENE, CanyonScene.Build);
        // The initializer sets HasOwnEnd before Register runs; the static lambda can capture
        // nothing from here.
        new ArcadeGame(SCENE, "Rail Frenzy", new(static () => new("Rail Frenzy")
        {
            new SceneObject("Engine", Vector3.Zero, new(0, 128, 0), 1.05f) { Railway.Engine.Drawn() },
        })) { HasOwnEnd = true }.Register();
    }
}
