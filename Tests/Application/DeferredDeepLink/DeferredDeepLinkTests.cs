namespace Quandrel.Tests.Application.DeferredDeepLink;

using Quandrel.Application.Analytics;
using Quandrel.Application.DeferredDeepLink;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.Platform;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Analytics;
using Quandrel.Tests.Application.Platform;
using Quandrel.Utils;
using Quandrel.Utils.Network;
using Xunit;

public sealed class DeferredDeepLinkTests : IDisposable
{
    private const string Link = "nookhaven://games/grillrush";

    private readonly EventBook events = new();
    private readonly PlayerServices services;
    private readonly IDeferredDeepLinkController links;

    public DeferredDeepLinkTests()
    {
        Assert.SkipUnless(NetworkChecker.HasNetworkConnectivity(), "The computer is on no network.");
        services = new(bind: bindings => bindings.BindInstance<IAnalyticsController>(events));
        links = services.Get<IDeferredDeepLinkController>();
        services.ConsentToAnalytics(true);
        services.SetupReporting();
    }

    public static TheoryData<SocialLink, string> Answers => new()
    {
        { new(Link), $"deeplink_evaluation_success url={Link} source=Facebook" },
        { new(" "), "deeplink_evaluation_fail error=empty url source=Facebook" },
        { new(null, "out of order"), "deeplink_evaluation_fail error=out of order source=Facebook" },
    };

    public void Dispose() => services?.Dispose();

    [Theory]
    [MemberData(nameof(Answers), DisableDiscoveryEnumeration = true)]
    public void The_answer_is_final(SocialLink answer, string report)
    {
        services.Outside.DeferredLink = () => Task.FromResult(answer);
        Assert.True(Fetch().IsCompletedSuccessfully);
        services.Outside.DeferredLink = () => throw new InvalidOperationException("asked twice");
        Assert.True(Fetch().IsCompletedSuccessfully);
        Assert.Equal(["deeplink_evaluation_start", report], events.Events);
        Assert.Equal(answer.TargetUrl == Link ? Link : null, links.GetFetchedDeepLink().GetOrElse(null));
    }

    [Fact]
    public void A_slow_service_is_not_waited_for()
    {
        services.Outside.DeferredLink = static () => new TaskCompletionSource<SocialLink>().Task;
        var fetch = Fetch();
        services.World.Step(115);
        Assert.False(fetch.IsCompleted);
        services.World.Step(10);
        Assert.True(fetch.IsCompletedSuccessfully);
        Assert.Equal("deeplink_evaluation_fail error=timeout source=Facebook", events.Events[^1]);
    }

    [Fact]
    public void Closing_the_game_meanwhile_leaves_the_question_open()
    {
        services.Outside.DeferredLink = static () => new TaskCompletionSource<SocialLink>().Task;
        using var closing = new CancellationTokenSource();
        var fetch = links.TryFetchDeferredDeepLink(TimeSpan.FromSeconds(2), closing.Token);
        closing.Cancel();
        services.World.Step();
        Assert.True(fetch.IsCanceled);
        Assert.False(services.Save.DeferredDeeplinkSaveState.HasValue);
    }

    [Theory]
    [InlineData("nookhaven://games/grillrush", "grillrush")]
    [InlineData("nookhaven://games/Timber Fell?ref=1", "Timber Fell")]
    [InlineData("nookhaven://games/my_game-2", "my_game")]
    [InlineData("see nookhaven://games/grillrush", "grillrush")]
    [InlineData("nookhaven://games//grillrush", null)]
    [InlineData("nookhaven://games/", null)]
    [InlineData("NOOKHAVEN://games/grillrush", null)]
    [InlineData("nookhaven://games/  ", null)]
    public void Links_name_a_game(string link, string? id) =>
        Assert.Equal(id, DeferredDeepLinkHelper.TryParseGameIdFromDeepLink(link).FlatMap(static game => game.Value).GetOrElse(null));

    private Task Fetch() => links.TryFetchDeferredDeepLink(TimeSpan.FromSeconds(2), default);
}
