/*
 * Steers the player's raft with the arrow keys, deciding anew every quarter of a second of game
 * time. Sail waits through Player.Until; at each decision Steer takes a goal from Choose, turns it
 * into a direction, mostly through GoAround, and Sail passes that to Player.Steer. Between
 * decisions the keys stay as they are, and they are lifted however Sail ends. The captain
 * remembers the coasts of the current level and when the raft last got anywhere.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.BargeBrawl;
using Quandrel.Runtime;
using Quandrel.Shared.Joystick;

/// <summary>
/// Sails through Barge Brawl with the arrow keys: takes people while there are seats, wood for more of them, metal for more cannons,
/// shoots from further away than the others can, and brings everybody home.
/// </summary>
public sealed class BargeCaptain(Player player)
{
    private const float Patience = 600, Decide = .25f, Range = 5.4f, Danger = 6.8f, Margin = .75f, Ahead = 7, Landing = 4.5f;

    private List<(Vector2 Place, float Radius)> coasts = [];
    private LevelBehaviour? level;
    private Vector2 seen;
    private float since, detour;

    /// <summary>Takes on everybody at once, and does not look after his raft.</summary>
    public bool IsReckless { get; init; }

    public static RaftBehaviour? Raft => Scenes.FindAll<RaftBehaviour>().Find(static raft => raft.IsPlayerRaft);

    public static bool HasWon => Scenes.Find<BargeBrawlLevelCompletedUIRoot>() != null;

    public static bool HasLost => Scenes.Find<BargeBrawlLevelFailedUIRoot>() != null;

    /// <summary>The level is uncovered, and nothing lies over it.</summary>
    public static bool CanSail => Raft != null && Scenes.Find<JoystickBehaviour>() is { } stick && stick.Object.IsActive;

    private static List<RaftBehaviour> Enemies => Scenes.FindAll<RaftBehaviour>().FindAll(static raft => !raft.IsPlayerRaft);

    /// <summary>Until the level is over, or until something else has happened.</summary>
    public async Task Sail(Func<bool>? isEnough = null, string what = "the end of the level")
    {
        float next = 0;
        var way = Vector2.Zero;
        try
        {
            await player.Until(() =>
            {
                // Checked every frame, ahead of the time gate, so the end is noticed at once and
                // only the steering waits for the next decision.
                if (HasWon || HasLost || isEnough?.Invoke() == true) return true;
                if (Clock.Time < next) return false;
                next = Clock.Time + Decide;
                var (raft, now) = (Raft, Scenes.Find<LevelBehaviour>());
                way = raft != null && now != null ? Steer(raft, now) : default;
                Player.Steer(new(way.X, 0, way.Y));
                return false;
            }, what, Patience);
        }
        finally { Player.Steer(default); }
    }

    private Vector2 Steer(RaftBehaviour raft, LevelBehaviour now)
    {
        if (level != now) Look(now);
        if (Vector2.Distance(raft.Position, seen) > .3f) (seen, since) = (raft.Position, Clock.Time);
        // A raft that has stayed within .3 of one place for 1.5 seconds counts as stuck. For the
        // next .9 seconds its course is turned a quarter to the left: (0, 1) becomes (-1, 0).
        if (Clock.Time - since > 1.5f) (detour, since) = (Clock.Time + .9f, Clock.Time);
        var goal = Choose(raft);
        // Close to the goal the raft heads straight for it, because GoAround would keep it away
        // from a goal that lies by a coast.
        var way = Vector2.Distance(goal, raft.Position) < Landing ? Vector2.Normalize(goal - raft.Position) : GoAround(raft, goal);
        return Clock.Time < detour ? new(-way.Y, way.X) : way;
    }

    private void Look(LevelBehaviour now)
    {
        // Runs once per level object, so the coasts are taken to stay where they are. Solid
        // capsules without a body count as coast.
        level = now;
        coasts = [.. Scenes.FindAll<CapsuleCollider>().Where(static post => !post.IsTrigger && post.Body == null)
            .Select(static post => (Flat(post.Transform.Position), post.Radius))];
    }

    /// <summary>
    /// The rules stand in order of urgency and the first that applies decides, so moving one
    /// changes the captain's priorities.
    /// </summary>
    private Vector2 Choose(RaftBehaviour raft)
    {
        var enemies = Enemies;
        var nearest = enemies.MinBy(enemy => Gap(raft, enemy));
        int free = raft.Pieces.Count(static piece => !piece.IsOccupied), aboard = raft.CurrentNonMainCharacterCount.CurrentValue;
        int missing = level!.CharacterDeliveryGoal - aboard;
        if (IsReckless && nearest != null) return nearest.Position;
        if (nearest != null && Gap(raft, nearest) < Danger && raft.CannonCount > 0)
        {
            var apart = Vector2.Normalize(raft.Position - nearest.Position);
            // Keeps the gap around Range: at 5 the raft backs off, at 6 it closes in, and from
            // Danger on this rule no longer applies.
            return Gap(raft, nearest) < Range ? raft.Position + apart * 4 : nearest.Position;
        }

        if (missing <= 0 && enemies.Count == 0) return GoHome(raft);
        if (missing > 0 && free > 0 && Nearest(raft, ResourceType.Character, enemies) is { } person) return person;
        // One cannon more than there are enemies, but at most three: one enemy asks for two, two
        // or more ask for three.
        int wanted = Math.Min(1 + enemies.Count, 3);
        if (enemies.Count > 0 && raft.CannonCount < wanted && (free > 0 || raft.Pieces.Any(static piece => piece.IsCannonConstruction))
            && Nearest(raft, ResourceType.Metal, enemies) is { } metal) return metal;
        // Also reached when people are missing but no seat is free, since wood makes more seats.
        if ((missing > 0 || raft.CannonCount < wanted) && Nearest(raft, ResourceType.Wood, enemies) is { } wood) return wood;
        return nearest != null ? nearest.Position : missing > 0 ? raft.Position : GoHome(raft);
    }

    /// <summary>They go ashore when he arrives: whoever is there already sails out first.</summary>
    private static Vector2 GoHome(RaftBehaviour raft)
    {
        var home = Flat(Scenes.Find<HomeIsland>()!.Transform.Position);
        return home + new Vector2(.3f, -3);
    }

    private static Vector2? Nearest(RaftBehaviour raft, ResourceType type, List<RaftBehaviour> enemies)
    {
        // Leaves out whatever lies within 8.8 of an enemy, so null can also mean that the rest is
        // too dangerous; Choose then goes on to its next rule.
        var found = Scenes.FindAll<ResourceBehaviour>().Where(thing => thing.Type == type && !thing.IsCollected && thing._collider.Enabled)
            .Select(static thing => Flat(thing.Transform.Position))
            .Where(place => !enemies.Exists(enemy => Vector2.Distance(enemy.Position, place) < Danger + 2)).ToList();
        return found.Count == 0 ? null : found.MinBy(place => Vector2.Distance(place, raft.Position));
    }

    /// <summary>From edge to edge.</summary>
    private static float Gap(RaftBehaviour raft, RaftBehaviour enemy)
    {
        // Measures between the centres of the two closest pieces. Without pieces on either side
        // the gap stays at the maximum, which reads as far away.
        float gap = float.MaxValue;
        foreach (var piece in raft.Pieces)
            foreach (var other in enemy.Pieces) gap = MathF.Min(gap, Vector3.Distance(piece.Transform.Position, other.Transform.Position));
        return gap;
    }

    private Vector2 GoAround(RaftBehaviour raft, Vector2 goal)
    {
        Vector2 place = raft.Position, way = goal - place;
        float length = way.Length();
        if (length < .05f) return default;
        way /= length;
        // Half the room that the raft needs: its outermost piece plus a margin, so it grows with
        // the raft. There must be at least one piece.
        float wide = Margin + raft.Pieces.Max(static piece => Flat(piece.Transform.LocalPosition).Length());
        foreach (var (post, radius) in coasts.OrderBy(post => Vector2.Distance(post.Place, place)))
        {
            var to = post - place;
            // Splits the way to the post into a part along the course and a part across it,
            // positive when the post lies to the right. With course (0, 1) and the post at (1, 4)
            // from the raft, along is 4 and aside is 1.
            float along = Vector2.Dot(to, way), aside = to.X * way.Y - to.Y * way.X, reach = radius + wide;
            // Skips posts that lie behind, beyond the goal or the look-ahead, or far enough to the
            // side. The nearest one left decides alone.
            if (along <= 0 || along - radius > MathF.Min(length, Ahead) || MathF.Abs(aside) > reach) continue;
            // Passes on the side away from the post: in that example the tangent is about (-.97,
            // .24), to the left.
            var tangent = new Vector2(-to.Y, to.X) / to.Length() * (aside > 0 ? 1 : -1);
            // Where the post leaves less than the raft's full width to the edge of the level, the
            // tangent is turned to the side that leads towards the origin.
            if (!level!.LevelArea.Grow(-reach - wide).Contains(post) && Vector2.Dot(tangent, -post) < 0) tangent = -tangent;     // no way through at the edge
            // Runs from 0 at the post's reach to 1 from three units further out. Far away the
            // course is mixed into the tangent; close by, a push away from the post replaces it.
            float near = Math.Clamp((to.Length() - reach) / 3, 0, 1);
            return Vector2.Normalize(tangent + way * near * .5f - to / to.Length() * (1 - near) * .3f);
        }

        return way;
    }

    /// <summary>
    /// Drops the height, so that Y of the result is Z of the world; Sail turns it back before
    /// steering.
    /// </summary>
    private static Vector2 Flat(Vector3 place) => new(place.X, place.Z);
}
