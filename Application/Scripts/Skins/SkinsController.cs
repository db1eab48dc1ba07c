namespace Quandrel.Application.Skins;

using Quandrel.Application.SaveState;
using Quandrel.Application.Skins.SaveState;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Keeps the chosen skin in the save, and lets every figure of the player that is built wear it.</summary>
public sealed class SkinsController(ISaveStateController saveStateController) : ISkinsController, IInitializable
{
    public string CurrentSkin =>
        saveStateController.GetCurrentState().HatsSaveState.FlatMap(static record => record.CurrentSkin).GetOrElse(PlayerSkin.Default);

    public void Initialize() => PlayerSkin.Current.Choose(CurrentSkin);

    public void SetSkinUsed(string skin)
    {
        saveStateController.ModifyState(new SetCurrentSkinCommand(skin), SerializationTime.NextFrame);
        PlayerSkin.Current.Choose(skin);
    }
}
