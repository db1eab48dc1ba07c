/*
 * Writes the haptics switch into the settings record of the save; SettingsController passes it to
 * ModifyState whenever the player moves that switch.
 */
namespace Quandrel.Application.Settings;

using Quandrel.Application.SaveState.Pets;
using Quandrel.Application.SaveState.Settings;

/// <summary>Keeps whether the player wants vibrations.</summary>
public sealed class SetHapticsEnabledSaveStateCommand(bool hasHapticsEnabled) : SettingsStateCommand
{
    protected override void Execute(SettingsSaveState record) => record.HasHapticsEnabled = hasHapticsEnabled;
}
