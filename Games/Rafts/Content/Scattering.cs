/*
 * Fills the area once, at the start, with up to 200 floating things at random places. Places with
 * a collider within .8 are skipped, not tried again.
 */
namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lets many things float about already when the game begins.</summary>
internal sealed class Scattering : Component
{
    private const int Count = 200, SwimmerEach = 24;
    private const float Room = .8f;

    public required BoxCollider Area { get; init; }

    protected override void OnStarted()
    {
        var (min, max) = Area.Bounds;
        var land = new Collider[1];
        for (int i = 0; i < Count; i++)
        {
            var place = new Vector3(Dice.Range(min.X, max.X), 0, Dice.Range(min.Z, max.Z));
            if (Physics.OverlapSphere(place, Room, land) > 0) continue;
            // Numbers 0, 24 up to 192 are swimmers, nine at most; other even ones are parts, odd
            // ones kegs.
            Template template = i % SwimmerEach == 0 ? Flotsam.Swimmer : i % 2 == 0 ? Flotsam.Part : Flotsam.Keg;
            template.Create(place, Quaternion.Identity, Object);
        }
    }
}
