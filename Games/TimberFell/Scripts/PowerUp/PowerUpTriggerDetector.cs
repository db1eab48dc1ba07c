namespace Quandrel.TimberFell.PowerUp;

using Quandrel.Runtime;
using R3;

/// <summary>Tells of the power-ups that its object walks into.</summary>
public sealed class PowerUpTriggerDetector : Component
{
    private readonly Subject<IPowerUp> _detectedPowerUp = new();

    public Observable<IPowerUp> DetectedPowerUp => _detectedPowerUp;

    public void Detect(IPowerUp powerUp) => _detectedPowerUp.OnNext(powerUp);
}
