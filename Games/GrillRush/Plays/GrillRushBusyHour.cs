namespace Quandrel.Playtest;

using Quandrel.Runtime;

/// <summary>The same hour with a player who works along.</summary>
public sealed class GrillRushBusyHour : GrillRushForLong
{
    private Waiter? _waiter;

    protected override async Task WorkUntil(Player player, double time)
    {
        _waiter ??= new(player);
        while (Clock.Time < time) await _waiter.Work();
    }
}
