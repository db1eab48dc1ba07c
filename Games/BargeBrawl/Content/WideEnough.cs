namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Holds the player's raft in the picture together with whom it is all about: home when it is near, the rivals that are near enough to fight, or
/// else whoever is to be rescued next. The picture opens as far as it takes to show them whole and clear of the counters.
/// </summary>
internal sealed class WideEnough : Component
{
    private const float Every = .2f, Narrowest = 21, Widest = 47, PerSecond = 3.4f, Half = .85f, Head = 1.4f, Degrees = 180 / MathF.PI;

    /// <summary>From the middle of a piece or of a swimmer to the edge of the picture, where the markers stand.</summary>
    private const float Beside = 1;

    /// <summary>From the player's raft to a rival or to home, and to a swimmer.</summary>
    private const float Near = 10, WithinCall = 6.5f;

    /// <summary>Swimmers behind the player have to wait: for them he would leave the foot of the picture.</summary>
    private const float Astern = 2;

    /// <summary>How high somebody swims who has come up.</summary>
    private const float Sunk = -.5f;

    /// <summary>Whoever is left so far behind is gone: shown as well, he would push the player up to the counters.</summary>
    private const float Behind = 5;

    /// <summary>From the middle of the picture to its lower edge, and up to the counters: between them lies all that is to be seen.</summary>
    private const float Foot = .8f, Ceiling = .63f;

    /// <summary>Between the outermost places: more can't be seen at once.</summary>
    private const float MostBetween = 7.8f;

    /// <summary>Whoever is in the picture already may go so much farther before it lets go of him, or it would open and close all the time.</summary>
    private const float Stays = 1.5f, StaysBetween = .5f;

    /// <summary>It opens quickly, since somebody comes, and closes slowly: he may be back at once.</summary>
    private const float Closing = .9f;

    /// <summary>Seconds that the picture takes to come after rafts: it turns to where they will be then.</summary>
    private const float Lead = .35f;

    /// <summary>How the picture opens on a defeat.</summary>
    private const float OfDefeat = 34;

    private static readonly Vector3 BeforeSwimmer = new(0, 0, -.4f);

    /// <summary>Both ends of the lawn at home, and the end of its jetty.</summary>
    private static readonly Vector3[] Lawn = [new(-1.9f, 1, .6f), new(1.9f, 1, .6f), new(.3f, 0, -3.2f)];

    private static readonly Vector3 Up = Vector3.Cross(BargeScene.Forward, Vector3.UnitX);

    private readonly SceneObject focus = new("Focus");
    private readonly List<Vector3> places = [], candidate = [];
    private List<Component> shown = [], before = [];
    private Transform? followed;
    private RaftBehaviour? own;
    private float wanted, next, low, high, aside, wantedAside, back, wantedBack;

    public required VirtualCamera Shot { get; init; }

    protected override void OnCreated() => wanted = Shot.FieldOfView;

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

    /// <summary>When the raft is gone, its captain comes to the middle of the picture, and those who have sunk him are seen behind him.</summary>
    private void FollowSwimmer()
    {
        if (Shot.Follow != focus.Transform) return;
        foreach (var person in Scenes.FindAll<CharacterResourceBehaviour>())
            if (person.IsMainCharacter)
                focus.Transform.Position = focus.Transform.Position.Nearing(person.Transform.Position with { Y = 0 } + BeforeSwimmer, PerSecond);
        Shot.FieldOfView = Shot.FieldOfView.Nearing(OfDefeat, PerSecond);
    }

    /// <summary>Whoever else is to be seen: no piece of his own raft lies outside the picture.</summary>
    private float KeepWhole(RaftBehaviour raft, float wish)
    {
        if (raft.Pieces.Count == 0) return wish;
        var (left, right, near) = (float.MaxValue, float.MinValue, float.MaxValue);
        foreach (var piece in raft.Pieces)
        {
            var at = piece.Transform.Position;
            (left, right, near) = (MathF.Min(left, at.X), MathF.Max(right, at.X), MathF.Min(near, at.Z));
        }

        // The picture is narrowest at its foot.
        var way = new Vector3(0, 0, near - focus.Transform.Position.Z) - Shot.FollowOffset;
        float x = raft.Transform.Position.X, far = Vector3.Dot(way, BargeScene.Forward);
        float room = far * MathF.Tan(Shot.FieldOfView / 2 / Degrees) * GameView.Width / GameView.Height - Beside;
        float least = right - x - room, most = left - x + room;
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
        places.Clear();
        (low, high) = (float.MaxValue, float.MinValue);
        Gather(player);
        Show(player);
        TryShowHome();
        rafts.Sort((a, b) => Away(a).CompareTo(Away(b)));
        foreach (var rival in rafts)
        {
            if (rival == player || !rival.Pieces.Any(static piece => piece.IsOccupied)) continue;       // nobody looks at bare planks
            Gather(rival);
            TryShow(rival, Near);
        }

        if (shown.Count == 1) TryShowSwimmer();
        TryShowCompany();
        wantedAside = (low + high) / 2 - player.Transform.Position.X;
        wantedBack = followed!.Position.Z - FindFocus();
        var eye = followed!.Position with { X = (low + high) / 2, Z = followed.Position.Z - wantedBack } + Shot.FollowOffset;
        float most = 0;
        foreach (var place in places) most = MathF.Max(most, Slope(place - eye));
        wanted = Math.Clamp(MathF.Atan(most) * 2 * Degrees, Narrowest, Widest);
    }

