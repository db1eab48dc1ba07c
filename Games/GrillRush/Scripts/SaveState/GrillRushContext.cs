/*
 * Describes the game to the application and installs its bindings. Its id is the same constant
 * that the save commands and readers use, so the game and its record stay matched.
 */
namespace Quandrel.GrillRush.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>A burger restaurant that grows from one table to eleven.</summary>
public sealed class GrillRushContext : GameContext
{
    public override GameId GameId => GrillRushGameIdConstant.GAME_ID;

    public override string DisplayName => "Grill Rush";

    public override string ShortCode => "gq";

    public override bool CountsStars => true;

    public override bool HasBoosts => true;

    public override string AboutTask => "What you build brings <sprite name=\"Star\">";

    protected override void InstallContextBindings(Bindings bindings) => bindings.Install<GrillRushInstaller>();
}
