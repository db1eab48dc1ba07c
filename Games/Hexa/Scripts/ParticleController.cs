namespace Hexa;

using Quandrel.Runtime;

/// <summary>Sends what is paid on its way, and tells of each unit that arrives.</summary>
public sealed class ParticleController : Component
{
    /// <summary>Those on the same object, unless told otherwise.</summary>
    public Particles? particles;

    /// <summary>Where they fly.</summary>
    public required Transform particleAtractor;

    public void EmitParticle()
    {
        if (particles != null) particles.Emit(1);
    }

    protected override void OnCreated()
    {
        if (particles == null) particles = Object.Require<Particles>();
        particles.Attractor = particleAtractor;
        particles.Arrived += Arrive;
    }

    /// <summary>For developers: E sends one that nobody has paid.</summary>
    protected override void OnUpdate()
    {
        if (Quandrel.Shared.DeveloperKeys.IsPressed(Key.E)) EmitParticle();
    }

    private void Arrive()
    {
        Log.Info("collided with " + particleAtractor.Object);
        if (GameManager.Exists(out var game)) game.CheckResource();
    }
}
