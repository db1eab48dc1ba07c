/*
 * Checks that coins stop at int.MaxValue instead of running over. The save begins 5 short of it,
 * so the first prize of 9 would go 4 too far; the second then meets a purse that is already full,
 * because both commands act on the same save in turn.
 */
namespace Quandrel.Tests.Games.TitanDash;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState;
using Quandrel.Tests.Application.Platform;
using Quandrel.TitanDash.SaveState;
using Quandrel.Utils;
using Xunit;

public sealed class PurseTests
{
    [Fact]
    public void A_full_purse_stays_full()
    {
        GameId game = new("titandash");
        using var services = new PlayerServices($$"""{"GameSaveStates":{"titandash":{"Coins":{{int.MaxValue - 5}} } } }""");
        foreach (ISaveStateCommand prize in (ISaveStateCommand[])[new TitanDashLevelCompleteCommand(game, 9),
            new TitanDashWinScreenAdRewardedCommand(game, 9)])
        {
            services.Get<ISaveStateController>().ModifyState(prize, SerializationTime.Never);
            Assert.True(services.Save[game].FlatMap(static record => record.As<TitanDashSaveState, TitanDashSaveState>())
                .Exists(static record => record.Coins == int.MaxValue));
        }
    }
}
