namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Rafts;
using Quandrel.Runtime;

/// <summary>Steers a raft as one would at first sight: to whatever floats near by, and once there are cannons enough, to the others.</summary>
public static class Skipper
{
    private const float Reach = .7f, Glance = .25f, Near = 6.5f, InRange = 5.2f, Stuck = .05f, Away = 1.2f;

    /// <summary>So near to an island his crew would go ashore.</summary>
    private const float Shore = 7.5f;

    private static readonly Vector3 Middle = new(0, 0, 20);

    public static Raft Raft => Scenes.FindAll<Raft>().Find(static raft => raft.PlayerRaft)
        ?? throw new PlayException($"Nobody sails here. On the screen: {Sight.Describe()}");

    /// <summary>Gathers until something is so.</summary>
    public static async Task Gather(Player player, Func<bool> isEnough, string what, float seconds = 240)
    {
        var raft = Raft;
        float end = Clock.Time + seconds;
        while (!isEnough() && !raft.Dead)
        {
            if (Clock.Time > end) throw new PlayException($"Gathered for {seconds} s in vain: {what}");
            var (target, from) = (FindThing(raft), raft.Transform.Position);
            await Steer(player, target ?? Middle, Glance);
            if (Vector3.Distance(raft.Transform.Position, from) < Stuck) await Steer(player, Middle, Away);       // something is in the way
        }
    }

    /// <summary>With fewer blocks he mends his raft before he looks for a fight.</summary>
    private const int Sound = 9;

    /// <summary>
    /// Goes after the nearest rival. Outgunned he circles about him, for who keeps moving is hard to hit; else he lies still, and his own balls find
    /// their goal. Between the blows he fishes for whatever makes up for his losses.
    /// </summary>
    /// <returns>The rival who has sunk; none if it was the player.</returns>
    public static async Task<Raft?> Hunt(Player player, float seconds = 240)
    {
        var raft = Raft;
        var rivals = Scenes.FindAll<Raft>().FindAll(static rival => rival.NPC && !rival.Dead);
        float end = Clock.Time + seconds;
        while (!raft.Dead)
        {
            if (rivals.Find(static rival => rival.Dead) is { } sunk) return sunk;
            if (Clock.Time > end) throw new PlayException($"Everybody is still afloat after {seconds} s");
            var prey = rivals.MinBy(rival => Vector3.Distance(rival.Transform.Position, raft.Transform.Position))!;
            bool isNear = Vector3.Distance(prey.Transform.Position, raft.Transform.Position) < Near;
            if ((raft.Blocks.Count < Sound || raft.Crew.Count < 2) && FindThing(raft) is { } thing)
            {
                await Steer(player, thing, Glance);
                continue;
            }

            if (isNear && raft.Cannons.Count > prey.Cannons.Count)
            {
                await player.Rest(Glance);
                continue;
            }

            var way = prey.Transform.Position - raft.Transform.Position;
            var aside = new Vector3(way.Z, 0, -way.X);
            await Steer(player, raft.Transform.Position + way * (way.Length() - InRange) + aside, Glance);
        }

        return null;
    }

    /// <summary>Goes towards a place for a moment.</summary>
    public static async Task Steer(Player player, Vector3 to, float seconds)
    {
        float end = Clock.Time + seconds;
        await player.WalkUntil(Raft.Transform, to, _ => Clock.Time >= end);
    }

    /// <summary>The nearest thing that there is room for, and not beside an island: cannons and people first.</summary>
    private static Vector3? FindThing(Raft raft)
    {
        bool hasRoom = raft.HasEmptyBlocks();
        Vector3? best = null;
        float least = float.MaxValue;
        var islands = Scenes.FindAll<Island>();
        if (raft.Blocks.Count < raft._blockSlots.Count) Look<RaftPart>(1, static part => part.Collider.Enabled);
        if (hasRoom || raft.GetArrayWithResources() is not null) Look<Resource>(1.2f, static keg => keg.Collider.Enabled);
        if (hasRoom) Look<Cannon>(.35f, static cannon => cannon._pickupCollider.Enabled);
        if (hasRoom) Look<RaftCharacter>(.6f, static person => person._collider.Enabled);
        return best;

        void Look<T>(float cost, Func<T, bool> isFree) where T : Component
        {
            foreach (var thing in Scenes.FindAll<T>())
            {
                var place = thing.Transform.Position;
                float distance = Vector3.Distance(place with { Y = 0 }, raft.Transform.Position) * cost;
                if (distance < Reach * cost || distance > least || !isFree(thing)) continue;
                if (islands.Exists(island => Vector3.Distance(island.Transform.Position, place) < Shore)) continue;
                (best, least) = (place, distance);
            }
        }
    }
}
