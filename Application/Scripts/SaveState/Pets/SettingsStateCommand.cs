namespace Quandrel.Application.SaveState.Pets;

using Quandrel.Application.SaveState.Settings;

/// <summary>The base of changes of the settings, which start switched on.</summary>
public abstract class SettingsStateCommand : RecordSaveStateCommand<SettingsSaveState>
{
    protected sealed override ref SettingsSaveState? Member(ApplicationSaveState saveState) => ref saveState.SettingsSaveState;

    protected sealed override SettingsSaveState Create() => new() { HasHapticsEnabled = true, HasSoundsEnabled = true };
}
