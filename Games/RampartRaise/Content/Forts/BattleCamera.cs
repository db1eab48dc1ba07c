namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Composes the picture of the war again and again: the player's fort before, the enemy's opposite, and everybody who fights between them. Whoever
/// stands in it does so whole, or not at all; the player always does. It stands still while he runs about in it, and goes on when there is more to
/// see elsewhere.
/// </summary>
public sealed class BattleCamera : Component
{
    private const float BetweenLooks = .25f, Haste = 2.8f, Zooming = 1.2f, Upright = 9 / 16f;

    /// <summary>What it looks at lies on the corners of squares on the ground; so many of them, from the player on, come into question.</summary>
    private const int Aside = 3, Nearer = 5, Farther = 9;
    private const float Square = 1.2f;

    /// <summary>From how far one may look.</summary>
    private static readonly float[] Distances = [.88f, .96f, 1.04f, 1.12f, 1.2f];

    /// <summary>The part of the picture that is free of words, from -1 to 1, and the part in which the player stays.</summary>
    private static readonly Vector2 FreeFrom = new(-.95f, -.72f), FreeTo = new(.95f, .84f),
        HeroFrom = new(-.88f, -.7f), HeroTo = new(.88f, .7f);

    /// <summary>A picture of him alone costs so much, and from which share on somebody is whole in it.</summary>
    private const float Loneliness = 4, Whole = .96f;

    /// <summary>What it costs to look from afar, to have the player at the edge, to change one's mind, and, far too much, to cut him off.</summary>
    private const float Farness = 2.2f, OffCentre = .8f, Fickleness = .2f, CutOff = 50;

    /// <summary>What it costs to change the distance: the ground that he steers across would swell and shrink under the thumb.</summary>
    private const float Restlessness = 4;

    /// <summary>So near to each other, he and a rival are what the picture is about; from so far on they may be anywhere in it.</summary>
    private const float Duel = 2.6f, NoDuel = 5, DuelOffCentre = .5f;

    /// <summary>So near his fort he defends it; from so far on the picture is about those to whom he has gone.</summary>
    private const float AtHome = 7.5f, Abroad = 9.5f;

    /// <summary>What each unit of bare water before the shore costs, from where on one sees nothing else, and where along the foot of the picture
    /// it is measured.</summary>
    private const float Bareness = .18f, OpenSea = 5;
    private static readonly float[] AlongFoot = [-.7f, 0, .7f];

    /// <summary>How far up in the picture everybody's feet may be at the lowest, and what an empty floor before them costs.</summary>
    private const float Feet = -.54f, Foreground = 3;

    /// <summary>In so many seconds he will be where he is going, and is to be whole in the picture there, too.</summary>
    private const float Foresight = .7f;

    /// <summary>How large who fights, and how wide and deep a fort is.</summary>
    private const float Shoulders = .85f, Height = 2.1f, FortWide = 2.05f, FortDeep = 1.4f, Archers = 2.6f, Roof = 1.9f;

    /// <summary>No more rivals than that count: nobody could see a whole army.</summary>
    private const int MostRivals = 3;

    private readonly SceneObject _watched = new("Watched");
    private readonly List<Stake> _stakes = [];
    private VirtualCamera _camera = null!;
    private Transform? _player;
    private RampartRaiseFort? _home;
    private Vector3 _usual, _middle, _before, _foreseen, _right, _up, _forward, _ahead, _duel;
    private Choice _chosen = new(0, 0, 1);
    private float _distance = 1, _slope, _next, _closeness;

    public required RampartRaiseEngine Engine { get; init; }
    public required Land Land { get; init; }

    protected override void OnStarted()
    {
        _camera = Object.Require<VirtualCamera>();
        _player = Engine.RampartRaiseCharacters.Find(static character => !character.IsNPC)?.Transform;
        if (_player == null) return;
        _home = Engine.LevelForts.Find(static fort => fort.Id == Sides.Player);
        (_usual, _slope) = (_camera.FollowOffset, MathF.Tan(_camera.FieldOfView * MathF.PI / 360));
        (_right, _up, _forward) = (Transform.Right, Transform.Up, Transform.Forward);       // it never turns
        _ahead = Vector3.Normalize(_forward with { Y = 0 });
        Object.Scene!.Add(_watched);
        _before = _player.Position;
        Compose();
        (_middle, _distance) = (MiddleOf(_chosen), _chosen.Distance);
        Follow();
        _camera.Follow = _watched.Transform;
    }

    protected override void OnUpdate()
    {
        if (_player == null) return;
        if (Clock.Time > _next) Compose();
        (_middle, _distance) = (_middle.Nearing(MiddleOf(_chosen), Haste), _distance.Nearing(_chosen.Distance, Zooming));
        Follow();
    }

    private void Follow()
    {
        _watched.Transform.Position = _middle;
        _camera.FollowOffset = _usual * _distance;
    }

    private Vector3 MiddleOf(Choice choice) => (_right * choice.Column + _ahead * choice.Row) * Square;

    private void Compose()
    {
        _next = Clock.Time + BetweenLooks;
        FindStakes();
        _foreseen = _player!.Position + (_player.Position - _before) * (Foresight / BetweenLooks);
        _before = _player.Position;
        var player = _player.Position / Square;
        int column = (int)MathF.Round(Vector3.Dot(player, _right)), row = (int)MathF.Round(Vector3.Dot(player, _ahead));
        var (best, most) = (_chosen, float.MinValue);
        foreach (float distance in Distances)
            for (int aside = -Aside; aside <= Aside; aside++)
                for (int ahead = -Nearer; ahead <= Farther; ahead++)
                {
                    var choice = new Choice(column + aside, row + ahead, distance);
                    float worth = Judge(choice) - (choice == _chosen ? 0 : Fickleness);
                    if (worth > most) (best, most) = (choice, worth);
                }

        _chosen = best;
    }

