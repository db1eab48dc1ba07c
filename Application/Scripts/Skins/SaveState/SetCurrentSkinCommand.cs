namespace Quandrel.Application.Skins.SaveState;

using Quandrel.Application.SaveState.Hats;

/// <summary>Stores which skin the player wears.</summary>
public sealed class SetCurrentSkinCommand(string skin) : HatsSaveStateCommand
{
    protected override void Execute(HatsSaveState record) => record.CurrentSkin = skin;
}
