namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.BargeBrawl;
using Quandrel.Runtime;
using Quandrel.Shared.Joystick;

/// <summary>
/// Sails through Barge Brawl with the arrow keys: takes people while there are seats, wood for more of them, metal for more cannons,
/// fights from where he can shoot and the others cannot, and brings everybody home. He knows no more than the picture shows him: when there is
/// nothing in it, he looks where he has not been yet.
/// </summary>
public sealed class BargeCaptain(Player player)
{
    private const float Patience = 420, Thought = .2f, Margin = .75f, Landing = 3, Tight = 40, MostCannons = 3;

    /// <summary>From the middle of a cannon's piece to that of its target, with a little to spare.</summary>
    private const float OwnRange = 6.1f, TheirRange = 5.8f, Sight = 8.5f;

    /// <summary>So near both sides hit.</summary>
    private const float Duelling = 4.6f;

    private const float Waiting = 10, Boldness = 6;
    private const int Ways = 16, StepsAhead = 2;

    /// <summary>Seconds without coming nearer after which he leaves a thing where it is: a large raft does not get into every corner.</summary>
    private const float GivesUpAfter = 15;

    /// <summary>Seconds in which all would have gone ashore.</summary>
    private const float Berthed = 3;

    /// <summary>From one place where he looks to the next.</summary>
    private const float Lookout = 4;

    private readonly HashSet<ResourceBehaviour> hopeless = [];
    private readonly List<Vector2> unseen = [];
    private List<(Vector2 Place, float Radius)> coasts = [];
    private ResourceBehaviour? wanted;
    private float nearest, nearestSince, lookedAt;
    private LevelBehaviour? level;
    private Vector2 seen;
    private float since, detour, decided, arrived;
    private int strength;

    /// <summary>Rams whoever is nearest, and looks after nothing.</summary>
    public bool IsReckless { get; init; }

    /// <summary>Stays before the guns of whoever is nearest, and looks after nothing.</summary>
    public bool IsProud { get; init; }

    public static RaftBehaviour? Raft => Scenes.FindAll<RaftBehaviour>().Find(static raft => raft.IsPlayerRaft);

    public static bool HasWon => Scenes.Find<BargeBrawlLevelCompletedUIRoot>() != null;

    public static bool HasLost => Scenes.Find<BargeBrawlLevelFailedUIRoot>() != null;

    /// <summary>The level is uncovered, and nothing lies over it.</summary>
    public static bool CanSail => Raft != null && Scenes.Find<JoystickBehaviour>() is { } stick && stick.Object.IsActive;

    public static List<RaftBehaviour> Enemies => Scenes.FindAll<RaftBehaviour>().FindAll(static raft => !raft.IsPlayerRaft);

    /// <summary>Until the level is over, or until something else has happened.</summary>
    public async Task Sail(Func<bool>? isEnough = null, string what = "the end of the level")
    {
        float next = 0;
        try
        {
            await player.Until(() =>
            {
                if (HasWon || HasLost || isEnough?.Invoke() == true) return true;
                if (Clock.Time < next) return false;
                next = Clock.Time + Thought;
                var (raft, now) = (Raft, Scenes.Find<LevelBehaviour>());
                var way = raft != null && now != null && raft.CurrentSize > 0 ? Decide(raft, now) : default;
                Player.Steer(new(way.X, 0, way.Y));
                return false;
            }, what, Patience);
        }
        finally { Player.Steer(default); }
    }

    private Vector2 Decide(RaftBehaviour raft, LevelBehaviour now)
    {
        if (level != now)
        {
            level = now;
            hopeless.Clear();
            unseen.Clear();
            coasts = [.. Scenes.FindAll<CapsuleCollider>().Where(static post => !post.IsTrigger && post.Body == null)
                .Select(static post => (Flat(post.Transform.Position), post.Radius))];
        }

        var enemies = Enemies;
        if (raft.CurrentNonMainCharacterCount.CurrentValue >= now.CharacterDeliveryGoal) enemies.RemoveAll(static enemy => enemy.CannonCount == 0);
        var nearest = enemies.MinBy(enemy => Vector2.Distance(enemy.Position, raft.Position));
        if (IsReckless && nearest != null) return GoTo(raft, nearest.Position);
        if (IsProud && nearest != null) return Gap(raft.Pieces, nearest.Pieces, default) > Duelling ? GoTo(raft, nearest.Position) : default;
        bool isBusy = raft.CurrentNonMainCharacterCount.CurrentValue < now.CharacterDeliveryGoal;      // his guns fire meanwhile
        if (!isBusy && nearest != null && raft.CannonCount > 0 && Gap(raft.Pieces, nearest.Pieces, default) < Sight)
            return HasPatience(raft, enemies) ? Fight(raft, enemies) : GoTo(raft, nearest.Position);
        return GoTo(raft, ChooseGoal(raft, enemies, nearest));
    }

