namespace Quandrel.Application.Haptics;

/// <summary>Short vibrations of the device, if the player wants them.</summary>
public interface IHapticsController
{
    void SetHapticsEnabled(bool isEnabled);

    void LightFeedback();

    void MediumFeedback();

    void HeavyFeedback();
}
