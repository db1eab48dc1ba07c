namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>
/// Sees to it that there is work until morning: new things come down where others were, and when the small ones are gone, large ones follow, the
/// largest last; on foot that is the clock, which hops to the front from behind the shredder. What takes many people grows where it is to stand: in
/// the air it would look as if nobody carried it. Bricks hop out of their box for each new block, the light of the lamp grows with the crowd. Once
/// the desk is tidy and the house stands, the night is over.
/// </summary>
public sealed class NightShift : Component
{
    private const float Height = 5, FirstSize = .2f, GrowSeconds = .2f, FallSeconds = .55f, HopHeight = 2.6f,
        HopSeconds = .9f, BetweenThings = 1.6f, BricksAfter = .4f,
        PoolPerHead = .035f, PoolSpeed = 1.2f, Daylight = 16, Dawning = 5;

    /// <summary>At the end the picture widens: everybody stands above the key.</summary>
    private const float Wider = 1.13f, WidenSeconds = 1.5f;

    private const int LaidOut = 7;

    /// <summary>Around what more people carry there is room only if it lies straight.</summary>
    private const int Crowded = 12;

    /// <summary>What takes so many people is too large to walk into.</summary>
    private const int Heavy = 8;

    /// <summary>So far from the middle of the desk the picture still shows all of a thing.</summary>
    private const float HalfSeen = 2.9f;

    /// <summary>Where the next person is so far away there is room for anything.</summary>
    private const float Enough = 1.6f;

    /// <summary>What is still to come, in its order: something for many hands among it as soon as there are so many.</summary>
    private static readonly DeskThing[] Supply =
    [
        DeskThing.Ball, DeskThing.Eraser, DeskThing.Test, DeskThing.Jam, DeskThing.Ball, DeskThing.Pencil, DeskThing.Eraser, DeskThing.Test,
        DeskThing.Milk, DeskThing.Ball, DeskThing.Test,
        DeskThing.Pencil, DeskThing.Eraser, DeskThing.Ball, DeskThing.Test, DeskThing.Pencil, DeskThing.Ball, DeskThing.Eraser, DeskThing.Test,
        DeskThing.Pencil,
    ];

    /// <summary>By then the crowd has grown. They come one by one, where there is room around them.</summary>
    private static readonly DeskThing[] Large = [DeskThing.Dictionary, DeskThing.Teapot], LargeOnFoot = [.. Large, DeskThing.Clock];

    private static readonly Vector3 Room = new(.7f, 0, -4.2f);

    private static readonly Rgba[] Tints = [Palette.Blue, Palette.Red, Palette.Mint, Palette.Orange];

    private readonly List<DeskThing> _supply = [.. Supply];
    private readonly List<(Vector3 Place, Liftable? Thing)> _spots = [];
    private readonly List<Liftable> _heavy = [];
    private Collector? _site;
    private Liftable? _last;
    private int _next;
    private float _rest, _pool;

    public required FollowersEngine Engine { get; init; }
    public required Construction House { get; init; }
    public required Transform BrickBox { get; init; }
    public required Transform Lamp { get; init; }
    public required SceneObject Morning { get; init; }

    /// <summary>Something has landed.</summary>
    public required SoundSource Source { get; init; }

    /// <summary>On foot the clock stands behind the shredder, where nobody leads a crowd, until its time has come.</summary>
    public SceneObject? Alarm { get; init; }

    private DeskThing[] Last => Engine.JoystickMode ? LargeOnFoot : Large;

    /// <summary>Nothing is left to do.</summary>
    public bool IsOver => Left == 0 && House.IsComplete;

    /// <summary>So many things are still to be tidied away, those among them that are yet to come.</summary>
    public int Left => Supply.Length + Last.Length - _next + _spots.Count(static spot => spot.Thing != null)
        + _heavy.Count(static thing => thing != null);

    /// <summary>Somebody has been sent to something.</summary>
    public bool HasBegun => _next > 0 || _spots.Exists(static spot => spot.Thing == null || spot.Thing.IsCalledFor);

    /// <summary>What was on the desk from the beginning, or has come down since.</summary>
    public bool IsAnythingCarried => _spots.Exists(static spot => spot.Thing != null && spot.Thing.BeingLifted);

    /// <summary>Where something lies from the beginning, and where something new may come down.</summary>
    public void AddSpot(SceneObject thing) => _spots.Add((thing.Transform.LocalPosition, thing.Require<Liftable>()));

    /// <summary>Something that lies there once, and that nothing follows.</summary>
    public void AddHeavy(SceneObject thing) => _heavy.Add(thing.Require<Liftable>());

    protected override void OnStarted() => _pool = Lamp.LocalScale.X;

