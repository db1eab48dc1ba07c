/*
 * Checks when GameFlowController sends a player home and when it lets him go there by himself.
 * Each case writes a save as JSON, with coins, one piece of state and the steps already taken, and
 * answers the remote switch with hasHub. The two results are compared as a pair, since a player
 * may be sent home without being free to go.
 */
namespace Quandrel.Tests.Application.GameFlow;

using Quandrel.Application.FirebaseSDK;
using Quandrel.Application.GameFlow;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using Quandrel.Tests.Application.SaveState;
using Quandrel.Tests.Shared;
using Quandrel.Utils;
using Xunit;

public sealed class GameFlowTests
{
    private const string Chest = """ "ChestUnlocks": { "ChestUnlockSlots": [{ "Data": { "Config": "default" } }] } """;
    private const string Games = """ "HasBuiltEnoughGridSectionAtHomeToAccessGames": true """;
    private const string House = """ "HasBuiltEnoughGridSectionAtHomeToAccessTheHouse": true """;

    /// <summary>
    /// The amounts sit on both sides of a limit: 149 coins are too few for a chest and 150 are
    /// enough, and an expansion priced at 300 needs 300, not 299. With the hub, 150 coins suffice
    /// even without a chest slot.
    /// </summary>
    [Theory]
    [InlineData(false, 149, Chest, "", false, false)]
    [InlineData(false, 150, Chest, "", true, false)]
    [InlineData(false, 500, """ "ChestUnlocks": {} """, "", false, false)]
    [InlineData(false, 299, """ "PriceOfCheapestExpansion": 300 """, Games, false, false)]
    [InlineData(false, 300, """ "PriceOfCheapestExpansion": 300 """, Games, true, false)]
    [InlineData(false, 90_000, Chest, Games, false, false)]
    [InlineData(false, 90_000, """ "PriceOfCheapestExpansion": 300 """, Games + "," + House, false, true)]
    [InlineData(true, 149, Chest, "", false, false)]
    [InlineData(true, 150, """ "ChestUnlocks": {} """, "", true, false)]
    [InlineData(true, 150, Chest, """ "HasSeenGameHubFirstPhase": true """, true, false)]
    [InlineData(true, 150, Chest, """ "HasSeenGameHubFirstPhase": true, "HasSeenGameHubSecondPhase": true """, false, true)]
    public void A_new_player_is_sent_home_when_there_is_something_to_build(
        bool hasHub, int coins, string state, string steps, bool shouldReturn, bool isAllowed)
    {
        using var world = new World();
        // The steps go inside the first-time record and may be empty; the state follows a comma at
        // the top level, so it must hold a member.
        var save = new SaveStateController(
            new MemoryFile($$"""{ "SoftCurrency": {{coins}}, "FirstTimeUserExperienceSaveState": { {{steps}} }, {{state}} }"""), default);
        var remote = Blank.Of<IRemoteConfigController>(("GetBooleanValue", () => hasHub ? new Option<bool>(true) : default));
        var home = Blank.Of<IGameInfoProvider>(("GetGameInfo", static () => Blank.Of<IGameInfo>().ToOption()));
        var flow = new GameFlowController(save, remote, home);
        Assert.Equal((shouldReturn, isAllowed), (flow.ShouldReturnHome, flow.IsPlayerAllowedHome));
        Assert.False(new GameFlowController(save, remote, Blank.Of<IGameInfoProvider>()).ShouldReturnHome, "There is no home to go to.");
        Assert.Equal(0, world.Log.Errors);
    }
}
