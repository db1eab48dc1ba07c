/*
 * Registers the grid's controllers and its item config loader through BindSingle, one call for
 * each, so a further grid service needs its own line here.
 */
namespace Quandrel.Home.Grid;

using Quandrel.Runtime;

/// <summary>Binds the grid.</summary>
public sealed class GridInstaller : Installer
{
    public override void InstallBindings(Bindings bindings)
    {
        bindings.BindSingle<GridController>();
        bindings.BindSingle<GridSectionCollisionController>();
        bindings.BindSingle<GridItemConfigLoader>();
        bindings.BindSingle<GridAnalyticsController>();
    }
}
