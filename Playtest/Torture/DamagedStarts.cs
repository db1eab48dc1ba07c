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
    private const string Notice = "Phew!";
    private const int MostFrames = 1200, Block = 512;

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
            var (how, damaged) = Damage(Encoding.UTF8.GetBytes(saves[random.Next(saves.Length)]), random);
            File.WriteAllText(Path.ChangeExtension(SaveStateFileAccess.SaveFilePath, "good.json"), good);
            File.WriteAllBytes(SaveStateFileAccess.SaveFilePath, damaged);
            if (!IsTold(random.Next())) Console.WriteLine($"{Lost}{how}: nobody told the player");
            else if (FindLoss(good) is { } loss) Console.WriteLine($"{Lost}{how}: {loss} is not that of the last good save");
            foreach (var kept in data.GetFiles("save_state 2*")) kept.Delete();
        }

        data.Delete(recursive: true);
        return 0;
    }

    /// <summary>Plays the start until the notice is up, then closes the game, which writes its save.</summary>
    private static bool IsTold(int seed)
    {
        using var world = new World { Random = new(seed) };
        using var end = new CancellationTokenSource();
        GameStart.Begin(end.Token).Forget();
        for (int frame = 0; frame < MostFrames; frame++)
        {
            world.Step();
            if (Sight.Find(Notice) is null) continue;
            end.Cancel();
            return true;
        }

        return false;
    }

    private static string? FindLoss(string good)
    {
        JsonNode before = JsonNode.Parse(good)!, after = JsonNode.Parse(File.ReadAllText(SaveStateFileAccess.SaveFilePath))!;
        return Array.Find(Belongings, member => !JsonNode.DeepEquals(before[member], after[member]));
    }

    /// <summary>Until it can no longer be read: many a damaged bit makes another letter, and nobody sees it.</summary>
    private static (string How, byte[] Save) Damage(byte[] save, Random random)
    {
        while (true)
        {
            byte[] damaged = [.. save];
            int place = random.Next(save.Length);
            string how;
            switch (random.Next(4))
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
                default:
                    how = $"rubbish from byte {place}";
                    random.NextBytes(damaged.AsSpan(place, Math.Min(Block, save.Length - place)));
                    break;
            }

            if (!CanBeRead(damaged)) return (how, damaged);
        }
    }

    private static bool CanBeRead(byte[] save)
    {
        try
        {
            using var text = JsonDocument.Parse(save);
            return text.RootElement.ValueKind == JsonValueKind.Object;
        }
        catch (JsonException) { return false; }
    }
}
