namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.PlayerCharacter;

/// <summary>
/// While pets of the player fight near him, the picture leans towards them, and whoever leads them turns to the fight and hops with
/// excitement as soon as he stands still, cheering at the top of his voice. In quiet moments he turns to us.
/// </summary>
public sealed class Spectator : Component
{
    private const float Sight = 6.5f, Fray = 6, Company = 5.2f, Still = .3f;

    /// <summary>From how near and how far the picture is taken at most, and from how near in peace.</summary>
    private const float Nearest = 8.7f, Farthest = 24, InPeace = 11;

    /// <summary>How fast it finds them all.</summary>
    private const float Pace = 7.5f;

    /// <summary>The part of an upright picture that is free of words and buttons: to a side, up and down.</summary>
    private const float Upright = 9 / 16f, FreeAside = 1, FreeAbove = .8f, FreeBelow = .74f;

    /// <summary>Over so much way a fight that comes into his sight wins the picture, or loses it.</summary>
    private const float Fading = .8f;

    /// <summary>Pets who are farther from him in peace go their own ways.</summary>
    private const float Beside = 5.2f;

    /// <summary>How wide and tall people are, and animals for each unit of the room that they take; boars stand back a little.</summary>
    private const float Slim = .75f, Tall = 1.9f, Wide = 1.7f, WideBoar = 1.9f, High = 2.6f;

    private const float TurnPace = 7, Patience = .25f, Rest = .6f, Aside = -28, BetweenHops = 1.1f;

    /// <summary>Degrees from us at which his face can still be seen.</summary>
    private const float Profile = 52, Behind = 150;

    private readonly List<(Vector3 Place, float Wide, float High)> _shown = [];
    private Mood _air = null!;
    private Vector3 _lean, _place;
    private float _stoodFor, _nextHop, _side = 1;
    private bool _isThrilled;

    public required Transform Walker { get; init; }
    public required Inhabitants Field { get; init; }
    public required Lurkers Beaten { get; init; }
    public required VirtualCamera Camera { get; init; }

    protected override void OnStarted()
    {
        (_place, _air) = (Walker.Position, Scenes.Find<Mood>()!);
        Walker.Object.Add(new Gasping { IsAfraid = () => _isThrilled });
    }

    protected override void OnUpdate()
    {
        var fight = FindFight(out float share);
        _isThrilled = fight is not null;
        var wanted = FramePeace();
        if (fight is { } middle) wanted = Vector3.Lerp(wanted, FrameFight(middle), share);
        Lean(wanted);
        bool stands = Vector3.Distance(_place, Walker.Position) < Still * Clock.Delta;
        _place = Walker.Position;
        _stoodFor = stands ? _stoodFor + Clock.Delta : 0;
        if (_stoodFor > Patience && fight is { } there) Watch(there);
        else if (_stoodFor > Rest) Play();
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

    /// <summary>In peace he turns to us, and leaps about with his pets.</summary>
    private void Play()
    {
        TurnTo(HeadingTo(Camera.Transform.Position) + Aside);
        if (Clock.Time < _nextHop) return;
        _nextHop = Clock.Time + BetweenHops * 2;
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

    /// <summary>Between the nearest two who are at each other.</summary>
    /// <param name="share">How much it is worth to the picture: 0 at the limit of his sight.</param>
    private Vector3? FindFight(out float share)
    {
        Vector3? found = null;
        float nearest = Sight;
        foreach (var pet in Field.Pets)
        {
            if (pet.AttackTarget == null) continue;
            Vector3 here = pet.Transform.Position, there = pet.AttackTarget.Transform.Position;
            float distance = Vector3.Distance((here + there) / 2, Walker.Position);
            if (Vector3.Distance(here, there) < Fray && distance < nearest) (found, nearest) = ((here + there) / 2, distance);
        }

        share = Math.Clamp((Sight - nearest) / Fading, 0, 1);
        return found;
    }

    private Vector3 FrameFight(Vector3 middle)
    {
        _shown.Clear();
        foreach (var side in (ReadOnlySpan<List<PetBehavior>>)[Field.Pets, Field.Boars])
            foreach (var one in side)
                if (Vector3.Distance(one.Transform.Position, middle) < Company) Show(one);
        return Frame(Nearest);
    }

    private Vector3 FramePeace()
    {
        _shown.Clear();
        foreach (var pet in Field.Pets)
            if (Vector3.Distance(pet.Transform.Position, Walker.Position) < Beside) Show(pet);
        if (Beaten.Shown is { } place) _shown.Add((place - Walker.Position, Lurkers.Stout, Lurkers.Stout * 2));
        return Frame(InPeace);
    }

    private void Show(PetBehavior one)
    {
        float wide = one.MyTeam == PetBehavior.Team.Wild ? WideBoar : Wide;
        _shown.Add((one.Transform.Position - Walker.Position, one._agent.Radius * wide, one._agent.Radius * High));
    }

    /// <summary>From where the player and all who are to be shown just fit into the picture, seen from him.</summary>
    private Vector3 Frame(float nearest)
    {
        _shown.Add((default, Slim, Tall));
        var (right, up, ahead) = (Camera.Transform.Right, Camera.Transform.Up, Camera.Transform.Forward);
        float high = MathF.Tan(Camera.FieldOfView * MathF.PI / 360);
        float wide = high * Upright * FreeAside * (1 + 2 * GameView.Beside / GameView.Size.X);      // a wider window shows them from nearer
        float above = high * FreeAbove, below = high * FreeBelow;

        // What the edges of the picture touch, if one looks from the player's feet.
        var (low, most) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var (place, aside, tall) in _shown)
            foreach (var point in (ReadOnlySpan<Vector3>)[place, place + Vector3.UnitY * tall])
            {
                float x = Vector3.Dot(point, right), y = Vector3.Dot(point, up), z = Vector3.Dot(point, ahead);
                low = Vector2.Min(low, new(x - aside + wide * z, y + below * z));
                most = Vector2.Max(most, new(x + aside - wide * z, y - above * z));
            }

        var room = (low - most) / new Vector2(2 * wide, above + below);
        float back = Math.Clamp(MathF.Min(room.X, room.Y), -Farthest, -nearest);
        return right * ((low.X + most.X) / 2) + up * ((low.Y + most.Y + (above - below) * back) / 2) + ahead * back;
    }
}
