namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Holds the player's raft in the middle of the picture, and together with it the rivals that are near enough to fight it; and opens the picture as
/// far as it takes to show them whole.
/// </summary>
internal sealed class WideEnough : Component
{
    private const float Every = .2f, Widest = 44, PerSecond = 2.6f, Near = 9, Half = .85f, Head = 1.5f, Degrees = 180 / MathF.PI;

    /// <summary>
    /// While nobody is near, the raft is seen from nearer by. The last raft always ends so far from the middle of the picture to its lower edge.
    /// </summary>
    private const float Nearer = .86f, Foot = .78f;

    /// <summary>Between the raft and the edge of the picture, where there is room for it.</summary>
    private const float Shore = .8f;

    /// <summary>Between the middles of the outermost pieces: more can't be seen at once.</summary>
    private const float MostBetween = 6.4f;

    /// <summary>Whoever is in the picture already may go so much farther before it lets go of him, or it would open and close all the time.</summary>
    private const float Stays = 1.5f, StaysBetween = .5f;

    /// <summary>It opens quickly, since somebody comes, and closes slowly: he may be back at once.</summary>
    private const float Closing = .9f;

    private static readonly Vector3 Up = Vector3.Cross(BargeScene.Forward, Vector3.UnitX);

    private readonly SceneObject focus = new("Focus");
    private List<RaftBehaviour> shown = [], before = [];
    private Transform? followed;
    private RaftBehaviour? own;
    private float narrow, wanted, next, aside, wantedAside, back, wantedBack;

    public required VirtualCamera Shot { get; init; }

    protected override void OnCreated() => wanted = narrow = Shot.FieldOfView;

    protected override void OnUpdate()
    {
        if (Shot.Follow is { } target && target != focus.Transform)
            (followed, own, aside, wantedAside, back, wantedBack, next) = (target, null, 0, 0, 0, 0, 0);
        if (followed is null) return;
        if (followed.Object == null)
        {
            FollowSwimmer();
            return;
        }

        if (Clock.Time >= next) Measure();
        aside = aside.Nearing(wantedAside, PerSecond);
        back = back.Nearing(wantedBack, PerSecond / 2);
        // What it was to follow runs ahead of the raft, which would be cut off behind it.
        focus.Transform.Position = own == null ? followed.Position
            : followed.Position with { X = own.Transform.Position.X + KeepWhole(own, aside), Z = followed.Position.Z - back };
        Shot.Follow = focus.Transform;
        Shot.FieldOfView = Shot.FieldOfView.Nearing(wanted, wanted < Shot.FieldOfView ? Closing : PerSecond);
    }

    /// <summary>When the raft is gone, its captain comes to the middle of the picture.</summary>
    private void FollowSwimmer()
    {
        if (Shot.Follow != focus.Transform) return;
        foreach (var person in Scenes.FindAll<CharacterResourceBehaviour>())
            if (person.IsMainCharacter)
                focus.Transform.Position = focus.Transform.Position.Nearing(person.Transform.Position with { Y = 0 }, PerSecond);
    }

    /// <summary>Whoever else is to be seen: no piece of his own raft lies outside the picture.</summary>
    private float KeepWhole(RaftBehaviour raft, float wish)
    {
        if (raft.Pieces.Count == 0) return wish;
        var (low, high) = Extent(raft);
        float x = raft.Transform.Position.X, far = Vector3.Dot(-Shot.FollowOffset, BargeScene.Forward);
        float room = far * MathF.Tan(Shot.FieldOfView / 2 / Degrees) * GameView.Width / GameView.Height - Half;
        float least = high - x - room, most = low - x + room;
        (least, most) = (least + Shore, most - Shore);
        return least > most ? (least + most) / 2 : Math.Clamp(wish, least, most);
    }

    private void Measure()
    {
        next = Clock.Time + Every;
        var rafts = Scenes.FindAll<RaftBehaviour>();
        own = rafts.Find(static one => one.IsPlayerRaft);
        if (own == null || own.Pieces.Count == 0) return;
        var player = own;
        (shown, before) = (before, shown);
        shown.Clear();
        shown.Add(player);
        var (low, high) = Extent(player);
        rafts.Sort((a, b) => Away(a).CompareTo(Away(b)));
        foreach (var rival in rafts)
        {
            if (rival == player || !rival.Pieces.Any(static piece => piece.IsOccupied)) continue;       // nobody looks at bare planks
            bool isShown = before.Contains(rival);
            if (Away(rival) > Near + (isShown ? Stays : 0)) continue;
            var (left, right) = Extent(rival);
            if (MathF.Max(high, right) - MathF.Min(low, left) > MostBetween + (isShown ? StaysBetween : 0)) continue;
            (low, high) = (MathF.Min(low, left), MathF.Max(high, right));
            shown.Add(rival);
        }

        wantedAside = (low + high) / 2 - player.Transform.Position.X;
        wantedBack = followed!.Position.Z - FindFocus();
        var eye = followed!.Position with { X = (low + high) / 2, Z = followed.Position.Z - wantedBack } + Shot.FollowOffset;
        float most = 0;
        foreach (var one in shown)
            foreach (var piece in one.Pieces) most = MathF.Max(most, Slope(piece.Transform.Position - eye));
        wanted = Math.Clamp(MathF.Atan(most) * 2 * Degrees, shown.Count > 1 ? narrow : narrow * Nearer, Widest);

        float Away(RaftBehaviour one) => Vector3.Distance(one.Transform.Position, player.Transform.Position);
    }

    /// <summary>Where to look so that the last piece of all that is shown lies where it should in the picture (z).</summary>
    private float FindFocus()
    {
        float last = float.MaxValue, slope = Foot * MathF.Tan(Shot.FieldOfView / 2 / Degrees);
        foreach (var raft in shown)
            foreach (var piece in raft.Pieces) last = MathF.Min(last, piece.Transform.Position.Z);
        var lowest = Up + BargeScene.Forward * slope;       // at right angles to the line of sight that ends there
        return last - Half - Vector3.Dot(Shot.FollowOffset, lowest) / lowest.Z;
    }

    private static (float Low, float High) Extent(RaftBehaviour raft)
    {
        var (low, high) = (float.MaxValue, float.MinValue);
        foreach (var piece in raft.Pieces)
        {
            float x = piece.Transform.Position.X;
            (low, high) = (MathF.Min(low, x), MathF.Max(high, x));
        }

        return (low, high);
    }

    /// <summary>How steeply one looks past it, as the picture's upper edge would.</summary>
    private static float Slope(Vector3 way)
    {
        float far = Vector3.Dot(way, BargeScene.Forward), aside = (MathF.Abs(way.X) + Half) * GameView.Height / GameView.Width;
        float up = Vector3.Dot(way, Up);
        return MathF.Max(aside, MathF.Max(-up + Half, up + Head)) / far;
    }
}
