namespace Quandrel.Tests.Application.Rewards;

using Quandrel.Application.Hats;
using Quandrel.Application.ItemInventory;
using Quandrel.Application.Items;
using Quandrel.Application.Pets;
using Quandrel.Application.Rewards;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Platform;
using Quandrel.Utils;
using Xunit;

public sealed class CollectibleRewardTests
{
    private const int ScreenTime = 90;

    [Theory]
    [InlineData("{}", "Crown", true, true)]
    [InlineData("""{"FirstTimeUserExperienceSaveState":{}}""", "Crown", true, false)]
    [InlineData("""{"FirstTimeUserExperienceSaveState":{},"HatsSaveState":{"UnlockedHats":["Cap"],"CurrentHat":"Cap"}}""", "Cap", false, false)]
    [InlineData("""{"FirstTimeUserExperienceSaveState":{"FirstHatEquipDone":true}}""", "", true, true)]
    public void The_first_hat_of_all_is_put_on_once_it_was_seen(string save, string worn, bool isDone, bool isNew)
    {
        using var services = Open(save);
        var hats = services.Get<IHatsController>();
        var before = hats.CurrentHat.CurrentValue;
        var claim = services.Get<IRewardsController>().ClaimReward(new HatRewardConfig { _hatConfig = new("Crown") }, "chest",
            showChestOpeningAnimation: false, default);
        services.World.Step(ScreenTime);
        Assert.Equal(("Royal Crown", "Accessory"), (TextOf(services, "Reward/Name"), TextOf(services, "Tag/Text")));
        Assert.Equal(before, hats.CurrentHat.CurrentValue);

        services.Tap("Continue");
        services.World.Step(ScreenTime);
        Assert.True(claim.IsCompletedSuccessfully && hats.Hats.ContainsKey(new("Crown")));
        Assert.Equal(worn, hats.CurrentHat.CurrentValue.FlatMap(static hat => hat.Value).GetOrElse(""));
        Assert.Equal((isDone, isNew), (services.Save.FirstTimeUserExperienceSaveState.Exists(static record => record.FirstHatEquipDone),
            hats.HasNewHats.CurrentValue));
    }

    [Theory]
    [InlineData(false, "ChestRewardsUI")]
    [InlineData(true, "ChestRewardsPremiumUI")]
    public void An_item_is_held_before_it_is_shown(bool isPremium, string screen)
    {
        using var services = Open("""{"InventoryItems":[{"ItemId":"Piano","Amount":1}]}""");
        var loading = services.Get<IRewardsController>().LoadRewardHandler(new ItemRewardConfig { _itemConfig = new("Piano") }, default);
        using var handler = loading.Result.GetOrElse(null)!;
        handler.Claim("shop");
        Assert.Equal(2, services.Get<IItemInventoryController>().InventoryItems[new ItemId("Piano")]);

        ((IRewardHandlerWithPremiumEffect)handler).SetPremiumEffect(isPremium);
        var show = handler.Show(default);
        services.World.Step(ScreenTime);
        Assert.Equal("Little Piano", TextOf(services, screen + "/Content/Reward/Name"));
        Input.Hands.Hold(Key.Escape);
        services.World.Step(ScreenTime);
        Assert.True(show.IsCompletedSuccessfully);
    }

    [Fact]
    public void A_pet_comes_to_the_screen_in_person()
    {
        using var services = Open("{}");
        using var end = new CancellationTokenSource();
        var claim = services.Get<IRewardsController>().ClaimReward(new PetRewardConfig { _petConfig = new("Dragon") }, "level-up",
            showChestOpeningAnimation: false, end.Token);
        services.World.Step(ScreenTime);
        var pet = Assert.Single(services.World.Scenes.FindAll<PetVisuals>(includeInactive: false));
        Assert.True(pet.Object.Layer == Layers.UI && pet.Object.IsActive);

        end.Cancel();
        services.World.Step(ScreenTime);
        Assert.True(claim.IsCanceled && pet == null);
        Assert.True(services.Get<IPetsController>().HasNewPets.CurrentValue);
    }

    private static string TextOf(PlayerServices services, string path) => services.Find(path).Require<Label>().Text;

    private static PlayerServices Open(string save) => new(save, bind: static bindings =>
    {
        bindings.Install<HatsInstaller>();
        bindings.Install<ItemInventoryInstaller>();
        bindings.Install<ItemsInstaller>();
        bindings.Install<PetsInstaller>();
        bindings.Install<RewardsInstaller>();
    });
}
