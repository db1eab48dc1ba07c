namespace Quandrel.Shared.LevelUpRewards.UI;

using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;
using R3;

/// <summary>Brings a game's banner to a screen.</summary>
public static class GameBannerExtensions
{
    /// <summary>The banner is held for as long as the image exists. A game without one leaves the image as it is.</summary>
    public static async Task ShowBannerIn(this IGameInfo game, Image slot)
    {
        var banner = await game.LoadGameBanner(slot.DestroyToken);
        banner.RegisterTo(slot.DestroyToken);
        foreach (var sprite in banner.Asset) slot.Sprite = sprite;
    }
}
