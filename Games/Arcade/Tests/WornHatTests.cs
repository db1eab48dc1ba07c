/*
 * Checks which hat the player's figure wears in the arcade, by looking at what hangs on the hat
 * racks that are his. One test brings a hat from home, the other picks one below the tree and
 * comes back for a second visit. Both rely on the PutOnHat callback, which ArcadeController sets
 * for the length of a visit.
 */
namespace Quandrel.Tests.Games.Arcade;

using Quandrel.Application;
using Quandrel.Art;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Xunit;

[Collection(nameof(Product.DataFolder))]        // the older home stores itself whenever it closes
public sealed class WornHatTests
{
    [Fact]
    public void The_player_wears_his_hat_in_the_tree_and_nobody_is_dressed_twice_afterwards()
    {
        using var visit = new Visit("""{"SessionCount":3,"HatsSaveState":{"UnlockedHats":["Frog"],"CurrentHat":"Frog"}}""");
        visit.Play(static async player =>
        {
            await player.PickGame("Arcade");
            await player.PickFromList("Jumper");
            await player.Rest(2);
        });
        var own = Scenes.FindAll<HatRack>().FindAll(static rack => rack.IsPlayers);
        Assert.NotEmpty(own);
        // Single fails for a bare rack as well as for one with two hats on it.
        Assert.All(own, static rack => Assert.Equal("Frog", Assert.Single(rack.Object.Children).Name));
        Assert.NotNull(PlayerSkin.Current.PutOnHat);
        visit.Play(static async player =>
        {
            await player.Press("Back");
            await player.Rest(2);
            await player.Press("Back");
            await player.See("Choose a game");
        });
        // ArcadeController.Run clears the callback in its finally block, so this also shows that
        // the visit has really ended.
        Assert.Null(PlayerSkin.Current.PutOnHat);
    }

    /// <summary>Players asked where the frog girl had gone whom they had dressed below the tree.</summary>
    [Fact]
    public void What_he_puts_on_below_the_tree_he_wears_in_its_games_and_the_next_time()
    {
        using var visit = new Visit("""{"SessionCount":3,"HatsSaveState":{"UnlockedHats":["Pirate"],"CurrentHat":"Pirate"}}""");
        visit.Play(static async player =>
        {
            await player.PickGame("Arcade");
            await player.Rest(1);
            var room = CharacterScreen.Instance!;
            room.Enable();
            // The hat at home stays Pirate, so a Frog seen later can only come from this choice.
            Choose(room.propList, "Frog");
            room.LoadCharacterList();
            Choose(room.characterList, PlayerSkin.Girl);
            room.Disable();
            // Leaving stores the hat together with the one worn at home. As that is still Pirate
            // at the next start, RecallHat gives the Frog back.
            await player.Press("Back");
            await player.See("Choose a game");
            await player.PickGame("Arcade");
            await player.PickFromList("Jumper");
            await player.Rest(2);
        });
        var own = Scenes.FindAll<HatRack>().FindAll(static rack => rack.IsPlayers);
        Assert.NotEmpty(own);
        Assert.All(own, static rack => Assert.Contains("Frog", Assert.Single(rack.Object.Children).Name));
        Assert.Equal(PlayerSkin.Girl, PlayerSkin.Current.Name);
    }

    /// <summary>
    /// Finds the button by the model shown on it, as part of the model's name; First throws if no
    /// model fits.
    /// </summary>
    private static void Choose(Transform list, string name) => list.Object.GetAllInChildren<InventoryButton>()
        .First(button => button.modelParent!.Object.Children.Any(model => model.Name.Contains(name, StringComparison.Ordinal))).ButtonPressed();
}
