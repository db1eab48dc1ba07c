/*
 * Checks how speed boosts add up, by setting the clock of an Office by hand between activations.
 */
namespace Quandrel.Tests.Games.TimberFell;

using Quandrel.Utils;
using Xunit;

public sealed class BoostTests
{
    [Fact]
    public void A_boost_that_still_runs_is_lengthened_and_a_new_one_starts_now()
    {
        using var office = new Office();
        var start = office.Now;
        office.Boosts.ActivateSpeedUp();
        office.Now = start.AddSeconds(10);
        office.Boosts.ActivateSpeedUp();
        // Two boosts of 30 seconds join to 60 from the start, of which 10 have passed. At 100 the
        // boost is over, so the next ends at 130.
        Assert.Equal(start.AddSeconds(60), office.Record.SpeedUpEndDate);
        Assert.Equal(TimeSpan.FromSeconds(50), office.Boosts.SpeedUpDuration.CurrentValue.GetOrElse(default));

        office.Now = start.AddSeconds(100);
        office.Boosts.ActivateSpeedUp();
        Assert.Equal(start.AddSeconds(130), office.Record.SpeedUpEndDate);
        Assert.False(office.Boosts.StrengthUpDuration.CurrentValue.HasValue);
    }
}
