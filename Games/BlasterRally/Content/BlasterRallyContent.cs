/*
 * Makes the alley known to the runtime: Register stores the scene's builder under a key, then
 * registers an arcade game under the same key.
 */
namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>Registers the bowling alley, and its toy in the arcade's tree.</summary>
public sealed class BlasterRallyContent : Content
{
    /// <summary>
    /// Scene and arcade entry both use this key, so the two stay matched when it changes.
    /// </summary>
    public const string SCENE = "BlasterRally/Alley";

    public override void Register()
    {
        Assets.RegisterScene(SCENE, AlleyScene.Build);
        new ArcadeGame(SCENE, "Blaster Rally", new(static () => new("Blaster Rally")
        {
            new SceneObject("Pin", new Vector3(.12f, 0, .2f)) { Alley.HitPin.Drawn(Lanes.Colours[Lanes.Own]) },
            new SceneObject("Ball", new Vector3(-.36f, .35f, -.4f)) { Alley.Ball.Drawn(Lanes.Colours[Lanes.Own]) },
        })).Register();
    }
}
