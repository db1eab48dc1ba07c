/*
 * Takes a stored evening of play, replaces the values of one JSON kind in the game records, and
 * then opens and leaves the games one after the other in a single visit. Damage walks through a
 * node's children and Change decides for each child whether to replace it or go deeper, so the two
 * call each other down the tree. Leave finds the way back to the game selection, where the next
 * game is picked.
 */
namespace Quandrel.Tests.Games;

using System.Text.Json;
using System.Text.Json.Nodes;
using Quandrel.Application;
using Quandrel.Application.SaveState;
using Quandrel.Playtest;
using Quandrel.Runtime;
using Xunit;

/// <summary>Somebody's evening, with values in the records of all games that fit their places and make no sense there.</summary>
[Collection(nameof(Product.DataFolder))]
public sealed class DamagedRecordTests
{
    /// <summary>
    /// Keeps a game that never returns to the selection from holding the test for ever.
    /// </summary>
    private const int MostKeys = 10;

    /// <summary>Home, the house and the tree are places: what stands there is tested with them.</summary>
    private static readonly string[] Places = ["Home", "Game House", "Arcade"];

    [Theory]
    [InlineData(JsonValueKind.Number, "0")]
    [InlineData(JsonValueKind.Number, "1000000000")]
    [InlineData(JsonValueKind.String, "\"nobody\"")]
    [InlineData(JsonValueKind.Array, "null")]
    [InlineData(JsonValueKind.Array, "[]")]
    [InlineData(JsonValueKind.Object, "null")]
    public void Every_game_opens_on_a_record_that_makes_no_sense(JsonValueKind kind, string value)
    {
        var save =
            JsonNode.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "Saves", "Evening", SaveStateFileAccess.SAVE_STATE_FILENAME)))!;
        // These two records stay whole, because the visit needs the places themselves to get to
        // the games.
        foreach (var (game, record) in save[nameof(ApplicationSaveState.GameSaveStates)]!.AsObject())
            if (game is not ("home" or "gamehub")) Damage(record!, kind, value);
        using var visit = new Visit(save.ToJsonString());
        foreach (string game in GameCards.All.Except(Places))
            visit.Play(async player =>
            {
                await player.PickGame(game);
                await player.Miss("Choose a game");
                // The loading screen has to be gone before the two seconds of rest, so that they
                // are spent in the game itself.
                await player.Until(static () => Sight.Find("Loading") is null, game);
                await player.Rest(2);
                await Leave(player);
            });
        visit.Close();
    }

    /// <summary>So many levels may bring a chest on the way out.</summary>
    private static async Task Leave(Player player)
    {
        for (int i = 0; i < MostKeys && Sight.Find("Choose a game") is null; i++)
        {
            // Array.Find takes the first name in this order that has a button, so a key that leads
            // home goes before "Continue"; with none in sight, Escape is pressed.
            if (Array.Find(["Send home", "Go home", "Continue"], static key => Sight.FindButton(key) is not null) is { } key) await player.Press(key);
            else await player.Hold(Key.Escape, 0);
            await player.Rest(1.5);
        }

        await player.See("Choose a game");
    }

    private static void Damage(JsonNode node, JsonValueKind kind, string value)
    {
        if (node is JsonArray entries)
        {
            for (int i = 0; i < entries.Count; i++)
                if (entries[i] is { } entry) entries[i] = Change(entry, kind, value);
        }
        else if (node is JsonObject members)
        {
            // The names are copied first, since members are assigned in the loop and that would
            // break a running enumeration. Members that are null already are left alone.
            foreach (string name in members.Select(static member => member.Key).ToArray())
                if (members[name] is { } member) members[name] = Change(member, kind, value);
        }
    }

    /// <summary>
    /// A node of the wanted kind is replaced whole, and its contents are not visited. With Number
    /// and "0", {"Level":3,"Tags":["a"]} becomes {"Level":0,"Tags":["a"]}.
    /// </summary>
    private static JsonNode? Change(JsonNode node, JsonValueKind kind, string value)
    {
        // Dates are strings in JSON, but "nobody" would not fit the place of a date, so they are
        // kept.
        bool isDate = node is JsonValue text && text.TryGetValue(out DateTime _);
        // Parsed anew for each place, because a JsonNode can have only one parent. The text "null"
        // yields a null reference, which is stored as JSON null.
        if (node.GetValueKind() == kind && !isDate) return JsonNode.Parse(value);
        Damage(node, kind, value);
        // The node still belongs to its old parent and could not be assigned again; the copy has
        // none.
        return node.DeepClone();
    }
}
