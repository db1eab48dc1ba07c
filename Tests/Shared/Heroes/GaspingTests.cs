/*
 * Switches the fear that Gasping asks for by a captured flag and checks that the open mouth
 * follows it, also on a figure that came later.
 */
namespace Quandrel.Tests.Shared.Heroes;

using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Xunit;

public sealed class GaspingTests
{
    [Fact]
    public void His_mouth_is_open_as_long_as_he_is_afraid_also_after_a_change_of_clothes()
    {
        using var world = new World();
        bool isAfraid = false;
        var who = new SceneObject("Who") { new Gasping { IsAfraid = () => isAfraid }, Figure.Create(Outfit.Player, "Figure") };
        Scenes.Active.Add(who);
        Assert.False(Gasps());
        isAfraid = true;
        Assert.True(Gasps());
        who.Find("Figure")!.Destroy();
        // Lets the old figure go before another of the same name is added.
        world.Step();
        who.Add(Figure.Create(Outfit.Guest(3), "Figure"));
        Assert.True(Gasps());
        isAfraid = false;
        Assert.False(Gasps());

        bool Gasps()
        {
            world.Step(2);
            // A missing "Gasp" counts as a closed mouth, just like an inactive one.
            return who.FindDeep("Gasp") is { IsActive: true };
        }
    }
}
