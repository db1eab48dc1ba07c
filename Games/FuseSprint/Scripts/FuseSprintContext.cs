namespace Quandrel.FuseSprint;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>A row of runners shoots its way through a stadium. Equal neighbours become one, and in the end all do.</summary>
public sealed class FuseSprintContext : GameContext
{
    public override GameId GameId => new("FuseSprint");

    public override string DisplayName => "Fuse Sprint";

    public override string ShortCode => "fs";

    protected override void InstallContextBindings(Bindings bindings) => bindings.Install<FuseSprintInstaller>();
}
