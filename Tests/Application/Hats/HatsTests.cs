/*
 * Checks that HatsController keeps the worn hat, the owned hats and the new ones in step with the
 * save, and dresses characters accordingly. Open builds it over a save given as JSON, with
 * analytics going to the shared EventBook, and initializes it before handing it out. Hat configs
 * and templates must be registered as assets before a hat is put on, and changes to a dressed
 * character show after the world has taken a step.
 */
namespace Quandrel.Tests.Application.Hats;

using Quandrel.Application.Hats;
using Quandrel.Application.Hats.Analytics;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Analytics;
using Quandrel.Tests.Application.SaveState;
using Quandrel.Utils;
using Xunit;

public sealed class HatsTests : IDisposable
{
    private readonly World world = new();
    private readonly EventBook book = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void The_worn_hat_is_what_the_save_says()
    {
        // The save names Cap twice, but it counts as one hat.
        using var hats = Open("""{"HatsSaveState":{"UnlockedHats":["Cap","Cap"],"CurrentHat":"Cap","NewHatItems":["Cap"]}}""");
        Assert.True(hats.CurrentHat.CurrentValue.Is(new("Cap")) && hats.HasNewHats.CurrentValue && hats.Hats.Count == 1);
        hats.AddHat(new("Crown"), isNewHat: true);
        // Cap is owned already, so adding it again reports nothing; Crown alone appears among the
        // events.
        hats.AddHat(new("Cap"), isNewHat: true);
        hats.ClearNewHats();
        // An option that holds an id made from null counts as no hat, just like an empty option.
        hats.SetHatUsed(new HatId(null).ToOption());
        Assert.False(hats.CurrentHat.CurrentValue.HasValue || hats.HasNewHats.CurrentValue);
        Assert.Equal(["hat_added id=Crown", "hats_seen", "hat_selected id=<no-hat>"], book.Events);
    }

    [Fact]
    public void A_character_wears_the_hat_for_as_long_as_it_lives()
    {
        int made = 0;
        // Counts how often the template is really built, which shows whether the hat still holds
        // the asset or has released it.
        Template Model()
        {
            made++;
            return new(static () => new SceneObject("Felt"));
        }

        Assets.Register("Cap", static () => new HatConfig { _id = "Cap", _template = new("Hats/Cap") }, HatsController.HAT_CONFIG_KEY);
        Assets.Register("Hats/Cap", Model);
        using var hats = Open("""{"HatsSaveState":{"CurrentHat":"Cap"}}""");
        var slot = new SceneObject("Prop Slot");
        var character = new SceneObject("Character") { new SceneObject("Neck") { new SceneObject("Head") { slot } } };
        world.Scenes.Active.Add(character);

        // A slot that does not exist ends the call quietly, before the template is loaded.
        Assert.True(hats.AttachCurrentHatToObject(character.Transform, "No Such Slot", default).IsCompletedSuccessfully);
        Assert.Equal(0, made);
        Assert.True(hats.AttachCurrentHatToObject(character.Transform, "Prop Slot", default).IsCompletedSuccessfully);
        Assert.Equal("Felt", Assert.Single(slot.Children).Name);
        // The worn hat still holds its template, so this load shares it and the count stays at 1.
        using (Assets.Load<Template>("Hats/Cap")) Assert.Equal(1, made);

        hats.SetHatUsed(default);
        world.Step();
        Assert.Empty(slot.Children);
        hats.SetHatUsed(new HatId("Cap").ToOption());
        world.Step();
        Assert.Single(slot.Children);

        character.Destroy();
        world.Step();
        // Taking the hat off released the template, and putting it on again built the second.
        // Destroying the character released that one too, so this load has to build a third.
        using (Assets.Load<Template>("Hats/Cap")) Assert.Equal(3, made);
    }

    [Fact]
    public void Only_the_first_hat_is_put_on_in_the_middle_of_a_game()
    {
        var worn = new List<string>();
        Task PutOn(IHatConfig hat, CancellationToken ct)
        {
            worn.Add(hat.HatName);
            return Task.CompletedTask;
        }

        foreach (string id in (string[])["Cap", "Crown"])
            Assets.Register(id, () => new HatConfig { _id = id, _hatName = id, _template = new("Hats/" + id) }, HatsController.HAT_CONFIG_KEY);
        using var hats = Open("{}");
        using (hats.PutOnFirstHat(PutOn, default))
        {
            Assert.Empty(worn);
            hats.SetHatUsed(new HatId("Cap").ToOption());
            hats.SetHatUsed(new HatId("Crown").ToOption());
        }

        // Crown is still worn from before, so this is not a first hat and the change to Cap is not
        // passed on.
        using (hats.PutOnFirstHat(PutOn, default)) hats.SetHatUsed(new HatId("Cap").ToOption());
        Assert.Equal(["Cap"], worn);
    }

    private HatsController Open(string json)
    {
        var hats = new HatsController(new SaveStateController(new MemoryFile(json), default), new HatsAnalyticsController(book));
        hats.Initialize();
        return hats;
    }
}
