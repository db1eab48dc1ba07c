/*
 * Shows a map of twenty games through the UI controller and checks that it opens with the newest
 * one in view. The games are made here, the providers behind them are blanks that answer only what
 * is asked, and the services live for one case.
 */
namespace Quandrel.Tests.Games.Home;

using Quandrel.AddressableResources;
using Quandrel.Application.GameInitialization;
using Quandrel.Application.GameUnlocking;
using Quandrel.Application.UI;
using Quandrel.Home;
using Quandrel.Home.PortalItems;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Platform;
using Quandrel.Tests.Shared;
using Quandrel.Utils;
using Xunit;

/// <summary>The map behind the portal.</summary>
public sealed class MapTests
{
    private const int Games = 20;

    [Theory]
    [InlineData(1)]
    [InlineData(9)]
    [InlineData(14)]
    public void It_opens_where_the_newest_game_is(int newest)
    {
        using var services = new PlayerServices();
        Content.RegisterAll(typeof(HomeContext).Assembly);
        var info = Blank.Of<IGameInfo>(
            ("DisplayName", static () => "A game"), ("LoadGameBanner", static () => Task.FromResult(Blank.Of<IDisposableAsset<Sprite>>())));
        // Unlocks the games up to the newest and marks that one alone as new: for 9, game0 to
        // game9 are open and only game9 is new, so one marker is to be found below.
        var games = Enumerable.Range(0, Games).Select(number => new PortalUIGameData(
            new($"game{number}"), new(new GameUnlockRequirement { Unlocked = number <= newest, LevelRequirement = new(number + 1) }),
            isNew: number == newest));
        var map = new PortalItemUIHandle(
            games, isScrollingEnabled: true, Blank.Of<IGameInfoProvider>(("GetGameInfo", () => info.ToOption())), default,
            Blank.Of<PortalItemUIHandle.ICallbacks>());
        services.Get<IUIController>().ShowUI(map, default).Forget();
        services.World.Step(90);
        var card = Scenes.FindAll<GameSelectionItemBehavior>().Single(static card => card._newMarker.ActiveSelf);
        // Only the height of the card's centre counts; its edges may be cut off.
        Assert.InRange(((RectTransform)card.Transform).ScreenRect.Centre.Y, 0, GameView.Height);
    }
}
