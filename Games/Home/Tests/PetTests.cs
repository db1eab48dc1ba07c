/*
 * Follows a pet through whole visits to a home: it comes after the player, keeps out of him,
 * sleeps in its basket, gives way to another, digs and eats. Each test opens a HomeVisit from
 * saved JSON, puts things in place by hand, lets time pass with Step and then looks at the scene.
 * Waits of uncertain length go through StepUntil; an assertion with no step before it asks what
 * the last call did at once.
 */
namespace Quandrel.Tests.Games.Home;

using System.Numerics;
using Quandrel.Home.Grid;
using Quandrel.Home.Pets;
using Quandrel.Runtime;
using Quandrel.Utils;
using Xunit;

/// <summary>The dog lives in a home with a lawn, a garden and a yard; its basket stands on the lawn.</summary>
public sealed class PetTests
{
    /// <summary>
    /// Names the basket both in the saved home and when a test looks it up to lift it, so the two
    /// must agree. Pets is only a piece of JSON: its last comma needs another member behind it.
    /// </summary>
    private const string Basket = "AAAAAAAAAAAAAAAAAAAAAQ==",
        Pets = """ "PetsSaveState": { "IsUnlocked": true, "UnlockedPets": ["Dog", "Cat"], "CurrentPrimaryPet": "Dog" }, """;

    private static readonly string Home = $$"""
        { "GridSaveState": { "UnlockedSectionIds": ["garden", "yard"], "GridItems": [
            { "ItemId": "Pet Basket", "Guid": "{{Basket}}", "Position": { "X": 4, "Y": 0, "Z": -5 }, "RotationIndex": 2 } ] } }
        """;

    /// <summary>
    /// Looked up anew at each use, so after a change it gives the new pet; keep a variable to ask
    /// about the old one.
    /// </summary>
    private static PetBehaviour Pet => Scenes.Find<PetBehaviour>()!;

    [Fact]
    public void It_comes_after_the_player()
    {
        // and no basket to keep it
        using var visit = new HomeVisit("""{ "GridSaveState": { "UnlockedSectionIds": ["garden", "yard"] } }""", Pets);
        for (int i = 1; i <= 5; i++)
        {
            var place = visit.Character.Position = new(0, 0, i * 2.5f);
            // The places lie 2.5 apart and the pet must come within 2.4, so one that stays at the
            // last place is too far off.
            StepUntil(visit, () => Vector3.Distance(Pet.GetCurrentPosition(), place) < 2.4f, 15);
        }

        Assert.Equal(0, visit.Errors);
    }

    /// <summary>He runs from the gate to the end of the yard, and does not wait.</summary>
    [Theory]
    [InlineData("Dog")]
    [InlineData("Cat")]
    public void It_keeps_up_with_a_player_who_runs(string pet)
    {
        using var visit = new HomeVisit("""{ "GridSaveState": { "UnlockedSectionIds": ["garden", "yard"] } }""", Pets);
        visit.Get<IPetsController>().SelectPet(new(new(pet)));
        visit.Step(4);
        // 28 places, half a unit and a tenth of a second apart: 5 units a second for 2.8 seconds,
        // wherever the pet is.
        for (float z = 0; z < 14; z += .5f)
        {
            visit.Character.Position = new(0, 0, z);
            visit.Step(.1f);
        }

        StepUntil(visit, () => Vector3.Distance(Pet.GetCurrentPosition(), visit.Character.Position) < 3.5f, 6);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(-3.4f, -3)]      // where two fences meet
    public void It_never_stands_inside_its_player(float x, float z)
    {
        using var visit = new HomeVisit("""{ "GridSaveState": { "UnlockedSectionIds": ["garden", "yard"] } }""", Pets);
        visit.Step(4);
        visit.Character.Position = new(x, 0, z);
        // Both are now at the very same point, and the pet has half a second to get out of him.
        Pet.SetPositionImmediate(new(x, 0, z));
        visit.Step(.5f);
        Assert.True(Vector3.Distance(Pet.GetCurrentPosition(), visit.Character.Position) > .6f);
    }

