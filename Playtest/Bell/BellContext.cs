namespace Quandrel.Playtest;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;
using Quandrel.Shared.Rounds;

/// <summary>The smallest game there can be: a bell to ring, three times a level. Copy it to begin a game of your own.</summary>
public sealed class BellContext : GameContext
{
    public const string SHORT_CODE = "tb";

    public static readonly GameId GAME_ID = new("Bell");

    public override GameId GameId => GAME_ID;

    public override string DisplayName => "The Bell";

    public override string ShortCode => SHORT_CODE;

    protected override void InstallContextBindings(Bindings bindings)
    {
        bindings.Install<RoundInstaller>();
        bindings.BindSingle<BellController>();
    }
}
