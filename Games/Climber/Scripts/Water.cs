/*
 * Takes whoever touches the surface out of the race: splash, death, removal of the name, then the
 * event for listeners.
 */
using System.Numerics;
using Quandrel.Runtime;

/// <summary>Whoever falls into it is lost.</summary>
public sealed class Water : Component, ITriggerEnter
{
    private const float SlowRise = .2f;

    public required Template _waterSplashEffect;

    private ClimberEngine? _engine;

    /// <summary>Also those who have fallen before.</summary>
    public event Action<Climber>? Swallowed;

    public void OnTriggerEnter(Collider other)
    {
        if (other.Object.GetInParents<Climber>() is not { } climber) return;
        _waterSplashEffect.Create(new(other.Transform.Position.X, Transform.Position.Y, 0), Quaternion.Identity);
        if (climber.IsPlayer && _engine != null) _engine.RiseSpeedMultiplier = SlowRise;
        // Does nothing for one who died in the fall, yet his name still has to go and Swallowed
        // still has to be raised.
        climber.Die();
        if (climber.MyCharacterUI != null) climber.MyCharacterUI.Object.Destroy();
        Swallowed?.Invoke(climber);
    }

    protected override void OnStarted() => _engine = Scenes.Find<ClimberEngine>();
}