    [Fact]
    public void It_settles_in_its_basket_until_the_basket_is_lifted()
    {
        using var visit = new HomeVisit(Home, Pets);
        var spot = Scenes.Find<PetSpot>()!;
        if (spot.MyPet == null) Pet.SetPositionImmediate(spot.Transform.Position + new Vector3(0, 0, -.9f));        // or it found the way by itself
        StepUntil(visit, () => spot.MyPet != null, 5);
        visit.Step(1.5f);
        Assert.InRange(Vector3.Distance(Pet.GetCurrentPosition(), spot.Transform.Position), 0, .01f);

        visit.Grid.GetItemComponent<GridItemBehaviour>(ShortGuid.FromShortGuidString(Basket)).GetOrElse(null)!.SetFloating(true);
        // No step comes before this: lifting the basket must free the spot within the call itself.
        Assert.Null(spot.MyPet);
        StepUntil(visit, () => Vector3.Distance(Pet.GetCurrentPosition(), spot.Transform.Position) > 1, 30);
    }

    [Fact]
    public void Another_one_takes_its_place_and_nobody_leaves_it_empty()
    {
        using var visit = new HomeVisit(Home, Pets);
        var dog = Pet;
        visit.Get<IPetsController>().SelectPet(new(new("Cat")));
        visit.Step(1);
        // The variable still holds its old reference; == counts a destroyed component as null,
        // which Assert.Null would not.
        Assert.True(dog == null);
        Assert.Equal("Cat", Pet.Object.Name);
        visit.Get<IPetsController>().SelectPet(default);
        visit.Step(1);
        Assert.Empty(Scenes.FindAll<PetBehaviour>());
        Assert.Equal(0, visit.Errors);
    }

    [Fact]
    public void No_grass_grows_in_a_hole_that_it_has_dug()
    {
        using var visit = new HomeVisit(Home, Pets);
        var plant = Scenes.FindObject("Lawn Plant")!;
        var hole = Pet._holeTemplate.Create(plant.Transform.Position, Quaternion.Identity);
        visit.Step(1);
        Assert.False(plant.IsActive);
        hole.Destroy();
        visit.Step(1);
        Assert.True(plant.IsActive);
    }

    /// <summary>Two foods at once, and one that is too old.</summary>
    [Fact]
    public void Food_is_eaten_once_or_goes_bad()
    {
        using var visit = new HomeVisit(Home, Pets);
        var (near, far) = (Food(Pet.GetCurrentPosition() + new Vector3(.4f, 0, 0)), Food(new(-3.5f, 0, -3.5f)));
        visit.Step(.5f);
        Assert.False(near.Targeted);
        // The condition also acts: whenever it is asked and the food is not yet targeted, it puts
        // the pet back on the food.
        StepUntil(visit, () =>
        {
            if (!near.Targeted) Pet.SetPositionImmediate(near.Transform.Position);       // else it may have gone for a walk
            return near.Targeted;
        }, 3);
        visit.Step(9);
        Assert.True(near == null);
        Assert.True(far == null);
        Assert.Equal(0, visit.Errors);
    }

    private static PetFood Food(Vector3 place)
    {
        var crumbs = new SceneObject("Crumbs");
        var food = new PetFood { _eatEffect = crumbs };
        Scenes.Active.Add(new SceneObject("Food", place) { new SphereCollider { Radius = .5f, IsTrigger = true }, food, crumbs });
        return food;
    }

    /// <summary>
    /// Asks before each tenth of a second, so a condition that holds already costs no time; 5
    /// seconds are at most 50 steps. It is asked once more for the assertion, so it must bear being
    /// repeated.
    /// </summary>
    private static void StepUntil(HomeVisit visit, Func<bool> condition, int seconds)
    {
        for (int i = 0; i < seconds * 10 && !condition(); i++) visit.Step(.1f);
        Assert.True(condition());
    }
}
