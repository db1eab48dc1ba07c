namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Belongs on a ball: fire where it has left its gun. It goes along with that, or it would burst among swimmers beside the raft.</summary>
internal sealed class MuzzleFire : Component
{
    private const float From = .1f, To = .45f, Seconds = .4f;

    protected override void OnStarted()
    {
        var place = Transform.Position;
        var gun = Scenes.FindAll<Cannon>().MinBy(gun => Vector3.DistanceSquared(gun._projectileSpawnPoint.Position, place));
        if (gun == null) return;
        var fire = new SceneObject("Fire", scale: From) { Gunnery.Flash.Airy(), new Bursting { To = To, Seconds = Seconds } };
        gun._projectileSpawnPoint.Object.Add(fire);
    }
}
