/*
 * Carries what the dressing screen needs: the hats and skins to offer, those worn now, and the
 * controllers it asks while loading. The choice travels back through ICallbacks once the close
 * button has been clicked.
 */
namespace Quandrel.Shared.PlayerCharacter.Customization;

using Quandrel.Application.Hats;
using Quandrel.Application.SaveState;
using Quandrel.Application.UI;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>The screen where the character is dressed.</summary>
public sealed class PlayerCharacterCustomizationUIHandle(
    IReadOnlyReactiveCollection<HatId> unlockedHats,
    IReadOnlyReactiveCollection<string> unlockedSkins,
    Option<HatId> currentHatId,
    string currentSkinId,
    IHatsController hatsController,
    ISaveStateController saveStateController,
    PlayerCharacterCustomizationUIHandle.ICallbacks callbacks) : UIHandle
{
    /// <summary>Is told what was chosen.</summary>
    public interface ICallbacks
    {
        /// <summary>
        /// An empty hat means a bare head. An empty skin means that none was selected, not that the
        /// present one should be taken off.
        /// </summary>
        void OnClose(Option<HatId> equippedHatId, Option<string> equippedSkinId);
    }

    public override string AddressableKey => "PlayerCharacterCustomizationUI";
    public override bool IsBlockingLowerUI => true;

    public IReadOnlyReactiveCollection<HatId> UnlockedHats { get; } = unlockedHats;
    public IReadOnlyReactiveCollection<string> UnlockedSkins { get; } = unlockedSkins;
    public Option<HatId> CurrentHatId { get; } = currentHatId;
    /// <summary>
    /// May name a skin that is not among UnlockedSkins; the screen then starts without a preview
    /// character.
    /// </summary>
    public string CurrentSkinId { get; } = currentSkinId;
    public IHatsController HatsController { get; } = hatsController;
    public ISaveStateController SaveStateController { get; } = saveStateController;
    public ICallbacks Callbacks { get; } = callbacks;
}
