/*
 * Supplies games that differ only in their id, with one fixed name, code, unlock level and picture
 * for all of them.
 */
namespace Quandrel.Tests.Application.Kit;

using Quandrel.AddressableResources;
using Quandrel.Application.GameInitialization;
using Quandrel.Runtime;

/// <summary>A game of which only the name matters.</summary>
public sealed record SomeGame(GameId GameId) : IGameInfo
{
    /// <summary>A house whose levels have something to open.</summary>
    public static readonly IGameInfo[] All =
        [.. new[] { "PileDelve", "TimberFell", "GrillRush", "TitanDash", "HamletCraft",
            "FuseSprint" }.Select(static id => new SomeGame(new GameId(id)))];

    public string DisplayName => "Some Game";
    public string ShortCode => "SG";
    public int RequiredMilestoneLevelForUnlock => 1;

    /// <summary>
    /// Loads the TimberFell sprite whatever the id is, so a made-up game needs no picture of its
    /// own.
    /// </summary>
    public Task<IDisposableAsset<Sprite>> LoadGameBanner(CancellationToken ct) =>
        new AssetReference<Sprite>(static () => "TimberFell").LoadAssetAsTask(ct);

    public Task<IDisposableAsset<Sprite>> LoadGameIcon(CancellationToken ct) => LoadGameBanner(ct);
}