    private float Away(Component one) => Vector3.Distance(one.Transform.Position, own!.Transform.Position);

    private void Gather(RaftBehaviour raft)
    {
        candidate.Clear();
        var way = (raft._rigidbody.Velocity - own!._rigidbody.Velocity) * Lead;
        foreach (var piece in raft.Pieces)
        {
            candidate.Add(piece.Transform.Position);
            if (raft != own) candidate.Add(piece.Transform.Position + way);
        }

        if (raft == own && Scenes.Find<RaftPieceConstruction>() is { } next) candidate.Add(next.Transform.Position);
    }

    private void TryShowHome()
    {
        var home = Scenes.Find<HomeIsland>();
        if (home == null) return;
        candidate.Clear();
        foreach (var place in Lawn) candidate.Add(home.Transform.Position + place);
        TryShow(home, Near);
    }

    /// <summary>Nobody looks at bare water: whoever is still coming up has to wait.</summary>
    private void TryShowSwimmer()
    {
        CharacterResourceBehaviour? nearest = null;
        float least = float.MaxValue;
        foreach (var person in Scenes.FindAll<CharacterResourceBehaviour>())
        {
            if (person.IsCollected || person.Transform.Position.Y < Sunk || own!.Position.Y - person.Transform.Position.Z > Astern) continue;
            float away = Away(person) - (before.Contains(person) ? Stays : 0);
            if (away < least) (nearest, least) = (person, away);
        }

        if (nearest == null) return;
        candidate.Clear();
        candidate.Add(nearest.Transform.Position with { Y = 0 });
        TryShow(nearest, WithinCall);
    }

    private void TryShowCompany()
    {
        foreach (var one in Scenes.FindAll<Surfacing>())
        {
            if (!one.IsUp) continue;
            candidate.Clear();
            foreach (var end in one.Outline) candidate.Add(one.Transform.Position with { Y = 0 } + end);
            TryShow(one, Near);
        }
    }

    /// <summary>Unless the candidate is too far away, or there would be no room for everybody.</summary>
    private void TryShow(Component whom, float near)
    {
        bool isShown = before.Contains(whom);
        float stays = isShown ? Stays : 0;
        if (Away(whom) > near + stays || own!.Transform.Position.Z - whom.Transform.Position.Z > Behind + stays) return;
        var (left, right) = (low, high);
        foreach (var place in candidate) (left, right) = (MathF.Min(left, place.X), MathF.Max(right, place.X));
        if (right - left > MostBetween + (isShown ? StaysBetween : 0)) return;
        Show(whom);
    }

    private void Show(Component whom)
    {
        shown.Add(whom);
        places.AddRange(candidate);
        foreach (var place in candidate) (low, high) = (MathF.Min(low, place.X), MathF.Max(high, place.X));
    }

    /// <summary>Where to look so that the last of all that is shown lies where it should in the picture (z).</summary>
    private float FindFocus()
    {
        float last = float.MaxValue, slope = Foot * MathF.Tan(Shot.FieldOfView / 2 / Degrees);
        foreach (var place in places) last = MathF.Min(last, place.Z);
        var lowest = Up + BargeScene.Forward * slope;       // at right angles to the line of sight that ends there
        return last - Half - Vector3.Dot(Shot.FollowOffset, lowest) / lowest.Z;
    }

    /// <summary>How steeply one looks past it, as the picture's upper edge has to.</summary>
    private static float Slope(Vector3 way)
    {
        float far = Vector3.Dot(way, BargeScene.Forward), aside = (MathF.Abs(way.X) + Beside) * GameView.Height / GameView.Width;
        float up = Vector3.Dot(way, Up);
        return MathF.Max(aside, MathF.Max(-up + Half, (up + Head) / Ceiling)) / far;
    }
}
