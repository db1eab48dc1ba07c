namespace Quandrel.BargeBrawl.SaveState;

using Quandrel.Application.SaveState;
using Quandrel.Utils;

/// <summary>Reads the game's record.</summary>
public static class BargeBrawlSaveStateExtensions
{
    /// <summary>Absent until the first level is won or lost.</summary>
    public static Option<IBargeBrawlSaveState> GetGameSaveState(this ISaveStateController saveStateController) =>
        saveStateController.GetCurrentState()[BargeBrawlConstants.GAME_ID]
            .FlatMap(static record => record.As<BargeBrawlSaveState, IBargeBrawlSaveState>());
}
