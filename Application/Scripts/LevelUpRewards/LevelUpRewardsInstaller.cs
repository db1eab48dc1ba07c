namespace Quandrel.Shared.LevelUpRewards;

using Quandrel.Runtime;

/// <summary>Binds the rewards of player levels.</summary>
public sealed class LevelUpRewardsInstaller : Installer
{
    public override void InstallBindings(Bindings bindings) => bindings.BindSingle<LevelUpRewardsController>();
}
