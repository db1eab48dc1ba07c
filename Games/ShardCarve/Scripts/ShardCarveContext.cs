namespace Quandrel.ExamplePrototype2;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>A town made of cake, and somebody hungry with an axe.</summary>
public sealed class ShardCarveContext : GameContext
{
    public override GameId GameId => new("shardcarve");

    public override string DisplayName => "ShardCarve";

    public override string ShortCode => "kv";

    protected override void InstallContextBindings(Bindings bindings) => bindings.Install<ShardCarveInstaller>();
}
