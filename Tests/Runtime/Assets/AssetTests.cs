/*
 * Checks how assets are registered, found by their keys, shared between handles and released.
 * Tests register a factory under an address, with labels if needed, then load through handles
 * whose disposal decides how long the asset lives.
 */
namespace Quandrel.Tests.Runtime.Assets;

using Quandrel.Runtime;
using Xunit;

public sealed class AssetTests : IDisposable
{
    /// <summary>
    /// Each test needs a world of its own: several register "Cat", and the same address with the
    /// same type is refused a second time.
    /// </summary>
    private readonly World world = new();

    public void Dispose() => world.Dispose();

    private sealed record Pet(string Name);

    [Fact]
    public void A_request_gets_what_carries_all_its_keys_in_order()
    {
        Assets.Register("Wolf", () => new Pet("wolf"), "Pet", "wild");
        Assets.Register("Cat", () => new Pet("cat"), "Pet");
        Assets.Register("Cat", () => "a text of the same address", "Pet");
        Assets.Register("Fox", () => new Pet("fox"), "wild", "Pet");
        // The order is that of registration, whatever the order of the labels. The cat lacks
        // "wild", and the text at its address is passed over because it is no Pet.
        using var wild = Assets.LoadAll<Pet>("Pet", "wild");
        using var cat = Assets.Load<Pet>("Pet", "Cat");
        Assert.Equal(["wolf", "fox"], wild.Result.Select(pet => pet.Name));
        Assert.Equal("cat", cat.Result.Name);
        Assert.Equal(["Wolf", "Fox"], Assets.GetAddresses("wild"));
        Assert.Throws<InvalidKeyException>(() => Assets.Load<Pet>("Cat", "wild"));
        Assert.Throws<InvalidKeyException>(() => Assets.LoadAll<Pet>("Dog"));
        Assert.Throws<InvalidOperationException>(() => Assets.Register("Fox", () => new Pet("another fox")));
    }

    [Fact]
    public void An_asset_is_shared_until_its_last_user_has_disposed()
    {
        int made = 0;
        Assets.Register("Cat", () => new Pet($"cat {++made}"));
        var (first, second) = (Assets.Load<Pet>("Cat"), Assets.Load<Pet>("Cat"));
        Assert.Same(first.Result, second.Result);
        first.Dispose();
        // Disposing one handle twice gives up one use only, so the asset lives on for the second.
        first.Dispose();
        Assert.Equal((true, true), (first.IsValid, second.IsValid));
        second.Dispose();
        Assert.Equal((false, false), (first.IsValid, second.IsValid));
        using var third = Assets.Load<Pet>("Cat");
        // The factory ran again and made "cat 2", but the old handle does not come back to life
        // with it.
        Assert.Equal(("cat 2", false), (third.Result.Name, first.IsValid));
    }

    [Fact]
    public void A_failed_load_does_not_stay()
    {
        bool broken = true;
        Assets.Register("Cat", () => broken ? throw new InvalidDataException("no fur") : new Pet("cat"));
        Assert.Throws<InvalidDataException>(() => Assets.Load<Pet>("Cat"));
        broken = false;
        // The factory is asked again, so the exception of the first load was not stored.
        using var cat = Assets.Load<Pet>("Cat");
        Assert.Equal("cat", cat.Result.Name);
    }

    [Fact]
    public void An_instance_goes_with_its_handle()
    {
        Assets.Register("Door", () => new SceneObject("Door"));
        var parent = new SceneObject("House");
        Scenes.Active.Add(parent);
        var door = Assets.Instantiate("Door", parent);
        var another = new AssetReference<Template>("Door").Instantiate();
        Assert.Same(parent, door.Object.Parent);
        door.Dispose();
        world.Step();
        // Only the door whose handle was disposed is gone; the other instance has its own handle.
        Assert.True(door.Object == null && another.Object != null);
    }
}
