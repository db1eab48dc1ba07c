namespace Quandrel.Shared.PlayerCharacter.Customization;

/// <summary>Lets the player choose the character's hat and skin.</summary>
public interface IPlayerCharacterCustomizationController
{
    /// <summary>Ends when the screen has closed.</summary>
    Task ShowPlayerCustomizationUI(bool areThereHatNotifications, CancellationToken ct);
}
