namespace Quandrel.Application.Hats.SaveState;

using Quandrel.Application.SaveState.Hats;
using Quandrel.Utils;

/// <summary>Stores which hat the player wears, if any.</summary>
public sealed class SetCurrentHatCommand(Option<HatId> hatId) : HatsSaveStateCommand
{
    protected override void Execute(HatsSaveState record) => record.CurrentHat = hatId.FlatMap(static hat => hat.Value).GetOrElse(null);
}
