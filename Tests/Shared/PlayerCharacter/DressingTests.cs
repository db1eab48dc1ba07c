/*
 * Dresses the player's character through the customization screen and checks what is worn, stored
 * and reported. A Yard is started from a save, Open brings the screen up, and taps on tiles change
 * the outfit. Look reads skin and hat from the character itself, so the tests see the result and
 * not just the stored choice. The task from Open completes once the screen has been closed.
 */
namespace Quandrel.Tests.Shared.PlayerCharacter;

using Quandrel.Application.Hats;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter.Customization;
using Quandrel.Tests.Application.Analytics;
using Quandrel.Utils;
using Xunit;

public sealed class DressingTests
{
    /// <summary>
    /// Three hats are listed as unlocked, but only two of them exist. The last tile of the three is
    /// therefore the second hat, the frog.
    /// </summary>
    private const string Save = """{"HatsSaveState":{"UnlockedHats":["Viking","Nonsense","Frog"],"CurrentHat":"Viking","NewHatItems":["Frog"]}}""";

    [Fact]
    public void The_character_wears_what_was_chosen()
    {
        using var yard = new Yard(save: Save);
        Assert.Equal(("Character Figure", "Viking"), Look(yard));
        var shown = Open(yard);
        // Kept for later: the frog is tapped through this list after the heroes have been looked
        // at in between.
        var hats = Tiles(yard, "No Hat");
        int missing = Assets.GetAddresses(HatsController.HAT_CONFIG_KEY).Count - 2;     // nobody knows the hat "Nonsense"
        Assert.Equal(["No Hat", "Hat", "Hat", .. Enumerable.Repeat("To Be Found", missing)], hats.Select(static tile => tile.Name));
        yard.Services.Tap("Heroes");
        Tap(yard, Tiles(yard, "Skin")[1]);
        yard.Services.Tap("Hats");
        Tap(yard, hats[2]);
        Assert.Equal("Mister Ribbit", yard.Services.Find("Hat Name").Require<Label>().Text);
        yard.Services.Tap("Content/Cross");
        yard.Step(60);
        Assert.True(shown.IsCompletedSuccessfully);
        Assert.Equal(("Character Girl", "Frog"), Look(yard));
        // The choice must reach the save, and opening the screen must have cleared the mark of the
        // new hat.
        foreach (var record in yard.Services.Save.HatsSaveState)
            Assert.True(record.CurrentHat.Is(new("Frog")) && record.CurrentSkin.Is("Character Girl") && !record.NewHatItems.Any());
        Assert.Equal(PlayerSkin.All[PlayerSkin.Girl], Outfit.Player);
        Assert.Equal(["customization_open type=notification", "hat_selected id=Frog", "customization_close id=Frog"], Events(yard));
    }

    [Fact]
    public void The_back_key_closes_it_and_no_hat_stays_no_hat()
    {
        using var yard = new Yard(save: Save);
        // A bend of -2 makes it visible that the open screen flattens the world and that closing
        // it brings the bend back.
        var curve = new CurveOffset { m_curveValues = new(-2, 0) };
        Scenes.Active.Add(new SceneObject("Curve") { curve });
        var shown = Open(yard);
        Assert.Equal(default, CurvedWorld.Current);
        yard.Services.Tap("No Hat");
        Assert.Equal("No hat selected", yard.Services.Find("Hat Name").Require<Label>().Text);
        yard.Hold(Key.Escape, 1);
        yard.LetGo(Key.Escape, 60);
        Assert.True(shown.IsCompletedSuccessfully);
        Assert.Equal(("Character Figure", null), Look(yard));
        Assert.Equal("customization_close id=no-hat", Events(yard)[^1]);
        Assert.Equal(-2, CurvedWorld.Current.CurvedX);
    }

    [Theory]
    [InlineData("Character Girl", "Character Girl")]
    [InlineData("Nobody knows", "Character Figure")]
    public void The_chosen_skin_is_worn_wherever_the_player_stands(string stored, string shown)
    {
        // A stored skin that is not known falls back to the figure, both on the character and in
        // Outfit.
        using var yard = new Yard(save: $$"""{"HatsSaveState":{"CurrentSkin":"{{stored}}"} }""");
        Assert.Equal(shown, Look(yard).Skin);
        Assert.Equal(PlayerSkin.All[shown], Outfit.Player);
    }

    private static Task Open(Yard yard)
    {
        // The 90 steps let the screen open fully. The task is returned without waiting, since it
        // ends only with the screen.
        var shown = yard.Services.Get<IPlayerCharacterCustomizationController>().ShowPlayerCustomizationUI(true, default);
        yard.Step(90);
        return shown;
    }

    private static (string Skin, string? Hat) Look(Yard yard)
    {
        // Exactly one skin may hang on the character. An empty slot gives null for the hat, and
        // two hats in it would throw.
        var skin = Assert.Single(yard.Character.Object.Find("Skin")!.Children);
        return (skin.Name, skin.FindDeep("Prop Slot")!.Children.SingleOrDefault()?.Name);
    }

    /// <summary>
    /// Finds one tile by name and returns it with all its siblings, in the order they are shown.
    /// </summary>
    private static IReadOnlyList<SceneObject> Tiles(Yard yard, string first) => yard.Services.Find(first).Parent!.Children;

    /// <summary>
    /// Taps by place, because several tiles share a name and a path could not tell them apart.
    /// </summary>
    private static void Tap(Yard yard, SceneObject tile) => yard.Services.TapAt(((RectTransform)tile.Transform).ScreenRect.Centre);

    /// <summary>
    /// Leaves out events with other beginnings, so that the order of these can be compared exactly.
    /// </summary>
    private static List<string> Events(Yard yard) =>
        yard.Services.Get<EventBook>().Events.FindAll(static e => e.StartsWith("custom") || e.StartsWith("hat_sel"));
}
