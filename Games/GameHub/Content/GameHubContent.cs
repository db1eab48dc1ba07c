/*
 * Ties the string keys of the hub's scene, configs and screens to what provides them, in a single
 * pass through Register.
 */
namespace Quandrel.GameHub.Content;

using Quandrel.Runtime;

/// <summary>Registers all that the hub shows.</summary>
public sealed class GameHubContent : Content
{
    /// <summary>
    /// The compiler doesn't check the keys: whoever renames one has to change it wherever it is
    /// asked for.
    /// </summary>
    public override void Register()
    {
        Assets.RegisterScene("GameHub/GameHub", HubScene.Build);
        Assets.Register("GameHub/HouseConfig", HubConfigs.House);
        Assets.Register("GameHub/SocialConfig", HubConfigs.Social);
        Assets.Register("GameHub/Sounds", HubConfigs.Sounds);
        Assets.Register("GameHub/GameHubUI", HudScreens.Hud);
        Assets.Register("GameHub/LeaveHubUI", HudScreens.Leave);
        Assets.Register("GameHub/VisitorCalloutUI", HudScreens.Callout);
        Assets.Register("GameHub/VisitingSocialPlayerUI", HudScreens.Visiting);
        Assets.Register("GameHub/TutorialMessageOverlayUI", HudScreens.TutorialMessage);
        Assets.Register("GameHub/TutorialCompleteMessageUI", HudScreens.TutorialComplete);
        Assets.Register("GameHub/GameRoomTooltipOverlayUI", RoomScreens.Tooltips);
        Assets.Register("GameHub/GameSelectionUI", RoomScreens.Picker);
        // Overlay is handed over as a method and not called, so registering builds no bubbles yet;
        // List below likewise.
        Assets.Register("GameHub/ChestSlotOverlayUI", ChestScreens.Overlay);
        Assets.Register("GameHub/SocialPlayerListUI", FriendScreens.List);
    }
}
