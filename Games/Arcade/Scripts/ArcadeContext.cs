namespace Quandrel.Arcade;

using Quandrel.Application.GameInitialization;
using Quandrel.Arcade.Cheats;
using Quandrel.Runtime;

/// <summary>The door to all the small games that are nothing but scenes.</summary>
public sealed class ArcadeContext : GameContext
{
    public override GameId GameId => new("arcade");

    public override string DisplayName => "Arcade";

    public override string ShortCode => "ar";

    protected override void InstallContextBindings(Bindings bindings)
    {
        bindings.BindSingle<ArcadeController>();
        bindings.Install<ArcadeCheatsInstaller>();
    }
}