    /// <summary>Whoever waits for a better moment waits for ever: after a while without a hit on either side he goes at them.</summary>
    private bool HasPatience(RaftBehaviour raft, List<RaftBehaviour> enemies)
    {
        int now = enemies.Append(raft).Sum(static any => any.CurrentSize + any.CannonCount);
        if (now != strength) (strength, decided) = (now, Clock.Time);
        return (Clock.Time - decided) % (Waiting + Boldness) < Waiting;
    }

    /// <summary>Looks a step ahead to all sides: who can be shot from there, who could shoot back, what is in the way.</summary>
    private Vector2 Fight(RaftBehaviour raft, List<RaftBehaviour> enemies)
    {
        var guns = raft.Pieces.Where(static piece => piece.HasCannon).ToList();
        var theirs = enemies.SelectMany(static enemy => enemy.Pieces).ToList();
        var theirGuns = theirs.FindAll(static piece => piece.HasCannon);
        var (best, most) = (Vector2.Zero, Rate(Vector2.Zero));
        for (int i = 0; i < Ways; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Ways);
            float rated = Rate(new Vector2(cos, sin) * 1.5f);
            if (rated > most) (best, most) = (new(cos, sin), rated);
        }

        if (best != default || Gap(guns, theirs, default) <= OwnRange) return best;
        return GoTo(raft, enemies.MinBy(enemy => Vector2.Distance(enemy.Position, raft.Position))!.Position);

