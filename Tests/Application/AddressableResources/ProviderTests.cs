/*
 * Checks how a provider finds, keeps and reports its config. Configs are registered under names
 * and labels, and a small provider with the key "Order" asks for them through Get and GetAll. The
 * tests cover the config kept between requests, the log entry for a missing one and a request
 * cancelled before it starts.
 */
namespace Quandrel.Tests.Application.AddressableResources;

using Quandrel.AddressableResources;
using Quandrel.Runtime;
using Quandrel.Utils;
using Xunit;

public sealed class ProviderTests : IDisposable
{
    private readonly World world = new();
    private readonly Provider provider = new();

    public void Dispose()
    {
        provider.Dispose();
        world.Dispose();
    }

    private interface IOrder { string Name { get; } }

    private sealed record Order(string Name) : IOrder;

    private sealed class Provider(bool logs = true) : AddressableResourcesProvider<Order, IOrder>
    {
        protected override IEnumerable<string> AddressableKeys => ["Order"];
        protected override bool LogInvalidKeyExceptions => logs;
    }

    /// <summary>
    /// Gives the name of the config found for the labels, or "none", so that a test can compare
    /// plain texts.
    /// </summary>
    private string Ask(params string[] labels) => provider.Get(labels, default).Result.Match(order => order.Name, () => "none");

    [Fact]
    public void The_first_config_found_answers_every_later_request()
    {
        Assets.Register("Order/A", () => new Order("a"), "Order", "default");
        Assets.Register("Order/B", () => new Order("b"), "Order", "late");
        // The first request finds nothing and must not be remembered. "late" then finds b, and
        // "default" gets b as well, although its label belongs to a.
        Assert.Equal(["none", "b", "b"], [Ask("test group"), Ask("late"), Ask("default")]);
        // Forgets the kept config but leaves the provider usable, so the next request searches
        // anew and finds a.
        provider.Dispose();
        Assert.Equal("a", Ask("default"));
        Assert.Equal(["a", "b"], provider.GetAll(default).Result!.Select(order => order.Name));
    }

    [Theory]
    [InlineData(true, LogLevel.Error)]
    [InlineData(false, LogLevel.Information)]
    public void A_missing_config_is_logged_as_its_provider_wants(bool logs, LogLevel level)
    {
        using var missing = new Provider(logs);
        Assert.False(missing.Get(default).Result.HasValue);
        // Checked before GetAll below, so the single entry comes from Get.
        var entry = Assert.Single(world.Log.Entries);
        Assert.Equal((level, logs), (entry.Level, entry.Exception is InvalidKeyException));
        Assert.Null(missing.GetAll(default).Result);
    }

    [Fact]
    public void A_cancelled_request_leaves_the_load_to_the_others()
    {
        int made = 0;
        // The name counts how often the config is built: "1" means that the cancelled request
        // caused no additional build.
        Assets.Register("Order", () => new Order($"{++made}"));
        Assert.True(provider.Get(new CancellationToken(true)).IsCanceled);
        Assert.Equal("1", Ask());
    }
}
