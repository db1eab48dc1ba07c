namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>
/// While pets of the player fight near him, the picture leans towards them, and whoever leads them turns to the fight and hops with
/// excitement as soon as he stands still. In quiet moments he turns to us.
/// </summary>
public sealed class Spectator : Component
{
    private const float Sight = 6.5f, Fray = 6, Company = 3.2f, Slim = .4f, Still = .3f;

    /// <summary>
    /// The picture has its middle between its hero and all who fight, at most so far from him. Where it is too narrow for them, it steps back.
    /// </summary>
    private const float MostLean = 3.4f, Narrow = .7f, StepBack = 5f, MostBack = 12, LeanPace = 4.5f;

    /// <summary>It does all this less, and more calmly, while he walks: past fights it would swing to and fro, and lose him at its edge.</summary>
    private const float MostWalking = 1.7f, MostBackWalking = 6, WalkingPace = 2;

    /// <summary>Over so much way a fight that comes into his sight wins the picture, or loses it.</summary>
    private const float Fading = 2;

    /// <summary>They fight before him: so far the picture comes down to them, the more the deeper the stage is; and so much nearer it goes to two
    /// alone.</summary>
    private const float ToStage = 1.4f, Shallow = 1, Nearer = 1.8f;

    /// <summary>Half the depth of a stage that the picture has room for without stepping back.</summary>
    private const float Deep = 2.5f;

    /// <summary>Who is farther from him is still on his way back from a fight, and belongs into the picture, too.</summary>
    private const float Beside = 1.8f;

    /// <summary>In peace it steps back so far that his pets have room in it beside him.</summary>
    private const float WithPets = 2.4f;

    private const float TurnPace = 7, Patience = .25f, Rest = .6f, Aside = -28, BetweenHops = 1.1f;

    /// <summary>Degrees from us at which his face can still be seen.</summary>
    private const float Profile = 52, Behind = 150;

    private Mood _air = null!;
    private Vector3 _lean, _place;
    private float _stoodFor, _nextHop, _side = 1;

    public required Transform Walker { get; init; }
    public required Inhabitants Field { get; init; }
    public required VirtualCamera Camera { get; init; }

    protected override void OnStarted() => (_place, _air) = (Walker.Position, Scenes.Find<Mood>()!);

    protected override void OnUpdate()
    {
        var fight = FindFight(out var low, out var high, out float share);
        Lean(((low + high) / 2 - Walker.Position) * share, (high - low) / 2 * share, fight is null ? WithPets : -Nearer);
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

    private void Lean(Vector3 wanted, Vector3 half, float leastBack)
    {
        var (most, mostBack, pace) = _stoodFor > 0 ? (MostLean, MostBack, LeanPace) : (MostWalking, MostBackWalking, WalkingPace);
        float length = wanted.Length();
        if (length > most) wanted *= most / length;
        wanted.Z -= ToStage * Math.Clamp(-wanted.Z - Shallow, 0, 1);
        float beside = GameView.Size.X / (GameView.Size.X + 2 * GameView.Beside);       // a wider window shows them from nearer
        float lacks = MathF.Max(half.X * beside - Narrow, half.Z - Deep);
        wanted -= Camera.Transform.Forward * Math.Clamp(lacks * StepBack, leastBack, mostBack);
        var before = _lean;
        _lean = _lean.Nearing(wanted, pace);
        Camera.FollowOffset += _lean - before;
        float farther = Vector3.Dot(before - _lean, Camera.Transform.Forward);
        (_air.FogFrom, _air.FogTo) = (_air.FogFrom + farther, _air.FogTo + farther);        // whoever is looked at stands in clear air
    }

    /// <summary>Between the nearest two who are at each other; and the corners around him and all who fight near him.</summary>
    /// <param name="share">How much it is worth to the picture: 0 at the limit of his sight.</param>
    private Vector3? FindFight(out Vector3 low, out Vector3 high, out float share)
    {
        Vector3? found = null;
        low = high = Walker.Position;
        float nearest = Sight, away = 0;
        foreach (var pet in Field.Pets)
        {
            if (pet.AttackTarget == null)
            {
                away = MathF.Max(away, Away(pet));
                if (Away(pet) is > Beside and < Sight)
                    (low, high) = (Vector3.Min(low, pet.Transform.Position), Vector3.Max(high, pet.Transform.Position));
                continue;
            }

            Vector3 here = pet.Transform.Position, there = pet.AttackTarget.Transform.Position;
            float distance = Vector3.Distance((here + there) / 2, Walker.Position);
            if (Vector3.Distance(here, there) > Fray || distance > Sight) continue;
            (low, high) = (Vector3.Min(low, Vector3.Min(here, there)), Vector3.Max(high, Vector3.Max(here, there)));
            if (distance < nearest) (found, nearest) = ((here + there) / 2, distance);
        }

        share = Math.Clamp((Sight - (found is null ? away : nearest)) / Fading, 0, 1);
        if (found is not { } fray) return null;
        foreach (var boar in Field.Boars)
        {
            var there = boar.Transform.Position;
            if (Vector3.Distance(there, fray) > Company) continue;
            var wide = new Vector3(boar._agent.Radius - Slim, 0, 0);
            (low, high) = (Vector3.Min(low, there - wide), Vector3.Max(high, there + wide));
        }
        return found;

        float Away(PetBehavior pet) => Vector3.Distance(pet.Transform.Position, Walker.Position);
    }
}
