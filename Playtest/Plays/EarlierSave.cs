namespace Quandrel.Playtest;

using System.Text.Json;
using System.Text.Json.Nodes;
using Quandrel.Application;
using Quandrel.Application.SaveState;
using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>
/// The files of somebody who has played an earlier version, as it wrote them. Every game opens on them, and nothing is missing: neither at
/// the start nor after he has looked into all of them.
/// </summary>
public abstract class EarlierSave : Playthrough
{
    private const string Home = "Home";

    /// <summary>What is the player's, and does not change because he looks around.</summary>
    private static readonly string[] Belongings =
    [
        nameof(ApplicationSaveState.SoftCurrency), nameof(ApplicationSaveState.PremiumCurrency), nameof(ApplicationSaveState.BoostTokens),
        nameof(ApplicationSaveState.RewardChests), nameof(ApplicationSaveState.ChestUnlocks), nameof(ApplicationSaveState.InventoryItems),
        nameof(ApplicationSaveState.UnlockedGames), nameof(ApplicationSaveState.ExperienceSaveState), nameof(ApplicationSaveState.HatsSaveState),
        nameof(ApplicationSaveState.PetsSaveState), nameof(ApplicationSaveState.GameSaveStates),
    ];

    private readonly Dictionary<string, JsonNode> before = [];

    public override DateTime Begins => new(2026, 1, 5, 20, 0, 0, DateTimeKind.Utc);

    /// <summary>Where the files lie that were kept.</summary>
    protected abstract string Folder { get; }

    public override Task Start(CancellationToken ct)
    {
        Restore(Folder);
        foreach (string file in Directory.GetFiles(Product.DataFolder)) before[Path.GetFileName(file)] = JsonNode.Parse(File.ReadAllText(file))!;
        return Desktop.GameStart.Begin(ct);
    }

    /// <summary>Puts the files of one of these players where the game finds them.</summary>
    public static void Restore(string folder)
    {
        foreach (string file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Saves", folder)))
            File.Copy(file, Path.Combine(Product.DataFolder, Path.GetFileName(file)));
    }

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        await player.See("Choose a game");
        await player.Rest(1);
        JsonNode then = before[SaveStateFileAccess.SAVE_STATE_FILENAME], now = ReadSave();
        foreach (string belonging in Belongings) Compare(then[belonging], now[belonging], belonging, isExact: true);

        foreach (string game in GameCards.All.Where(static game => game != Home))
        {
            await Open(player, game);
            if (game == "Arcade") await LookIntoTree(player);
            await GameCards.Leave(player, game);
        }

        await Open(player, Home);
        foreach (var (file, content) in before)
            Compare(content, JsonNode.Parse(await Worker.Run(() => File.ReadAllText(Path.Combine(Product.DataFolder, file))))!, file, isExact: false);
    }

    private static async Task Open(Player player, string game)
    {
        await player.PickGame(game);
        await player.Miss("Choose a game");
        await player.Until(static () => Sight.Find("Loading") is null, "the game");
        await player.Rest(3);
    }

    private static async Task LookIntoTree(Player player)
    {
        foreach (var game in ArcadeGame.All)
        {
            await player.PickFromList(game.Name);
            await player.Until(() => ArcadeVisit.Current.Scene == game.Scene, $"\"{game.Name}\" to open");
            await player.Rest(1);
            await player.Press("Back");
            await ArcadeDoor.ReachTree(player);
        }
    }

    /// <param name="isExact">Each value is as it was. Otherwise no list has become shorter, and nothing has fewer levels, coins or gems.</param>
    private static void Compare(JsonNode? then, JsonNode? now, string place, bool isExact)
    {
        if (then is JsonObject members)
        {
            foreach (var (name, value) in members) Compare(value, (now as JsonObject)?[name], $"{place}.{name}", isExact);
        }
        else if (then is JsonArray entries)
        {
            int count = (now as JsonArray)?.Count ?? 0;
            if (count < entries.Count) throw new PlayException($"{place}: {count} are left of {entries.Count}");
            for (int i = 0; isExact && i < entries.Count; i++) Compare(entries[i], now![i], $"{place}[{i}]", isExact);
        }
        else if (isExact ? !JsonNode.DeepEquals(then, now)
            : then?.GetValueKind() == JsonValueKind.Number && IsEarned(place) && (now is null || (double)now < (double)then))
            throw new PlayException($"{place}: {now?.ToJsonString()}, not {then?.ToJsonString()}");
    }

    private static bool IsEarned(string place) =>
        Array.Exists(["Level", "level", "Currency", "Coins", "Amount", "gems", "supply"],
            word => place[(place.LastIndexOf('.') + 1)..].Contains(word, StringComparison.Ordinal));
}