        float Rate(Vector2 step)
        {
            float rated = -5 * MathF.Max(0, Gap(guns, theirs, step) - OwnRange) - 2 * MathF.Max(0, TheirRange - Gap(raft.Pieces, theirGuns, step));
            var place = raft.Position + step;
            float wide = Width(raft);
            foreach (var (post, radius) in coasts) rated -= 8 * MathF.Max(0, radius + wide + .5f - Vector2.Distance(post, place));
            var room = level!.LevelArea.Grow(-wide - .8f);
            return rated - 8 * Vector2.Distance(place, Vector2.Clamp(place, new(room.X, room.Y), new(room.Right, room.Top)));
        }
    }

    private Vector2 ChooseGoal(RaftBehaviour raft, List<RaftBehaviour> enemies, RaftBehaviour? nearest)
    {
        int free = raft.Pieces.Count(static piece => !piece.IsOccupied),
            missing = level!.CharacterDeliveryGoal - raft.CurrentNonMainCharacterCount.CurrentValue;
        bool wantsCannon = nearest != null && raft.CannonCount < Math.Min(1 + enemies.Count, MostCannons);
        bool hasRoomForMetal = free > 0 || raft.Pieces.Any(static piece => piece.IsCannonConstruction);
        foreach (float caution in (ReadOnlySpan<float>)[Sight + 1.5f, 0])       // who finds nothing in safe water takes a risk
        {
            if (missing > 0 && free > 0 && FindNearest(ResourceType.Character, caution) is { } person) return person;
            if (wantsCannon && hasRoomForMetal && FindNearest(ResourceType.Metal, caution) is { } metal) return metal;
            if (free == 0 && (missing > 0 || wantsCannon) && FindNearest(ResourceType.Wood, caution) is { } wood) return wood;
        }

        if (missing > 0) return Explore(raft);
        return nearest != null ? nearest.Position : FindBerth(raft);

        Vector2? FindNearest(ResourceType type, float caution)
        {
            (Vector2? found, ResourceBehaviour? best) = (null, null);
            foreach (var thing in Scenes.FindAll<ResourceBehaviour>())
            {
                var place = Flat(thing.Transform.Position);
                if (thing.Type != type || thing.IsCollected || !thing._collider.Enabled || hopeless.Contains(thing) || !IsKnown(thing)) continue;
                if (enemies.Exists(enemy => enemy.CannonCount > 0 && Vector2.Distance(enemy.Position, place) < caution)) continue;
                if (found is null || Vector2.Distance(place, raft.Position) < Vector2.Distance(found.Value, raft.Position))
                    (found, best) = (place, thing);
            }

            if (best != null) Pursue(best, Vector2.Distance(found!.Value, raft.Position));
            return found;
        }
    }

    /// <summary>In the picture, or at the end of an arrow.</summary>
    private static bool IsKnown(ResourceBehaviour thing) =>
        IsInPicture(thing.Transform.Position) || thing is CharacterResourceBehaviour { WaypointTarget.IsActive.CurrentValue: true };

    private static bool IsInPicture(Vector3 place)
    {
        var seen = OutputCamera.Main!.WorldToScreen(place);
        return seen.X > 0 && seen.X < GameView.Width && seen.Y > 0 && seen.Y < GameView.Height;
    }

    private Vector2 Explore(RaftBehaviour raft)
    {
        unseen.RemoveAll(static place => IsInPicture(new(place.X, 0, place.Y)));
        var waters = level!.LevelArea.Grow(-Lookout / 2);
        if (unseen.Count == 0)
            for (float x = waters.X; x <= waters.Right; x += Lookout)
                for (float z = waters.Y; z <= waters.Top; z += Lookout) unseen.Add(new(x, z));
        return unseen.MinBy(place => Vector2.Distance(place, raft.Position));
    }

    /// <summary>People go ashore as he comes in: when nobody has done so for a while, he sails out again.</summary>
    private Vector2 FindBerth(RaftBehaviour raft)
    {
        if (!raft.IsInHomeIslandZone.CurrentValue) arrived = Clock.Time;
        var home = Flat(Scenes.Find<HomeIsland>()!.Transform.Position);
        return home + new Vector2(.3f, Clock.Time - arrived > Berthed ? -12 : -3);
    }

    private void Pursue(ResourceBehaviour thing, float distance)
    {
        bool hasLookedAway = Clock.Time - lookedAt > 1;
        lookedAt = Clock.Time;
        if (thing != wanted || hasLookedAway || distance < nearest - .3f) (wanted, nearest, nearestSince) = (thing, distance, Clock.Time);
        else if (Clock.Time - nearestSince > GivesUpAfter) hopeless.Add(thing);
    }

    /// <summary>Who is stuck goes to a side for a moment.</summary>
    private Vector2 GoTo(RaftBehaviour raft, Vector2 goal)
    {
        if (Vector2.Distance(raft.Position, seen) > .3f) (seen, since) = (raft.Position, Clock.Time);
        if (Clock.Time - since > 1.5f) (detour, since) = (Clock.Time + .9f, Clock.Time);
        var way = goal - raft.Position;
        float length = way.Length();
        if (length < .05f) return default;
        way = length < Landing ? way / length : Vector2.Normalize(FindWay(raft, goal) - raft.Position);
        return Clock.Time < detour ? new(-way.Y, way.X) : way;
    }

    /// <summary>The next place on the shortest way for a raft as wide as this one.</summary>
    private Vector2 FindWay(RaftBehaviour raft, Vector2 goal)
    {
        float wide = Width(raft);
        var area = level!.LevelArea;
        var free = area.Grow(-wide);
        Dictionary<Vector2Int, (float Way, Vector2Int Next)> known = [];
        PriorityQueue<(Vector2Int At, Vector2Int Next, float Way), float> open = new();
        Vector2Int start = Cell(goal), end = Cell(raft.Position);
        open.Enqueue((start, start, 0), 0);
        while (open.TryDequeue(out var found, out _) && !known.ContainsKey(end))
        {
            if (!known.TryAdd(found.At, (found.Way, found.Next))) continue;
            for (int x = -1; x <= 1; x++)
                for (int y = -1; y <= 1; y++)
                {
                    var next = new Vector2Int(found.At.X + x, found.At.Y + y);
                    if (known.ContainsKey(next) || !area.Contains(next)) continue;
                    float way = found.Way + new Vector2(x, y).Length() * (IsFree(next) ? 1 : Tight);
                    open.Enqueue((next, found.At, way), way);
                }
        }

        for (int i = 0; i < StepsAhead && known.TryGetValue(end, out var step) && end != start; i++) end = step.Next;
        return end == start ? goal : end;

        bool IsFree(Vector2 place) => free.Contains(place) && !coasts.Exists(coast => Vector2.Distance(coast.Place, place) < coast.Radius + wide);

        static Vector2Int Cell(Vector2 place) => new((int)MathF.Round(place.X), (int)MathF.Round(place.Y));
    }

    private static float Width(RaftBehaviour raft) => Margin + raft.Pieces.Max(static piece => Flat(piece.Transform.LocalPosition).Length());

    /// <summary>From the nearest of these to the nearest of those, once these have moved by a step.</summary>
    private static float Gap(IEnumerable<RaftPiece> these, IReadOnlyList<RaftPiece> those, Vector2 step)
    {
        float gap = 1000;
        foreach (var piece in these)
            foreach (var other in those)
                gap = MathF.Min(gap, Vector2.Distance(Flat(piece.Transform.Position) + step, Flat(other.Transform.Position)));
        return gap;
    }

    private static Vector2 Flat(Vector3 place) => new(place.X, place.Z);
}
