using System.Numerics;
using Quandrel.Runtime;

/// <summary>Draws the particles of its object to a place, as long as that is near enough.</summary>
public sealed class ParticleAttractor : Component
{
    public Transform? destination;
    public float distanceNeeded = .5f;

    private Particles? myParticleSystem;

    protected override void OnCreated()
    {
        myParticleSystem = Get<Particles>();
        if (myParticleSystem != null) return;
        Log.Info("No particle system attached to particle attractor script");
        Enabled = false;
    }

    protected override void OnUpdate()
    {
        bool isNear = destination is { } place && place.Object != null && Vector3.Distance(Transform.Position, place.Position) <= distanceNeeded;
        myParticleSystem!.Attractor = isNear ? destination : null;
    }
}
