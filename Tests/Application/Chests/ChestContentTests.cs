/*
 * Rolls every chest config found in the game's content for players who own all or none of the hats
 * and pets, with pets unlocked or not. The ids come from the assets, are written into a save, and
 * a ChestServices loads it. Each roll must give a reward and the log must stay empty.
 */
namespace Quandrel.Tests.Application.Chests;

using System.Text.Json;
using Quandrel.Application.Chests.Config;
using Quandrel.Application.Hats;
using Quandrel.Application.Pets;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Content;
using Quandrel.Utils;
using Xunit;

public sealed class ChestContentTests
{
    /// <summary>Whatever the player owns, and whatever the draw, there is something in every chest of the game, and it can be handed over.</summary>
    [Theory]
    [InlineData(false, false, false)]
    [InlineData(false, false, true)]
    [InlineData(false, true, true)]
    [InlineData(true, false, true)]
    [InlineData(true, true, false)]
    [InlineData(true, true, true)]
    public void Every_chest_holds_something(bool ownsHats, bool ownsPets, bool arePetsUnlocked)
    {
        string[] hats = Ids(HatsController.HAT_CONFIG_KEY, ownsHats), pets = Ids(PetsController.PET_CONFIG_KEY, ownsPets);
        string save = JsonSerializer.Serialize(new
        {
            HatsSaveState = new { UnlockedHats = hats }, PetsSaveState = new { IsUnlocked = arePetsUnlocked, UnlockedPets = pets },
        });
        using var services = new ChestServices(save);
        var walk = new ContentWalk();
        walk.From<object>();
        var configs = walk.Reached.OfType<ChestConfig>().ToList();
        // Guards against a walk that finds too little and would let the loop pass unproven.
        Assert.True(configs.Count >= 4);
        foreach (var config in configs)
            for (int draw = 0; draw <= 40; draw++)
            {
                // Draws 0 and 1 take the lowest and highest number each time; 2 to 40 use their
                // own number as seed, so a failure can be repeated.
                services.World.Random = draw < 2 ? new Extreme(isHighest: draw == 1) : new Random(draw);
                var rolled = services.Chests.RollChestReward(config, default).Result;
                Assert.True(rolled.HasValue);
                // Disposing gives back what the roll has set aside, so that it can be drawn again
                // in the next round.
                foreach (var handler in rolled) handler.Dispose();
            }

        Assert.Empty(services.World.Log.Entries);
    }

    private static string[] Ids(string label, bool isOwned)
    {
        if (!isOwned) return [];
        using var services = new ChestServices();
        return [.. Assets.GetAddresses(label)];
    }

    /// <summary>Always draws the end of the range.</summary>
    private sealed class Extreme(bool isHighest) : Random
    {
        /// <summary>
        /// The upper bound is exclusive: for 10 the ends are 0 and 9.
        /// </summary>
        public override int Next(int maxValue) => isHighest ? maxValue - 1 : 0;
    }
}
