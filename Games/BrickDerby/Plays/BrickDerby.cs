/*
 * Plays two rounds through the same door, steering the player's racer and taking pictures on the
 * way. Both rounds alternate between Gather, which walks to loose bricks, and Climb, which spends
 * them on the stairs. The first ends in the rocket; the second stops two steps short and waits for
 * a rival to win. Progress is read from the scene through Built, not counted here.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.BrickDerby;
using Quandrel.Runtime;

/// <summary>A few bricks, a few steps, until the rocket flies home; then again, but he leaves out the last steps until a rival is faster.</summary>
public sealed class BrickDerby : Playthrough
{
    private const string Game = "Brick Derby", Late = "Too late!", Home = "Flying home!";
    private const int Load = 4;

    public override async Task Play(Player player)
    {
        await ArcadeDoor.Enter(player, Game, "Grab yellow, build up!");
        await player.Picture("brickderby-1-moon");
        var (racer, zone) = Find();
        // Bricks on the back count as well, so the loop may end before the last steps are laid;
        // the walk to the rocket below lays those.
        while (Built(zone) + racer.Blocks.Count < Stairs.Count)
        {
            await Gather(player, racer, Math.Min(Load, Stairs.Count - Built(zone)));
            await player.Picture("brickderby-2-load");
            await Climb(player, racer, zone, Stairs.Count);
            await player.Picture("brickderby-3-steps");
        }

        await player.WalkInto(racer.Transform, zone.Transform.Position + Vector3.UnitZ * Stairs.ToRocket, Home);
        Player.Expect(Stairs.Count, Built(zone), "Steps that were built");
        await player.Rest(1.6f);
        await player.Picture("brickderby-4-home");
        await player.Press("Begin Again");
        await player.See("Grab yellow, build up!");
        // Racer and zone are looked up afresh for the new round, and the rival's time runs from
        // here.
        float start = Clock.Time;
        (racer, zone) = Find();
        while (Built(zone) < Stairs.Count - 2)
        {
            // Never asks for more than is missing: with three steps to go it is three bricks, not
            // four.
            await Gather(player, racer, Math.Min(Load, Stairs.Count - 2 - Built(zone)));
            await Climb(player, racer, zone, Stairs.Count - 2);
        }

        await player.Until(static () => Sight.Find(Late) is not null, "a rival to get home", 120);
        Player.Note("Seconds until a rival flies", MathF.Round(Clock.Time - start));
        await player.Rest(2);
        await player.Picture("brickderby-5-late");
        await ArcadeDoor.Leave(player);
    }

    private static async Task Gather(Player player, BrickDerbyCharacter racer, int load)
    {
        while (racer.Blocks.Count < load)
        {
            var from = racer.Transform.Position;
            // Only bricks of colour 0 that lie free on the ground: those in the air are too high,
            // and those carried or built in have a parent.
            var next = Scenes.FindAll<Block>().FindAll(block => block.IdIndex == 0 && !racer.Blocks.Contains(block)
                && block.Object.Parent == null && block.Transform.Position.Y < .1f)
                .MinBy(block => Vector3.Distance(block.Transform.Position, from));
            // With none in sight he goes with what he has, but never empty-handed.
            if (next == null)
            {
                if (racer.Blocks.Count > 0) return;
                await player.Rest(.1);      // more are falling
                continue;
            }

            await player.Walk(racer.Transform, next.Transform.Position, .4f);
            // Others may be touched on the way, so he can end up with more than the load.
            await player.Until(() => racer.Blocks.Contains(next), "a brick on the back");
        }
    }

    /// <summary>Up as far as the bricks go, which may be more than he went for, but only so many steps.</summary>
    private static async Task Climb(Player player, BrickDerbyCharacter racer, BuildZone zone, int most)
    {
        var foot = zone.Transform.Position;
        // Back to the foot only if he is lower than his last step but one; with five steps built
        // that is below four rises. Otherwise he walks on from where he stands.
        if (Built(zone) == 0 || racer.Transform.Position.Y < Moon.Rise * (Built(zone) - 1))
            await player.Walk(racer.Transform, foot - Vector3.UnitZ * .5f, .25f);

        await player.WalkUntil(racer.Transform, foot + Vector3.UnitZ * Stairs.ToRocket, _ => racer.Blocks.Count == 0 || Built(zone) >= most);
    }

    /// <summary>
    /// Asks the slots themselves, since a slot that the player builds is not taken off the zone's
    /// BuildSlots.
    /// </summary>
    private static int Built(BuildZone zone) => zone.Object.GetAllInChildren<BuildSlot>().Count(static slot => slot.IsBuilt);

    private static (BrickDerbyCharacter Racer, BuildZone Zone) Find() => (Scenes.FindAll<BrickDerbyCharacter>().Find(static racer => !racer.IsNPC)
        ?? throw new PlayException("Nobody races here"), Scenes.FindAll<BuildZone>().Find(static zone => zone.IdIndex == 0)!);
}
