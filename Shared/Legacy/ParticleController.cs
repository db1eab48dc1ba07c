namespace Home;

using Quandrel.Runtime;
using Quandrel.Shared;

/// <summary>Lets pieces that are handed over fly to whoever takes them: moved to where a piece stood, it sends one particle from there.</summary>
public sealed class ParticleController : Component
{
    /// <summary>Those on the same object, unless told otherwise.</summary>
    public Particles? particles;

    /// <summary>A piece has reached its taker.</summary>
    public event Action? Arrived;

    public void EmitParticle()
    {
        if (particles != null) particles.Emit(1);
    }

    protected override void OnCreated()
    {
        if (particles == null) particles = Object.Require<Particles>();
        particles.Arrived += Arrive;
    }

    /// <summary>For developers: E sends one that nobody has handed over.</summary>
    protected override void OnUpdate()
    {
        if (DeveloperKeys.IsPressed(Key.E)) EmitParticle();
    }

    private void Arrive()
    {
        Log.Info("collided with " + particles!.Attractor!.Object);
        Arrived?.Invoke();
    }
}
