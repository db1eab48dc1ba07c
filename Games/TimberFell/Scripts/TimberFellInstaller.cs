/*
 * Gathers the bindings of the whole game, and TimberFellContext installs it. The installers of the
 * shared and the game's own features come first, followed by the controller and the classes it
 * works with.
 */
namespace Quandrel.TimberFell;

using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Joystick;
using Quandrel.Shared.Rounds;
using Quandrel.Shared.WaypointGuide;
using Quandrel.TimberFell.Analytics;
using Quandrel.TimberFell.Cheats;
using Quandrel.TimberFell.Economy;
using Quandrel.TimberFell.Environment;
using Quandrel.TimberFell.Level;
using Quandrel.TimberFell.LevelTransition;
using Quandrel.TimberFell.PlayerCharacter;
using Quandrel.TimberFell.PowerUp;
using Quandrel.TimberFell.PremiumCurrencyConversion;
using Quandrel.TimberFell.Sounds;
using Quandrel.TimberFell.Trees;
using Quandrel.TimberFell.TriggerZones;
using Quandrel.TimberFell.UI;
using Quandrel.TimberFell.WoodLogs;

/// <summary>Binds the game's services.</summary>
public sealed class TimberFellInstaller : Installer
{
    /// <summary>
    /// A feature with an installer of its own has to be listed here before its services can be
    /// injected into the controllers.
    /// </summary>
    public override void InstallBindings(Bindings bindings)
    {
        bindings.Install<TimberFellCheatsInstaller>();
        bindings.Install<CameraInstaller>();
        bindings.Install<JoystickInstaller>();
        bindings.Install<WaypointGuideInstaller>();
        bindings.Install<RoundInstaller>();
        bindings.Install<EconomyInstaller>();
        bindings.Install<EnvironmentInstaller>();
        bindings.Install<LevelInstaller>();
        bindings.Install<LevelTransitionInstaller>();
        bindings.Install<PlayerCharacterInstaller>();
        bindings.Install<PowerUpInstaller>();
        bindings.Install<PremiumCurrencyConversionInstaller>();
        bindings.Install<TreeInstaller>();
        bindings.Install<TriggerZonesInstaller>();
        bindings.Install<WoodLogsInstaller>();
        // Its constructor takes the five classes bound below, from FeatureSetup to LevelReports,
        // so they must stay bound as long as it asks for them.
        bindings.BindSingle<TimberFellController>();
        bindings.BindSingle<FeatureSetup>();
        bindings.BindSingle<OverlayUIController>();
        bindings.BindSingle<LevelTask>();
        bindings.BindSingle<LevelCompletion>();
        bindings.BindSingle<LevelReports>();
        bindings.BindSingle<TimberFellAnalyticsController>();
        // The provider is bound rather than the config, because the config is loaded by key and
        // may not be there yet; SoundsConfigExtensions.Play takes an Option for that reason.
        bindings.BindSingle<SoundsConfig.Provider>();
    }
}
