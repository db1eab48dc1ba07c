/*
 * Drives one of two fort games from the menu through a won battle, a lost one, a retry and the way
 * back, and checks the saved level and attempts on the way. Subclasses choose the field; both
 * fields share the same private course. Begin must come before a fight, since it waits until a
 * running battle is in the scene. Fight hands the playing to Bastion and reads the result from the
 * hero, while a second task takes pictures beside it.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using System.Text.Json.Nodes;
using Quandrel.RampartRaise;
using Quandrel.Runtime;

/// <summary>On a field of the forts: a battle is won, the next one lost by walking into the arrows, tried again, and left.</summary>
public abstract class Campaign : Playthrough
{
    /// <summary>
    /// The eighth loss throws, so at most seven are followed by another try.
    /// </summary>
    private const int MostBattles = 8;

    protected static Task OnIslands(Player player) => Play(player, "Atoll Bastions", "rampartraiseisland", "atoll");

    protected static Task OnBoats(Player player) => Play(player, "Harbor Bastions", "rampartraiseboats", "harbour");

    private static async Task Play(Player player, string game, string id, string picture)
    {
        await player.PickGame(game);
        await Begin(player);
        await player.Picture($"rampartraise-{picture}-1-start");
        int lost = 0;
        // Pictures belong to the first battle alone; a retry passes null and takes none.
        while (!await Fight(player, lost == 0 ? picture : null))
        {
            if (++lost == MostBattles) throw new PlayException($"Cannot win a battle: {Bastion.Describe()}");
            await player.Press("Try again");
            await Begin(player);
        }

        await player.See("Victory!");
        await player.Rest(1);
        await player.Picture($"rampartraise-{picture}-6-won");
        await player.Press("Next level");
        await Begin(player);
        Expect(id, level: 2, attempts: 0);

        await Bastion.Surrender(player);
        await player.See("Oh no!");
        await player.Rest(1);
        await player.Picture($"rampartraise-{picture}-7-lost");
        await player.Press("Try again");
        await Begin(player);
        Expect(id, level: 2, attempts: 1);
        await player.Press("Back");
        await player.See("Choose a game");
        // Leaving a begun battle counts as an attempt too: 0 on arrival, 1 after the defeat, 2
        // after Back.
        Expect(id, level: 2, attempts: 2);
    }

    private static async Task Begin(Player player)
    {
        // An engine whose battle has ended does not count, or the old battle could pass for the
        // new one.
        await player.Until(static () => Scenes.Find<RampartRaiseEngine>() is var engine && engine != null && !engine.HasEnded
            && Sight.Find("Loading") is null, "a battle");
        await player.Rest(1);
    }

    /// <returns>Whether the player has won.</returns>
    private static async Task<bool> Fight(Player player, string? picture)
    {
        using var watch = CancellationTokenSource.CreateLinkedTokenSource(player.End);
        if (picture is not null) TakePictures(player, picture, watch.Token).Forget();
        await Bastion.Fight(player);
        // Ends the picture task's waits, whose conditions may never come true once the battle is
        // over.
        watch.Cancel();
        var hero = Bastion.Hero;
        if (hero.Alive && picture is not null)
        {
            await player.Rest(1.2);
            await player.Picture($"rampartraise-{picture}-5-last");
        }

        return hero.Alive;
    }

    private static async Task TakePictures(Player player, string picture, CancellationToken ct)
    {
        var (engine, hero) = (Bastion.Battle, Bastion.Hero);
        await Wait.Until(() => hero._liftables.Count >= 6, ct);
        await player.Picture($"rampartraise-{picture}-2-load");
        await Wait.Until(() => engine.LevelForts.Exists(static fort => fort.Id == 0 && fort.Blocks.Count >= 3), ct);
        await Wait.Seconds(.15, ct);
        await player.Picture($"rampartraise-{picture}-3-fort");
        await Wait.Until(() => engine.LevelForts.Exists(static fort => fort.Id == 0 && fort.Blocks.Count >= 5)
            && Scenes.FindAll<RampartRaiseProjectile>().Count > 2, ct);
        await player.Picture($"rampartraise-{picture}-4-arrows");
    }

    /// <summary>
    /// Compares JSON text, so the record must hold these two fields in this order and nothing else.
    /// </summary>
    private static void Expect(string game, int level, int attempts)
    {
        var record = new JsonObject { ["Level"] = level, ["LevelAttempts"] = attempts };
        Player.Expect(record.ToJsonString(), ReadSave()["GameSaveStates"]![game]!.ToJsonString(), "The record of " + game);
    }
}