    /// <summary>Whom and what one would like to see besides the player, and how much.</summary>
    private void FindStakes()
    {
        const float rival = 2.6f, anotherRival = 1.4f, enemysFort = 2.4f, ownFort = 3, site = .25f, another = .4f;
        _stakes.Clear();
        var nearest = NearestRival();
        var rivalsPlace = nearest == null ? _player!.Position : nearest.Transform.Position;
        _duel = (_player!.Position + rivalsPlace) / 2;
        _closeness = nearest == null ? 0 : Math.Clamp((NoDuel - Vector3.Distance(_player.Position, rivalsPlace)) / (NoDuel - Duel), 0, 1);
        for (int i = 0; i < Engine._npcCharacters.Count && i < MostRivals; i++)
        {
            var one = Engine._npcCharacters[i];
            _stakes.Add(new(one.Transform.Position, Shoulders, Height, one == nearest ? rival : anotherRival));
        }

        float away = _home == null ? 0 : Vector3.Distance(_player.Position, _home.Transform.Position);
        float home = float.Lerp(ownFort, another, Math.Clamp((away - AtHome) / (Abroad - AtHome), 0, 1));
        foreach (var fort in Engine.LevelForts)
        {
            if (fort == null) continue;
            int storeys = 0;
            foreach (var block in fort.Blocks) storeys = Math.Max(storeys, block.coordinates.Y);
            _stakes.Add(new(fort.Transform.Position with { Y = 0 } + Vector3.UnitZ * FortDeep, FortWide, MathF.Max(Archers, storeys + Roof),
                fort.Blocks.Count == 0 ? site : fort.Id == Sides.Player ? fort == _home ? home : another
                    : nearest != null && fort.Id == nearest.Id ? enemysFort : another));
        }
    }

    /// <summary>The picture is about him; the others are welcome in it.</summary>
    private RampartRaiseCharacter? NearestRival()
    {
        var (nearest, least) = ((RampartRaiseCharacter?)null, float.MaxValue);
        foreach (var one in Engine._npcCharacters)
        {
            float distance = Vector3.DistanceSquared(one.Transform.Position, _player!.Position);
            if (distance < least) (nearest, least) = (one, distance);
        }

        return nearest;
    }

    private float Judge(Choice choice)
    {
        var eye = MiddleOf(choice) + _usual * choice.Distance;
        var (from, to) = See(new(_player!.Position, Shoulders, Height, 0));
        var soon = See(new(_foreseen, Shoulders, Height, 0));
        var beyond = Vector2.Max(HeroFrom - Vector2.Min(from, soon.From), Vector2.Zero)
            + Vector2.Max(Vector2.Max(to, soon.To) - HeroTo, Vector2.Zero);
        var middle = (from + to) / 2;
        var (duelFrom, duelTo) = See(new(_duel, Shoulders, Height, 0));
        float worth = -(beyond.X + beyond.Y) * CutOff - middle.LengthSquared() * OffCentre - choice.Distance * Farness - LookAtFloor() * Bareness
            - (duelFrom + duelTo).LengthSquared() / 4 * DuelOffCentre * _closeness
            - MathF.Abs(choice.Distance - _chosen.Distance) * Restlessness;
        float lowest = from.Y;
        bool isAlone = true;
        foreach (var stake in _stakes)
        {
            (from, to) = See(stake);
            var seen = Vector2.Clamp((Vector2.Min(to, FreeTo) - Vector2.Max(from, FreeFrom)) / (to - from), Vector2.Zero, Vector2.One);
            float share = seen.X * seen.Y;
            worth += stake.Worth * share * (6 * share * share - 5);      // whoever is cut off is worse than nobody
            if (stake.Worth <= 1 || share <= Whole) continue;
            (isAlone, lowest) = (false, MathF.Min(lowest, from.Y));
        }

        worth -= MathF.Max(0, lowest - Feet) * Foreground;

        return isAlone ? worth - Loneliness : worth;

        float LookAtFloor()
        {
            float bare = 0;
            foreach (float aside in AlongFoot)
            {
                var down = _forward + (_up * FreeFrom.Y + _right * (aside * Upright)) * _slope;
                var floor = eye - down * (eye.Y / down.Y);
                bare += Math.Clamp(Land.DistanceTo(new(floor.X, floor.Z)), 0, OpenSea);
            }

            return bare;
        }

        (Vector2 From, Vector2 To) See(Stake stake)
        {
            var way = stake.Place - eye;
            float depth = Vector3.Dot(way, _forward), high = depth * _slope, wide = high * Upright;
            float x = Vector3.Dot(way, _right), y = Vector3.Dot(way, _up);
            float top = (y + stake.Tall * _up.Y) / ((depth + stake.Tall * _forward.Y) * _slope);
            return (new((x - stake.Wide) / wide, y / high), new((x + stake.Wide) / wide, top));
        }
    }

    private readonly record struct Choice(int Column, int Row, float Distance);

    private readonly record struct Stake(Vector3 Place, float Wide, float Tall, float Worth);
}
