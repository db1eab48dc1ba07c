namespace Quandrel.Application.SaveState.Settings;

/// <summary>The switches of the settings screen.</summary>
public interface ISettingsSaveState
{
    bool HasHapticsEnabled { get; }
    bool HasSoundsEnabled { get; }
}
