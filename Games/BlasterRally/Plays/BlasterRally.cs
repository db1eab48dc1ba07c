/*
 * Plays two races on the player's own lane and takes pictures along the way. Play sends each part
 * of the lane through Clear, which has Gather fill the string, walks up to the pins and fetches
 * more balls whenever the string runs dry. Gather takes its next goal from NextBall until none is
 * left. The first race is won; in the second the last part is stopped early, so that a rival can
 * finish first.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.BlasterRally;
using Quandrel.BlasterRally.Content;
using Quandrel.Runtime;

/// <summary>Gathers, fires and throws until the lane is empty; then once more, but he watches the others before the last pins.</summary>
public sealed class BlasterRally : Playthrough
{
    /// <summary>So many pins he leaves to stand when he means to lose.</summary>
    private const int Spared = 3;

    public override async Task Play(Player player)
    {
        await ArcadeDoor.Enter(player, "Blaster Rally", "Grab the blue balls!");
        await player.Picture("blaster-1-alley");
        var racer = Find();
        for (int part = 0; part < Lanes.Parts.Length; part++) await Clear(player, racer, part);

        await player.See("Strike!");
        await player.Rest(1.5);
        await player.Picture("blaster-6-strike");
        await player.Press("Begin Again");
        await player.See("Grab the blue balls!");
        float start = Clock.Time;
        // The racer is looked up anew, so that nothing found in the first race is steered in the
        // second.
        racer = Find();
        for (int part = 0; part < Lanes.Parts.Length - 1; part++) await Clear(player, racer, part);
        await Clear(player, racer, Lanes.Parts.Length - 1, Spared);
        await player.Walk(racer.Transform, new(Lanes.XOf(Lanes.Own), 0, Lanes.Parts[^1].Pins - 10.2f), .3f);
        await player.Until(static () => Sight.Find("Too late!") is not null, "a rival to clear his lane", 240);
        await player.Rest(2);
        await player.Picture("blaster-7-late");
        Player.Note("Seconds until a rival has won", MathF.Round(Clock.Time - start));
        await ArcadeDoor.Leave(player);
    }

    private static async Task Clear(Player player, BlasterRallyCharacter racer, int part, int spared = 0)
    {
        // Sorted by distance down the lane, so that number part picks the zone that belongs to
        // Lanes.Parts[part].
        var zone = Scenes.FindAll<ShootZone>().FindAll(static zone => zone.IdIndex == Lanes.Own)
            .OrderBy(static zone => zone.Transform.Position.Z).ElementAt(part);
        float pins = Lanes.Parts[part].Pins;
        await Gather(player, racer, pins);
        // Picture 1 is the alley, so part 0 gets number 2.
        await player.Picture($"blaster-{part + 2}-string");
        if (Scenes.FindAll<Grenade>().Find(bomb => bomb.Transform.Position.Z < pins) is { } bomb)
            await player.Walk(racer.Transform, bomb.Transform.Position, .4f);
        await player.Walk(racer.Transform, new(Lanes.XOf(Lanes.Own), 0, pins - 5), .3f);
        await player.Rest(.3);
        await player.Picture($"blaster-{part + 2}-pins");
        while (zone.Targets.Count > spared)
        {
            // An empty string alone does not end the wait: Gather would return at once if no ball
            // lay before the pins.
            await player.Until(() => zone.Targets.Count <= spared || racer.Bullets.Count == 0 && NextBall(racer, pins) != null,
                "pins to fall, or new balls", 40);
            // The wait ends for either reason, and with enough pins down no ball need be fetched.
            if (zone.Targets.Count <= spared) return;
            await player.Rest(.2);
            await Gather(player, racer, pins);
        }

        await player.Rest(.4);
        await player.Picture($"blaster-{part + 2}-open");
    }

    private static async Task Gather(Player player, BlasterRallyCharacter racer, float before)
    {
        // Ends because a ball that is taken has its collect collider switched off, and NextBall
        // then passes over it.
        while (NextBall(racer, before) is { } ball)
        {
            await player.Walk(racer.Transform, ball.Transform.Position with { Y = 0 }, .35f);
            await player.Rest(.05);
        }
    }

    private static BlasterRallyCharacter Find() => Scenes.FindAll<BlasterRallyCharacter>().Find(static racer => !racer.IsNPC)
        ?? throw new PlayException("Nobody races here");

    /// <summary>
    /// Null once no ball that can still be taken lies before the given depth.
    /// </summary>
    private static Bullet? NextBall(BlasterRallyCharacter racer, float before) => Scenes.FindAll<Bullet>()
        .FindAll(ball => ball.IdIndex == Lanes.Own && ball._collectCollider.Enabled && ball.Transform.Position.Z < before)
        .MinBy(ball => Vector3.Distance(ball.Transform.Position, racer.Transform.Position));
}
