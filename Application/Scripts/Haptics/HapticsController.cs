namespace Quandrel.Application.Haptics;

/// <summary>Passes requests on to the device while the player's settings allow it.</summary>
public sealed class HapticsController(IHapticsDevice device) : IHapticsController
{
    private bool _isEnabled;

    public void SetHapticsEnabled(bool isEnabled) => _isEnabled = isEnabled;

    public void LightFeedback() => Play(HapticsStrength.Light);

    public void MediumFeedback() => Play(HapticsStrength.Medium);

    public void HeavyFeedback() => Play(HapticsStrength.Heavy);

    private void Play(HapticsStrength strength)
    {
        if (_isEnabled) device.Play(strength);
    }
}
