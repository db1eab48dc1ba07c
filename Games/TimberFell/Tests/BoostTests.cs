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
        Assert.Equal(start.AddSeconds(60), office.Record.SpeedUpEndDate);
        Assert.Equal(TimeSpan.FromSeconds(50), office.Boosts.SpeedUpDuration.CurrentValue.GetOrElse(default));

        office.Now = start.AddSeconds(100);
        office.Boosts.ActivateSpeedUp();
        Assert.Equal(start.AddSeconds(130), office.Record.SpeedUpEndDate);
        Assert.False(office.Boosts.StrengthUpDuration.CurrentValue.HasValue);
    }

    [Fact]
    public void A_boost_loses_nothing_between_two_levels()
    {
        using var office = new Office();
        var start = office.Now;
        office.Boosts.ActivateSpeedUp();
        office.Now = start.AddSeconds(10);
        office.Boosts.SetHeld(true);
        office.Now = start.AddSeconds(55);
        office.Boosts.SetHeld(false);
        Assert.Equal(start.AddSeconds(75), office.Record.SpeedUpEndDate);
        Assert.True(office.Record.StrengthUpEndDate < start);
    }

    [Fact]
    public void A_boost_rests_while_a_window_covers_the_wood_also_one_that_begins_there()
    {
        using var office = new Office();
        var start = office.Now;
        office.Boosts.ActivateSpeedUp();
        office.Now = start.AddSeconds(10);
        using (office.Boosts.Rest())
        {
            office.Now = start.AddSeconds(40);
            Assert.Equal(start.AddSeconds(10), office.Boosts.BoostTime);
            office.Boosts.ActivateStrengthUp();
            office.Now = start.AddSeconds(50);
        }

        Assert.Equal(start.AddSeconds(70), office.Record.SpeedUpEndDate);
        Assert.True(office.Record.StrengthUpEndDate > office.Now);
    }
}
