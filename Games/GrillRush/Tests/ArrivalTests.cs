/*
 * Checks that looking at a guest template does not use up a guest. Two templates from separately
 * built scenes are run side by side: one only creates guests, the other is asked for its inert
 * guest before each creation. Their guests have to match pair by pair, and the four looks must all
 * differ.
 */
namespace Quandrel.Tests.Games.GrillRush;

using Quandrel.GrillRush.Content;
using Quandrel.GrillRush.Customers;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Xunit;

public sealed class ArrivalTests
{
    /// <summary>In line no two neighbours look alike; whoever only asked what a guest is like took somebody's place.</summary>
    [Fact]
    public void Guests_come_in_their_order_whoever_asks_about_them()
    {
        using var world = new World();
        Template guests = FindGuests(), asked = FindGuests();
        var looks = new HashSet<string>();
        for (int i = 0; i < 4; i++)
        {
            // Had this question moved the order on, the asked template would be one guest ahead
            // and the comparison below would fail.
            Assert.Equal("Guest", asked.Inert.Name);
            string look = Describe(guests.Create());
            Assert.Equal(look, Describe(asked.Create()));
            // Add returns false for a look that is already in the set, so this compares with all
            // earlier guests and not just with the last.
            Assert.True(looks.Add(look), $"Guest {i} looks like one before him.");
        }
    }

    private static Template FindGuests() =>
        RestaurantScene.Build().First(static root => root.Name == "Guests").Require<CustomerEngine>()._customerTemplates[0].Template;

    /// <summary>
    /// A look is the colours of all mesh parts in their order, hidden parts included, so two guests
    /// who differ only in a hidden part count as different.
    /// </summary>
    private static string Describe(SceneObject guest) =>
        string.Join(' ', guest.GetAllInChildren<MeshRenderer>(includeInactive: true).Select(static part => part.Colour));
}
