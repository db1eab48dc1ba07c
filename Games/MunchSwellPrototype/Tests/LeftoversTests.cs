/*
 * Checks what the game keeps when a visit ends and is opened again: size, pace, place and
 * remaining food once the eater has grown, but nothing after a few first bites. Both tests come in
 * through Open, let time pass by stepping the world, end the visit and open it anew to compare.
 * xUnit makes a new instance for each test, so each one gets its own folder and world, and Dispose
 * takes them away again.
 */
namespace Quandrel.Tests.Games.MunchSwellPrototype;

using System.Numerics;
using Quandrel.Application;
using Quandrel.MunchSwell;
using Quandrel.MunchSwellPrototype;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;
using Xunit;

[Collection(nameof(Product.DataFolder))]
public sealed class LeftoversTests : IDisposable
{
    private readonly OwnFolder folder = new();
    private readonly World world;

    public LeftoversTests()
    {
        world = new() { Random = new(4) };
        new MunchSwellPrototypeContent().Register();
    }

    public void Dispose()
    {
        world.Dispose();
        folder.Dispose();
    }

    /// <summary>Nine sizes were gone after a look at another game.</summary>
    [Fact]
    public void Who_comes_back_is_as_large_as_he_was_until_he_begins_again()
    {
        var eater = Open();
        int food = Scenes.FindAll<Eatable>().Count;
        while (eater.Level < 3) Eat(eater);
        eater.Transform.Position = new(3, 0, 4);
        world.Step(60);
        var (scale, pace) = (eater._head.LocalScale.X, eater._playerController.moveSpeed);
        int left = Scenes.FindAll<Eatable>().Count(static bite => bite.IsAlive);     // some of it may be on its way into his mouth

        ArcadeVisit.Current.End();
        eater = Open();
        // All bites count here, but only living ones went into the expected number, so a bite that
        // was being swallowed at the end must not come back.
        Assert.Equal((3, left, new Vector3(3, 0, 4)), (eater.Level, Scenes.FindAll<Eatable>().Count, eater.Transform.Position));
        Assert.Equal(scale, eater._head.LocalScale.X, .001f);
        Assert.Equal(pace, eater._playerController.moveSpeed, .001f);

        ArcadeVisit.Current.BeginAgain();
        world.Step(10);
        Assert.Equal((1, food), (Scenes.Find<MunchSwellCharacter>()!.Level, Scenes.FindAll<Eatable>().Count));
        Assert.DoesNotContain(world.Log.Entries, static entry => entry.Level == LogLevel.Error);
    }

    [Fact]
    public void Who_only_watches_the_first_bites_leaves_nothing_behind()
    {
        var eater = Open();
        int food = Scenes.FindAll<Eatable>().Count;
        world.Step(240);
        // Without this the test could pass with nothing eaten, and the full count below would
        // prove nothing.
        Assert.True(Scenes.FindAll<Eatable>().Count < food);
        ArcadeVisit.Current.End();
        eater = Open();
        Assert.Equal((1, food, 0), (eater.Level, Scenes.FindAll<Eatable>().Count, (int)eater.EatAmount));
    }

    private MunchSwellCharacter Open()
    {
        ArcadeVisit.Current.Begin(MunchSwellPrototypeContent.FEAST, default).Forget();
        MunchSwellCharacter? eater;
        // Steps at least once before looking, then one step at a time until he is there.
        do world.Step();        // no further: he bites as soon as he is there
        while ((eater = Scenes.Find<MunchSwellCharacter>()) == null);
        return eater;
    }

    private void Eat(MunchSwellCharacter eater)
    {
        var bites = Scenes.FindAll<Eatable>().Where(bite => bite.IsAlive && bite.GrowthValue <= eater.EatCapacity).Take(5);
        // The list fixes the choice first: the query is lazy, and touching a bite may change what
        // its filter reads.
        foreach (var bite in bites.ToList()) eater.Touch(bite);
        world.Step(60);
    }
}
