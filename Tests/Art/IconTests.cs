namespace Quandrel.Tests.Art;

using Quandrel.Art;
using Xunit;

public sealed class IconTests
{
    [Fact]
    public void Texts_and_games_find_their_icons()
    {
        string[] wanted =
        [
            "PC", "Coin", "Bill", "BoostToken",
            "PileDelve", "HamletCraft", "TimberFell", "FuseSprint", "GrillRush", "TitanDash", "SplashChute", "MunchSwell", "BargeBrawl", "CritterCare",
        ];
        Assert.DoesNotContain(wanted, name => !Icons.Sheet.Has(name));
        Assert.Equal(wanted.Length, wanted.Select(name => Icons.Sheet[name]).Distinct().Count());
        Assert.Equal(Icons.Sheet["Missing"], Icons.Sheet["no such icon"]);
    }
}
