namespace Quandrel.TimberFell;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>A lumberjack walks through a wood: fell trees, carry their logs to the mill, come back stronger.</summary>
public sealed class TimberFellContext : GameContext
{
    public override GameId GameId => new(TimberFellConstants.GAME_ID);

    public override string DisplayName => TimberFellConstants.MENU_GAME_NAME;

    public override string ShortCode => "tf";

    public override bool HasBoosts => true;

    public override string AboutTask => "Each gate you open is a level";

    protected override void InstallContextBindings(Bindings bindings) => bindings.Install<TimberFellInstaller>();
}
