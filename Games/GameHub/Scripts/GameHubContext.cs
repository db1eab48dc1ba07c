/*
 * Presents the hub to the application as a game like others, with its id, names and short code,
 * and leaves the wiring of its services to GameHubInstaller.
 */
namespace Quandrel.GameHub;

using Quandrel.Application.GameInitialization;
using Quandrel.GameHub.House;
using Quandrel.Runtime;

/// <summary>A doll's house whose rooms are the player's games.</summary>
public sealed class GameHubContext : GameContext
{
    public override GameId GameId => CommonGameIds.GAME_HUB;

    public override string DisplayName => "Game Hub";

    public override string NameOnDoor => Houses.OwnHouseName;

    public override string ShortCode => "gh";

    protected override void InstallContextBindings(Bindings bindings) => bindings.Install<GameHubInstaller>();
}
