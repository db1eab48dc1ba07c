/*
 * Writes the sounds switch into the settings record of the save; SettingsController passes it to
 * ModifyState whenever the switch moves.
 */
namespace Quandrel.Application.Settings;

using Quandrel.Application.SaveState.Pets;
using Quandrel.Application.SaveState.Settings;

/// <summary>Keeps whether the player wants sounds.</summary>
public sealed class SetSoundsEnabledSaveStateCommand(bool hasSoundsEnabled) : SettingsStateCommand
{
    protected override void Execute(SettingsSaveState record) => record.HasSoundsEnabled = hasSoundsEnabled;
}