    protected override void OnUpdate()
    {
        var (pool, speed) = Morning.ActiveSelf ? (Daylight, Dawning) : (_pool + Engine._followers.Count * PoolPerHead, PoolSpeed);
        Lamp.LocalScale = new(MathF.Min(pool, Lamp.LocalScale.X + speed * Clock.Delta));
        SendBricks();
        SendThing();
        if (!IsOver || Morning.ActiveSelf) return;
        Morning.SetActive(true);
        if (!Engine.JoystickMode && OutputCamera.Main is var eye && eye != null)
            eye.TweenFieldOfView(eye.FieldOfView * Wider, WidenSeconds).Ease(Ease.InOutSine);
        var camera = Stage.Current.Camera.Position;
        foreach (var follower in Engine._followers)
        {
            follower.Transform.LookAt(camera with { Y = follower.Transform.Position.Y });
            follower._animator.Trigger("Cheer");
        }
    }

    /// <summary>As many as the block takes: a brick that nobody needs would keep its carrier for ever.</summary>
    private void SendBricks()
    {
        if (Engine.CurrentCostruction == null || Engine.CurrentCostruction == _site) return;
        _site = Engine.CurrentCostruction;
        Engine.CreateRewards(DeskThing.Brick, BrickBox.Position + new Vector3(0, .6f, 0), BrickBox.Position + new Vector3(1.6f, 0, -.5f),
            _site.ConstructionSlots.Count, BricksAfter);
        BrickBox.TweenPunchScale(new(.12f, -.1f, .12f), .5f, 4, .6f);
    }

    private void SendThing()
    {
        _rest -= Clock.Delta;
        if (_rest > 0 || _next == Supply.Length + Last.Length) return;
        if (_next >= Supply.Length)
        {
            if (!_spots.TrueForAll(static spot => IsGone(spot.Thing)) || (Engine.JoystickMode ? _last != null : !IsGone(_last))) return;
            _heavy.Add(_last = Drop(Last[_next - Supply.Length], Room));
            return;
        }

        int free = FindRoomiest(), kind = 0;
        int clear = _spots.FindIndex(static spot => IsGone(spot.Thing) && IsClear(spot.Place));
        while (kind < _supply.Count && clear < 0 && _supply[kind].IsTall) kind++;
        if (free < 0 || kind == _supply.Count) return;
        if (_spots.FindAll(static spot => spot.Thing != null && !spot.Thing.IsCalledFor).Count >= LaidOut) return;
        var next = _supply[kind];
        _supply.RemoveAt(kind);
        if (next.IsTall) free = clear;
        _spots[free] = (_spots[free].Place, Drop(next, _spots[free].Place));

        // From there one sees the shredder's face, whatever stands there or is carried to it.
        static bool IsClear(Vector3 place) => place is { X: > -2 and < .8f, Z: < -2 };
    }

    /// <summary>Things come down where nobody stands, if there is such a place.</summary>
    private int FindRoomiest()
    {
        var (best, most) = (-1, float.MinValue);
        for (int i = 0; i < _spots.Count; i++)
        {
            if (!IsGone(_spots[i].Thing)) continue;
            float room = Enough;
            foreach (var one in Engine._availableFollowers) room = MathF.Min(room, Vector3.Distance(one.Transform.Position, _spots[i].Place));
            if (room > most) (best, most) = (i, room);
        }

        return best;
    }

    private static bool IsGone(Liftable? thing) => thing == null || thing.BeingLifted;

    private Liftable Drop(DeskThing kind, Vector3 place)
    {
        _rest = BetweenThings;
        float room = HalfSeen - kind.Sides.X * kind.Size / 2;
        place.X = Math.Clamp(place.X, -room, room);
        var alarm = kind == DeskThing.Clock ? Alarm : null;
        var thing = kind.Build(alarm != null ? alarm.Transform.Position : place + new Vector3(0, kind.People < Heavy ? Height : 0, 0),
            kind.People > Crowded ? 0 : Dice.Range(-40, 40f), alarm != null ? null : Tints[_next % Tints.Length]);
        _next++;
        Object.Scene!.Add(thing);
        var liftable = thing.Require<Liftable>();
        if (Engine.JoystickMode && kind.People >= Heavy) thing.Add(new StandsFirm { Thing = liftable });
        if (alarm != null)
        {
            alarm.Destroy();
            thing.Transform.TweenJump(place, HopHeight, HopSeconds).OnComplete(Land);
            return liftable;
        }

        thing.Transform.LocalScale = new(FirstSize);
        if (kind.People < Heavy)
        {
            thing.Transform.TweenScale(1, GrowSeconds);
            thing.Transform.TweenMove(place, FallSeconds).Ease(Ease.InQuad).OnComplete(Land);
        }
        else thing.Transform.TweenScale(1, FallSeconds).Ease(Ease.OutBack).OnComplete(Land);
        return liftable;

        void Land()
        {
            Source.Play(SoundBook.Land);
            thing.Transform.TweenPunchScale(new(.2f, -.25f, .2f), .4f, 3, .5f);
            liftable.Activate();
        }
    }
}
