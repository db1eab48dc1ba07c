namespace Quandrel.Application.Haptics;

/// <summary>A desktop has nothing that could vibrate.</summary>
public sealed class SilentHapticsDevice : IHapticsDevice
{
    public void Play(HapticsStrength strength) { }
}
