namespace Quandrel.Application.Settings;

/// <summary>The player's switches for sounds and vibrations, and the screen that holds them.</summary>
public interface ISettingsController
{
    /// <summary>Brings the services in line with the stored switches.</summary>
    void ApplyCurrentSettings();

    /// <summary>Ends when the player has closed the screen.</summary>
    Task ShowSettingsUI(CancellationToken ct);

    void SetHapticsEnabled(bool enabled);

    void SetSoundsEnabled(bool enabled);

    bool AreHapticsEnabled { get; }

    bool AreSoundsEnabled { get; }
}
