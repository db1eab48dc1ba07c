namespace Quandrel.Playtest;

using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Quandrel.Application;
using Quandrel.Application.SaveState;
using Quandrel.Application.UserConsent;
using Quandrel.Desktop;
using Quandrel.Runtime;

/// <summary>Damages one save after the other beside a good copy, and starts the game until it has told the player.</summary>
internal static class DamagedStarts
{
    public const string Lost = "lost ";
    private const string Notice = "Phew!", Selection = "Choose a game";
    private const int MostFrames = 1200, Block = 512;

    private const string Games = nameof(ApplicationSaveState.GameSaveStates);

    private static readonly UTF8Encoding Strict = new(false, throwOnInvalidBytes: true);

    /// <summary>What nobody may lose.</summary>
    private static readonly string[] Belongings =
    [
        nameof(ApplicationSaveState.SoftCurrency), nameof(ApplicationSaveState.PremiumCurrency), nameof(ApplicationSaveState.BoostTokens),
        nameof(ApplicationSaveState.RewardChests), nameof(ApplicationSaveState.ChestUnlocks), nameof(ApplicationSaveState.InventoryItems),
        nameof(ApplicationSaveState.UnlockedGames), nameof(ApplicationSaveState.ExperienceSaveState), nameof(ApplicationSaveState.HatsSaveState),
        nameof(ApplicationSaveState.PetsSaveState), nameof(ApplicationSaveState.IAPSaveState), nameof(ApplicationSaveState.GameSaveStates),
    ];

    public static int Run(string folder, int seed, int count)
    {
        // Some games were killed before they wrote anything: those are still as the play-through has laid them down.
        string[] saves = [.. Directory.GetFiles(folder, SaveStateFileAccess.SAVE_STATE_FILENAME, SearchOption.AllDirectories)
            .Select(File.ReadAllText).Where(static save => save.Contains(nameof(ApplicationSaveState.LastSavedVersion)))];
        var random = new Random(seed);
        var data = Directory.CreateTempSubdirectory("damaged-");
        Product.DataFolder = data.FullName;
        Worker.RunsAtOnce = true;
        new UserConsentController(new(Path.Combine(data.FullName, Preferences.FileName))).SetConsent(true, true, true);
        for (int i = 0; i < count; i++)
        {
            string good = saves[random.Next(saves.Length)];
            bool canBeRead = i % 2 == 1;        // then only a value or a name is wrong, and the rest is the player's latest
            var (how, damaged) = Damage(Encoding.UTF8.GetBytes(canBeRead ? good : saves[random.Next(saves.Length)]), random, canBeRead);
            File.WriteAllText(Path.ChangeExtension(SaveStateFileAccess.SaveFilePath, "good.json"), good);
            File.WriteAllBytes(SaveStateFileAccess.SaveFilePath, damaged);
            bool isTold = IsTold(random.Next());
            if (!isTold && !canBeRead) Console.WriteLine($"{Lost}{how}: nobody told the player");
            else if (FindLoss(good, canBeRead ? damaged : null) is { } loss)
                Console.WriteLine($"{Lost}{how}: {loss} is not that of the last good save");
            foreach (var kept in data.GetFiles("save_state 2*")) kept.Delete();
        }

        data.Delete(recursive: true);
        return 0;
    }

    /// <summary>Plays the start until the notice is up, or the choice of games, then closes the game, which writes its save.</summary>
    private static bool IsTold(int seed)
    {
        using var world = new World { Random = new(seed) };
        using var end = new CancellationTokenSource();
        GameStart.Begin(end.Token).Forget();
        for (int frame = 0; frame < MostFrames; frame++)
        {
            world.Step();
            bool isTold = Sight.Find(Notice) is not null;
            if (!isTold && Sight.Find(Selection) is null) continue;
            end.Cancel();
            return isTold;
        }

        return false;
    }

    /// <param name="damaged">A text that can be read: what its values say is the player's, whether they are true or not.</param>
    private static string? FindLoss(string good, byte[]? damaged)
    {
        JsonNode before = JsonNode.Parse(good)!, after = JsonNode.Parse(File.ReadAllText(SaveStateFileAccess.SaveFilePath))!;
        var said = damaged is null ? null : JsonNode.Parse(damaged);
        // Only a game can mend what is in its own record, and does so when it is opened.
        if (damaged is not null && after[Games] is JsonObject games)
            foreach (var (game, record) in before[Games] as JsonObject ?? [])
                if (games[game] is JsonObject) games[game] = record?.DeepClone();
        return Array.Find(Belongings, member => !IsKept(before[member], after[member], said?[member], damaged is not null)) is { } lost
            ? $"{lost} ({after[lost]?.ToJsonString()}, not {before[lost]?.ToJsonString()})" : null;
    }

    private static bool IsKept(JsonNode? before, JsonNode? after, JsonNode? said, bool maySayOtherwise)
    {
        if (IsSame(before, after)) return true;
        if (!maySayOtherwise || before is null) return maySayOtherwise;
        if (before is JsonObject members)
            return after is JsonObject now && members.All(member => IsKept(member.Value, now[member.Key], (said as JsonObject)?[member.Key], true));
        return before is JsonArray entries ? after is JsonArray { Count: var count } && count >= entries.Count
            : after is not null && JsonNode.DeepEquals(after, said);
    }

    /// <summary>A start may write down what was so without a word: that there are none yet.</summary>
    private static bool IsSame(JsonNode? before, JsonNode? after) =>
        before is JsonObject had && after is JsonObject has
            ? has.All(member => had.TryGetPropertyValue(member.Key, out var earlier) ? IsSame(earlier, member.Value) : IsNothing(member.Value))
                && had.All(member => has.ContainsKey(member.Key))
            : JsonNode.DeepEquals(before, after);

    private static bool IsNothing(JsonNode? value) => value is null or JsonArray { Count: 0 } || value.ToJsonString() is "0" or "false";

    /// <summary>Until it can no longer be read, or just can: many a damaged bit makes another letter, and nobody sees it.</summary>
    private static (string How, byte[] Save) Damage(byte[] save, Random random, bool canBeRead)
    {
        while (true)
        {
            byte[] damaged = [.. save];
            int place = random.Next(save.Length);
            string how;
            switch (canBeRead ? random.Next(2) * 4 : random.Next(4))
            {
                case 0:
                    how = $"one bit of byte {place} turned";
                    damaged[place] ^= (byte)(1 << random.Next(8));
                    break;
                case 1:
                    how = $"cut after {place} bytes";
                    damaged = damaged[..place];
                    break;
                case 2:
                    how = $"a block of zeros from byte {place}";
                    Array.Clear(damaged, place, Math.Min(Block, save.Length - place));
                    break;
                case 4:
                    how = $"two letters from byte {place} overwritten";
                    damaged.AsSpan(place, Math.Min(2, save.Length - place)).Fill((byte)random.Next('0', 'z'));
                    break;
                default:
                    how = $"rubbish from byte {place}";
                    random.NextBytes(damaged.AsSpan(place, Math.Min(Block, save.Length - place)));
                    break;
            }

            if (CanBeRead(damaged) == canBeRead && !damaged.AsSpan().SequenceEqual(save)) return (how, damaged);
        }
    }

    private static bool CanBeRead(byte[] save)
    {
        try
        {
            using var text = JsonDocument.Parse(Strict.GetString(save));
            return text.RootElement.ValueKind == JsonValueKind.Object;
        }
        catch (Exception error) when (error is JsonException or DecoderFallbackException) { return false; }
    }
}
