/*
 * Looks up the icons that texts and games ask for in the one icon sheet, and checks that an
 * unknown name gets the Missing icon.
 */
namespace Quandrel.Tests.Art;

using Quandrel.Art;
using Quandrel.Desktop;
using Quandrel.Runtime;
using Xunit;

public sealed class IconTests
{
    [Fact]
    public void Texts_and_games_find_their_icons()
    {
        using var world = new World();
        string[] wanted = ["PC", "Coin", "Bill", "BoostToken", .. GameManifest.Games.Select(static game => game.Inert._gameIcon!.Load().Result.Icon)];
        Assert.DoesNotContain(wanted, name => !Icons.Sheet.Has(name));
        // Repeated names shrink the distinct count too, so no two games may share an icon.
        Assert.Equal(wanted.Length, wanted.Select(name => Icons.Sheet[name]).Distinct().Count());
        Assert.Equal(Icons.Sheet["Missing"], Icons.Sheet["no such icon"]);
    }
}
