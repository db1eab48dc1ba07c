namespace Quandrel.Playtest;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>The smallest game there can be: a bell to ring, which remembers how often. Only a play-through registers it.</summary>
public sealed class BellContext : GameContext
{
    public static readonly GameId GAME_ID = new("The Bell");

    public override GameId GameId => GAME_ID;

    public override string DisplayName => "The Bell";

    public override string ShortCode => "tb";

    protected override void InstallContextBindings(Bindings bindings) => bindings.BindSingle<BellController>();
}
