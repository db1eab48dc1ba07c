/*
 * Lets vibrations be asked for without knowing the device; SilentHapticsDevice ignores them all.
 */
namespace Quandrel.Application.Haptics;

/// <summary>What vibrates.</summary>
public interface IHapticsDevice
{
    void Play(HapticsStrength strength);
}
