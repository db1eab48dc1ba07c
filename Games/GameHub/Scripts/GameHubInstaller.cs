/*
 * Fills the container for the hub in one pass: installers of shared services come first, then the
 * hub's own controllers and helpers, then the providers of its configs. Nothing is run here;
 * classes such as GameRoomController state what they need in their constructors and depend on
 * these bindings for it.
 */
namespace Quandrel.GameHub;

using Quandrel.GameHub.Analytics;
using Quandrel.GameHub.GameRoom;
using Quandrel.GameHub.House;
using Quandrel.GameHub.House.Chests;
using Quandrel.GameHub.Social;
using Quandrel.GameHub.Sounds;
using Quandrel.GameHub.Tutorial;
using Quandrel.GameHub.UI;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.SceneEngines;
using Quandrel.Shared.Scenes;
using Quandrel.Shared.WaypointGuide;

/// <summary>Binds the hub's services.</summary>
public sealed class GameHubInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        // These installers bring in whole groups of bindings, so a service from one of them needs
        // no line of its own below.
        bindings.Install<ScenesInstaller>();
        bindings.Install<SceneEnginesInstaller>();
        bindings.Install<JoystickInstaller>();
        bindings.Install<CameraInstaller>();
        bindings.Install<PlayerCharacterInstaller>();
        bindings.Install<WaypointGuideInstaller>();
        bindings.BindSingle<GameHubController>();
        bindings.BindSingle<GameHubUIController>();
        bindings.BindSingle<HouseVisit>();
        bindings.BindSingle<HouseScreens>();
        bindings.BindSingle<HouseExits>();
        bindings.BindSingle<Houses>();
        bindings.BindSingle<RoomPurchases>();
        bindings.BindSingle<HubLevelUps>();
        // GameRoomController takes HubSounds in its constructor and could not be built without
        // this binding.
        bindings.BindSingle<HubSounds>();
        bindings.BindSingle<GameHubAnalyticsController>();
        bindings.BindSingle<VisitorController>();
        bindings.BindSingle<GameHubChestsController>();
        bindings.BindSingle<TutorialController>();
        // One instance matters here: the current room, the tooltip blockers and the pending play
        // request live in its fields, and a second instance would not see them.
        bindings.BindSingle<GameRoomController>();
        bindings.BindSingle<SocialController>();
        bindings.BindSingle<HouseConfig.Provider>();
        bindings.BindSingle<SocialConfig.Provider>();
        bindings.BindSingle<SoundsConfig.Provider>();
    }
}
