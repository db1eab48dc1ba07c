namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.WaypointGuide;

/// <summary>
/// While pets of the player fight near him, the picture has room for them, and whoever leads them turns to the fight and hops with excitement as
/// soon as he stands still, cheering at the top of his voice. In quiet moments he turns to us.
/// </summary>
internal sealed class Spectator : Component
{
    private const float Still = .3f;

    /// <summary>From how near and how far the picture is taken at most.</summary>
    private const float Nearest = 8.2f, Farthest = 24;

    /// <summary>How fast it finds them all.</summary>
    private const float Pace = 3;

    /// <summary>So far around the player his pets stroll, and who is nearer than this is seen together with him.</summary>
    private const float Around = 2.2f, Company = 7;

    /// <summary>The part of an upright picture that is free of words and buttons: to a side, up and down.</summary>
    private const float Upright = 9 / 16f, FreeAside = .84f, FreeAbove = .8f, FreeBelow = .74f;

    /// <summary>How wide and tall people are, and animals for each unit of the room that they take.</summary>
    private const float Slim = .9f, Tall = 2.2f, Wide = 1.6f, High = 2.6f;

    /// <summary>Of the arrow that leads to the next boar.</summary>
    private const float ArrowHalf = .55f;

    private const float TurnPace = 7, Patience = .25f, Aside = -10, BetweenHops = 1.1f;

    /// <summary>Degrees from us at which his face can still be seen.</summary>
    private const float Profile = 52, Behind = 150;

    private readonly List<(Vector3 Place, float Wide, float High)> _shown = [];
    private Mood _air = null!;
    private Transform _arrow = null!;
    private Vector3 _lean, _place;
    private float _stoodFor, _nextHop, _side = 1;
    private bool _isThrilled;

    public required Transform Walker { get; init; }
    public required Inhabitants Field { get; init; }
    public required VirtualCamera Camera { get; init; }

    protected override void OnStarted()
    {
        (_place, _air) = (Walker.Position, Scenes.Find<Mood>()!);
        _arrow = Walker.Object.Require<WaypointGuideCompass>()._compassNeedle.Object.Find("Arrow")!.Transform;
        Walker.Object.Add(new Gasping { IsAfraid = () => _isThrilled });
    }

    protected override void OnUpdate()
    {
        var fight = FindFight();
        _isThrilled = fight is not null;
        Lean(Frame());
        bool stands = Vector3.Distance(_place, Walker.Position) < Still * Clock.Delta;
        _place = Walker.Position;
        _stoodFor = stands ? _stoodFor + Clock.Delta : 0;
        if (_stoodFor > Patience && fight is { } there) Watch(there);
        else if (_stoodFor > Patience) TurnTo(HeadingTo(Camera.Transform.Position) + Aside);
    }

    /// <summary>Between the nearest two who are at each other.</summary>
    private Vector3? FindFight()
    {
        Vector3? found = null;
        float nearest = Company;
        foreach (var pet in Field.Pets)
        {
            if (!pet.IsFighting) continue;
            var middle = (pet.Transform.Position + pet.AttackTarget!.Transform.Position) / 2;
            if (Vector3.Distance(middle, Walker.Position) is var distance && distance < nearest) (found, nearest) = (middle, distance);
        }

        return found;
    }

    private void Watch(Vector3 fight)
    {
        float toUs = HeadingTo(Camera.Transform.Position), turn = Angles3.Difference(toUs, HeadingTo(fight));
        if (MathF.Abs(turn) < Behind) _side = MathF.Sign(turn);     // a fight right behind him doesn't make him spin
        TurnTo(toUs + MathF.Min(MathF.Abs(turn), Profile) * _side);
        if (Clock.Time < _nextHop) return;
        _nextHop = Clock.Time + BetweenHops;
        Walker.Object.Require<PlayerCharacterVisuals>().AnimJump();
    }

    private float HeadingTo(Vector3 place) => MathF.Atan2(place.X - _place.X, place.Z - _place.Z) * 180 / MathF.PI;

    private void TurnTo(float heading) => Walker.Rotation = Walker.Rotation.Nearing(Angles3.ToRotation(0, heading, 0), TurnPace);

    /// <summary>Moves the camera towards its place, as seen from the player.</summary>
    private void Lean(Vector3 wanted)
    {
        var before = _lean;
        _lean = _lean.Nearing(wanted - (Camera.FollowOffset - before), Pace);
        Camera.FollowOffset += _lean - before;
        float farther = Vector3.Dot(before - _lean, Camera.Transform.Forward);
        (_air.FogFrom, _air.FogTo) = (_air.FogFrom + farther, _air.FogTo + farther);        // whoever is looked at stands in clear air
    }

    private void Show(PetBehavior animal)
    {
        var way = animal.Transform.Position - Walker.Position;
        if (way.Length() < Company) _shown.Add((way, animal._agent.Radius * Wide, animal._agent.Radius * High));
    }

    /// <summary>From where the player and all who are with him just fit into the picture, seen from him.</summary>
    private Vector3 Frame()
    {
        _shown.Clear();
        _shown.Add((default, Slim, Tall));
        _shown.Add((new(Around, 0, -Around), 0, 0));
        _shown.Add((new(-Around, 0, Around), 0, Tall));
        if (_arrow.Object.IsActive) _shown.Add((_arrow.Position - Walker.Position, ArrowHalf, 0));
        foreach (var boar in Field.Boars) Show(boar);
        foreach (var pet in Field.Pets)
            if (pet.IsFighting) Show(pet);
        var (right, up, ahead) = (Camera.Transform.Right, Camera.Transform.Up, Camera.Transform.Forward);
        float high = MathF.Tan(Camera.FieldOfView * MathF.PI / 360);
        float wide = high * Upright * FreeAside * (1 + 2 * GameView.Beside / GameView.Size.X);      // a wider window shows them from nearer
        float above = high * FreeAbove, below = high * FreeBelow;

        // What the edges of the picture touch, if one looks from the player's feet.
        var (low, most) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var (place, slim, tall) in _shown)
            foreach (var point in (ReadOnlySpan<Vector3>)[place, place + Vector3.UnitY * tall])
            {
                float x = Vector3.Dot(point, right), y = Vector3.Dot(point, up), z = Vector3.Dot(point, ahead);
                low = Vector2.Min(low, new(x - slim + wide * z, y + below * z));
                most = Vector2.Max(most, new(x + slim - wide * z, y - above * z));
            }

        var room = (low - most) / new Vector2(2 * wide, above + below);
        float back = Math.Clamp(MathF.Min(room.X, room.Y), -Farthest, -Nearest);
        return right * ((low.X + most.X) / 2) + up * ((low.Y + most.Y + (above - below) * back) / 2) + ahead * back;
    }
}
