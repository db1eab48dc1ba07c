namespace Quandrel.Application.Stats.SaveState;

using Quandrel.Application.GameInitialization;
using Quandrel.Application.SaveState.Stats;

/// <summary>Counts one more entry into a game, under its text as given.</summary>
public sealed class IncreaseEnteredGameCountStatsCommand(GameId gameId) : StatsSaveStateCommand
{
    protected override void Execute(StatsSaveState record)
    {
        var counts = record.StartedGameCount ??= [];
        foreach (string text in gameId.Value) counts[text] = counts.GetValueOrDefault(text) + 1;
    }
}
