/*
 * Gathers the bindings of the shared services and of the game's own parts, and adds the two
 * controllers that drive it: FuseSprintController repeats runs, and GameplayController plays a
 * single one for it.
 */
namespace Quandrel.FuseSprint;

using Quandrel.FuseSprint.Character;
using Quandrel.FuseSprint.Cheats;
using Quandrel.FuseSprint.FuseSprintAnalytics;
using Quandrel.FuseSprint.Gameplay;
using Quandrel.FuseSprint.Levels;
using Quandrel.Runtime;
using Quandrel.Shared.Camera;
using Quandrel.Shared.Rounds;

/// <summary>Binds the game's services.</summary>
public sealed class FuseSprintInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.Install<FuseSprintCheatsInstaller>();
        bindings.Install<RoundInstaller>();
        bindings.Install<CameraInstaller>();
        bindings.Install<CharacterInstaller>();
        bindings.Install<LevelInstaller>();
        bindings.Install<FuseSprintAnalyticsInstaller>();
        bindings.BindSingle<FuseSprintController>();
        bindings.BindSingle<GameplayController>();
    }
}
