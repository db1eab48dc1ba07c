/*
 * Goes through the shipped manifest and the registered content and tries to enter or make what is
 * there. The first test starts the whole application, the other two need only a World with
 * AllContent registered in it. Faults and gaps are gathered across games and keys, so one broken
 * entry does not hide the next.
 */
namespace Quandrel.Tests.Desktop;

using Quandrel.Application;
using Quandrel.Application.Experience;
using Quandrel.Application.GameInitialization;
using Quandrel.Art;
using Quandrel.Desktop;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Quandrel.Tests.Application.Content;
using Quandrel.Tests.Application.Shell;
using Xunit;

/// <summary>
/// The house as it is shipped, all games in one process. A game may run well by itself and still be dead here, by a key that two of
/// them use or by a service that only its own tests bind.
/// </summary>
[Collection(nameof(Product.DataFolder))]        // the older home stores itself whenever it closes
public sealed class ManifestTests
{
    [Fact]
    public void Every_game_can_be_entered()
    {
        using var application = new RunningApplication(null, [.. GameManifest.Games]);
        application.Start();
        var faults = new List<string>();
        foreach (var game in GameManifest.Games)
        {
            var info = game.Inert;
            try
            {
                // An unbound factory comes back as null and fails on Create; the catch below turns
                // that into a fault of this game.
                var context = application.Services.TryResolve<GameContext.Factory>(info.GameId)!.Create();
                // The game is taken down at once, before the next one is entered.
                context.Object.DestroyNow();
            }
            catch (Exception error) { faults.Add($"{info.GameId}: {error.Message}"); }

            if (info.DisplayName.Length == 0 || info.ShortCode.Length is < 1 or > 3) faults.Add($"{info.GameId}: has no name or no short code");
            if (info._gameBanner is null || info._gameIcon is null) faults.Add($"{info.GameId}: has no picture");
            // Missing pictures are reported above and dropped here, so that they do not break the
            // search for icons.
            var pictures = new[] { info._gameBanner, info._gameIcon }.OfType<AssetReference<Sprite>>();
            foreach (string icon in pictures.Select(static picture => picture.Load().Result.Icon).Distinct())
                if (!Icons.Sheet.Has(icon)) faults.Add($"{info.GameId}: nobody has drawn its icon \"{icon}\" in Art/Icons");
            // The play-through is found by name: a game whose type is BellContext needs a type
            // Bell in the namespace of Playthrough. Only the game selection is let off.
            string play = info.GetType().Name.Replace("Context", "", StringComparison.Ordinal);
            if (info.GameId != CommonGameIds.GAME_SELECTION
                && typeof(Playthrough).Assembly.GetType($"{typeof(Playthrough).Namespace}.{play}") is null)
                faults.Add($"{info.GameId}: no play-through wins it; write {play}.cs in the game's folder Plays");
        }

        // With 8 games opened by level, 7 need a level after the first. If only 6 such levels
        // unlock a game, one is never opened.
        int opened = GameManifest.Games.Count(static game => game.Inert._isOpenedByLevel) - 1;      // the first one needs no level
        int levels = Assets.Load<PlayerLevelConfigs>(PlayerLevelConfigsProvider.KEY).Result.PlayerLevelConfigsArray.Skip(1)
            .Count(static level => level.UnlocksGame);
        if (opened > levels)
            faults.Add($"{opened - levels} games are never opened: no level is left for them. What is always open is a Place in the manifest");
        Assert.True(faults.Count == 0, string.Join("\n", faults));
        Assert.Equal(GameManifest.Games.Count, GameManifest.Games.DistinctBy(static game => game.Inert.GameId).Count());
        Assert.Equal(GameManifest.Games.Count, GameManifest.Games.DistinctBy(static game => game.Inert.ShortCode).Count());
    }

    [Fact]
    public void The_gift_of_boost_tokens_names_the_games_that_take_them()
    {
        using var world = new World();
        AllContent.Register();
        using var gift = Assets.Load<Template>("Application/BoostTokensRewardUI");
        // Labels that are inactive at first count too, since the text may be spread over parts
        // shown later.
        string words = string.Join(' ', gift.Result.Create().GetAllInChildren<Label>(includeInactive: true).Select(static label => label.Text));
        // This holds both ways: a game with boosts must be named, and one without must not appear,
        // not even inside a longer word.
        Assert.All(GameManifest.Games.Select(static game => game.Inert),
            game => Assert.Equal(game.HasBoosts, words.Contains(game.DisplayName, StringComparison.Ordinal)));
    }

    [Fact]
    public void Everything_that_is_registered_can_be_made()
    {
        using var world = new World();
        AllContent.Register();
        var walk = new ContentWalk();
        walk.From<object>();
        foreach (string key in world.Assets.GetAddresses())
        {
            // What fails here joins the gaps that the walk has found itself, under the key it
            // belongs to.
            try { Make(key); }
            catch (Exception error) { walk.Gaps.Add($"{key}: {error.Message}"); }
        }

        Assert.True(walk.Gaps.Count == 0, string.Join("\n", walk.Gaps));
    }

    /// <summary>
    /// Makes a scene or a template once and takes it away again. Keys of another kind are passed
    /// over.
    /// </summary>
    private static void Make(string key)
    {
        if (Is<SceneTemplate>(key))
        {
            var loading = Scenes.Load(key);
            // Loading gets a frame to finish before its result is read.
            World.Current.Step();
            Scenes.Unload(loading.Result).Forget();
        }
        else if (Is<Template>(key)) Assets.Instantiate(key).Dispose();
    }

    /// <summary>
    /// Finds the kind of a key by loading it as T. Only an InvalidKeyException means no; other
    /// errors go on to the caller and are noted as a gap.
    /// </summary>
    private static bool Is<T>(string key) where T : class
    {
        try
        {
            Assets.Load<T>(key).Dispose();
            return true;
        }
        catch (InvalidKeyException) { return false; }
    }
}
