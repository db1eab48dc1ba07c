/*
 * Checks that setting the level by command, here from 2 to 12, also puts the attempts from 3 back
 * to 0 and leaves the 70 coins as they were. The state is read back from the save to which the
 * controller applied the command.
 */
namespace Quandrel.Tests.Games.TitanDash;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.Tests.Application.Platform;
using Quandrel.TitanDash.SaveState;
using Quandrel.Utils;
using Xunit;

public sealed class CheatTests
{
    [Fact]
    public void A_level_that_is_jumped_to_has_not_been_tried()
    {
        GameId game = new("titandash");
        using var services = new PlayerServices("""{"GameSaveStates":{"titandash":{"Level":2,"LevelAttempts":3,"Coins":70} } }""");
        services.Get<ISaveStateController>().ModifyState(new TitanDashForceSetLevelCommand(game, 12), SerializationTime.Never);
        Assert.True(services.Save[game].FlatMap(static record => record.As<TitanDashSaveState, TitanDashSaveState>())
            .Exists(static record => record is { Level: 12, LevelAttempts: 0, Coins: 70 }));
    }
}
