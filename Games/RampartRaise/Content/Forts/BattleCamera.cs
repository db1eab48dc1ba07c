namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Composes the picture of the war again and again: rivals and forts stand in it whole, or not at all. The player always does, and the fewer there
/// are around him, the nearer he is.
/// </summary>
public sealed class BattleCamera : Component
{
    private const float BetweenLooks = .25f, Haste = 2.2f, Upright = 9 / 16f;

    /// <summary>Where the middle of the picture may lie, from the player: to the right, and farther on; and from how far one may look.</summary>
    private static readonly float[] Aside = [-2.7f, -1.8f, -.9f, 0, .9f, 1.8f, 2.7f], Ahead = [-2.5f, -1, .5f, 2, 3.5f, 5, 6.5f],
        Distances = [.78f, .9f, 1.02f, 1.16f];

    /// <summary>The part of the picture that is free of words, from -1 to 1, and the part in which the player stays.</summary>
    private static readonly Vector2 FreeFrom = new(-1, -.8f), FreeTo = new(1, .84f),
        HeroFrom = new(-.74f, -.66f), HeroTo = new(.74f, .62f);

    /// <summary>What it costs to look from afar, to have the player at the edge, to change one's mind, and, far too much, to cut him off.</summary>
    private const float Farness = 2.2f, OffCentre = .3f, Fickleness = .12f, CutOff = 50;

    /// <summary>What each unit of bare water below the shore costs, and from where on one sees nothing else.</summary>
    private const float Bareness = .45f, OpenSea = 4;

    /// <summary>How large who fights, and how wide and deep a fort is.</summary>
    private const float Shoulders = .75f, Height = 2.5f, FortWide = 2.05f, FortDeep = .9f, Archers = 2.6f;

    private readonly SceneObject _watched = new("Watched");
    private readonly List<Stake> _stakes = [];
    private VirtualCamera _camera = null!;
    private Transform? _player;
    private Vector3 _usual, _lean, _right, _up, _forward, _ahead;
    private Choice _chosen = new(0, 0, 1);
    private float _distance = 1, _slope, _next;

    public required RampartRaiseEngine Engine { get; init; }
    public required Land Land { get; init; }

    protected override void OnStarted()
    {
        _camera = Object.Require<VirtualCamera>();
        _player = Engine.RampartRaiseCharacters.Find(static character => !character.IsNPC)?.Transform;
        if (_player == null) return;
        (_usual, _slope) = (_camera.FollowOffset, MathF.Tan(_camera.FieldOfView * MathF.PI / 360));
        (_right, _up, _forward) = (Transform.Right, Transform.Up, Transform.Forward);       // it never turns
        _ahead = Vector3.Normalize(_forward with { Y = 0 });
        Object.Scene!.Add(_watched);
        Compose();
        (_lean, _distance) = (LeanOf(_chosen), _chosen.Distance);
        Follow();
        _camera.Follow = _watched.Transform;
    }

    protected override void OnUpdate()
    {
        if (_player == null) return;
        if (Clock.Time > _next) Compose();
        (_lean, _distance) = (_lean.Nearing(LeanOf(_chosen), Haste), _distance.Nearing(_chosen.Distance, Haste));
        Follow();
    }

    private void Follow()
    {
        _watched.Transform.Position = _player!.Position + _lean;
        _camera.FollowOffset = _usual * _distance;
    }

    private Vector3 LeanOf(Choice choice) => _right * choice.Aside + _ahead * choice.Ahead;

    private void Compose()
    {
        _next = Clock.Time + BetweenLooks;
        FindStakes();
        var (best, most) = (_chosen, float.MinValue);
        foreach (float distance in Distances)
            foreach (float aside in Aside)
                foreach (float ahead in Ahead)
                {
                    var choice = new Choice(aside, ahead, distance);
                    float worth = Judge(choice) - (choice == _chosen ? 0 : Fickleness);
                    if (worth > most) (best, most) = (choice, worth);
                }

        _chosen = best;
    }

    /// <summary>Whom and what one would like to see besides the player, and how much.</summary>
    private void FindStakes()
    {
        const float rival = 1.6f, enemysFort = 1.2f, ownFort = 1, site = .25f;
        _stakes.Clear();
        foreach (var one in Engine._npcCharacters) _stakes.Add(new(one.Transform.Position, Shoulders, Height, rival));
        foreach (var fort in Engine.LevelForts)
        {
            if (fort == null) continue;
            int storeys = 0;
            foreach (var block in fort.Blocks) storeys = Math.Max(storeys, block.coordinates.Y);
            _stakes.Add(new(fort.Transform.Position with { Y = 0 } + Vector3.UnitZ * FortDeep, FortWide, Archers + storeys / 2f,
                fort.Blocks.Count == 0 ? site : fort.Id == Sides.Player ? ownFort : enemysFort));
        }
    }

    private float Judge(Choice choice)
    {
        var player = _player!.Position;
        var eye = player + LeanOf(choice) + _usual * choice.Distance;
        var (from, to) = See(new(player, Shoulders, Height, 0));
        var beyond = Vector2.Max(HeroFrom - from, Vector2.Zero) + Vector2.Max(to - HeroTo, Vector2.Zero);
        var middle = (from + to) / 2;
        float worth = -(beyond.X + beyond.Y) * CutOff - middle.LengthSquared() * OffCentre - choice.Distance * Farness - LookAtFloor() * Bareness;
        foreach (var stake in _stakes)
        {
            (from, to) = See(stake);
            var seen = Vector2.Clamp((Vector2.Min(to, FreeTo) - Vector2.Max(from, FreeFrom)) / (to - from), Vector2.Zero, Vector2.One);
            float share = seen.X * seen.Y;
            worth += stake.Worth * share * (4 * share * share - 3);      // whoever is cut off is worse than nobody
        }

        return worth;

        float LookAtFloor()
        {
            var down = _forward + _up * (FreeFrom.Y * _slope);
            var floor = eye - down * (eye.Y / down.Y);
            return Math.Clamp(Land.DistanceTo(new(floor.X, floor.Z)), 0, OpenSea);
        }

        (Vector2 From, Vector2 To) See(Stake stake)
        {
            var way = stake.Place - eye;
            float depth = Vector3.Dot(way, _forward), high = depth * _slope, wide = high * Upright;
            float x = Vector3.Dot(way, _right), y = Vector3.Dot(way, _up);
            return (new((x - stake.Wide) / wide, y / high), new((x + stake.Wide) / wide, (y + stake.Tall * _up.Y) / high));
        }
    }

    private readonly record struct Choice(float Aside, float Ahead, float Distance);

    private readonly record struct Stake(Vector3 Place, float Wide, float Tall, float Worth);
}
