/*
 * Tests the pets controller on a save held in memory, a recording event list and a remote switch
 * with a fixed answer. `Open` builds and initializes a controller from JSON; the tests then change
 * it and compare its observable state with the events written to `book`. The config test registers
 * its own asset factories and counts how often they run, to see what the controller keeps and what
 * it lets go.
 */
namespace Quandrel.Tests.Application.Pets;

using Quandrel.Application.Pets;
using Quandrel.Application.Pets.Analytics;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Analytics;
using Quandrel.Tests.Application.SaveState;
using Quandrel.Utils;
using Xunit;

public sealed class PetsTests : IDisposable
{
    private readonly World world = new();
    private readonly EventBook book = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_save_with_doubled_and_missing_entries_still_opens()
    {
        // The null and the second "Dog" are dropped and the order of first appearance stays, which
        // gives Dog, Cat.
        using var pets = Open(
            """{"PetsSaveState":{"IsUnlocked":true,"UnlockedPets":["Dog",null,"Cat","Dog"],"CurrentPrimaryPet":"Cat","NewPets":["Dog"]}}""");
        Assert.Equal([new("Dog"), new("Cat")], pets.Pets.Keys);
        Assert.True(pets.ArePetsUnlocked && pets.HasNewPets.CurrentValue && pets.PrimaryPet.CurrentValue.Is(new("Cat")));
    }

    [Fact]
    public void A_pet_is_new_until_seen_and_only_the_first_time()
    {
        using var pets = Open("{}");
        pets.AddPet(new("Cat"), isNewPet: false);
        Assert.False(pets.HasNewPets.CurrentValue);
        pets.AddPet(new("Dog"), isNewPet: true);
        Assert.True(pets.HasNewPets.CurrentValue);
        pets.ClearNewPets();
        // Dog is owned by now, so `isNewPet` has no effect: the mark stays cleared, and the event
        // list below holds a single pet_added for Dog.
        pets.AddPet(new("Dog"), isNewPet: true);
        Assert.False(pets.HasNewPets.CurrentValue);
        pets.SetPrimaryPet(new PetId("Dog").ToOption());
        // An empty option takes the primary pet away and is reported as <no-pet>.
        pets.SetPrimaryPet(default);
        Assert.False(pets.PrimaryPet.CurrentValue.HasValue);
        Assert.Equal(["pet_added id=Cat", "pet_added id=Dog", "pet_primary_selected id=Dog", "pet_primary_selected id=<no-pet>"], book.Events);
    }

    /// <summary>
    /// A missing flag counts as permission; only an explicit false keeps pets locked. Once
    /// unlocked, the second call reports nothing, hence 1. While locked both calls report, hence 2.
    /// </summary>
    [Theory]
    [InlineData(null, true, 1)]
    [InlineData(true, true, 1)]
    [InlineData(false, false, 2)]
    public void The_first_visit_home_unlocks_pets_unless_that_is_forbidden_from_afar(bool? flag, bool unlocked, int reports)
    {
        using var pets = Open("{}", flag);
        pets.TryUnlockingPetsFeature();
        pets.TryUnlockingPetsFeature();
        Assert.Equal((unlocked, reports), (pets.ArePetsUnlocked, book.Events.Count(static line => line == "pets_unlocked")));
    }

    [Fact]
    public void A_config_that_cannot_be_loaded_leaves_the_others()
    {
        int made = 0;
        // The factories run on loading, not on registering, so `made` counts real loads. Ghost
        // stands between the other two to show that its failure does not end the loop over the
        // configs.
        Assets.Register("Dog", () => Config("Dog", ref made), PetsController.PET_CONFIG_KEY);
        Assets.Register<PetConfig>("Ghost", static () => throw new InvalidDataException("no such shape"), PetsController.PET_CONFIG_KEY);
        Assets.Register("Cat", () => Config("Cat", ref made), PetsController.PET_CONFIG_KEY);
        var pets = Open("{}");
        Assert.Equal(["Dog", "Cat"], pets.GetAllPetConfigs(default).Result.Select(static pet => pet.PetName));
        Assert.True(pets.GetPetConfig(new("Dog"), default).Result.HasValue);
        // Ids are matched by exact case, and an id without a value finds nothing instead of
        // throwing.
        Assert.False(pets.GetPetConfig(new("dog"), default).Result.HasValue || pets.GetPetConfig(new(null), default).Result.HasValue);
        // Dog was asked for twice but built once, so the loaded configs are kept between calls.
        Assert.Equal(2, made);
        pets.Dispose();
        // Disposing has released the configs, so this load has to run Dog's factory again: 2 + 1 =
        // 3.
        using (Assets.Load<PetConfig>("Dog")) Assert.Equal(3, made);
    }

    private static PetConfig Config(string id, ref int made)
    {
        made++;
        return new() { _id = id, _template = new("Pets/" + id), _petName = id };
    }

    /// <summary>
    /// The caller owns the controller and disposes it. `Initialize` comes first because the tests
    /// read the loaded pets straight away.
    /// </summary>
    private PetsController Open(string json, bool? flag = null)
    {
        var pets = new PetsController(new SaveStateController(new MemoryFile(json), default), new PetsAnalyticsController(book),
            new RemoteFlag(flag));
        pets.Initialize();
        return pets;
    }
}
