namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>
/// While pets of the player fight near him, the picture leans towards them, and whoever leads them turns to the fight and hops with
/// excitement as soon as he stands still.
/// </summary>
public sealed class Spectator : Component
{
    private const float Sight = 9, Fray = 3.4f, Still = .3f;

    /// <summary>The picture goes half the way to the fight, at most so far. Where it is too narrow for both, it steps back.</summary>
    private const float MostLean = 2.8f, Narrow = .8f, StepBack = 6.4f, MostBack = 5.5f, LeanPace = 2.4f;

    private const float TurnPace = 7, Patience = .25f, BetweenHops = 1.1f;

    private readonly List<PetBehavior> _pets = [];
    private Mood _air = null!;
    private Vector3 _lean, _place;
    private float _stoodFor, _nextHop;

    public required Transform Walker { get; init; }
    public required VirtualCamera Camera { get; init; }

    protected override void OnStarted()
    {
        (_place, _air) = (Walker.Position, Scenes.Find<Mood>()!);
        foreach (var pet in Scenes.FindAll<PetBehavior>())
            if (pet.MyTeam == PetBehavior.Team.Player) _pets.Add(pet);
    }

    protected override void OnUpdate()
    {
        var fight = FindFight();
        Lean(fight);
        bool stands = Vector3.Distance(_place, Walker.Position) < Still * Clock.Delta;
        _place = Walker.Position;
        _stoodFor = stands ? _stoodFor + Clock.Delta : 0;
        if (_stoodFor > Patience && fight is { } there) Watch(there);
    }

    private void Watch(Vector3 fight)
    {
        float heading = MathF.Atan2(fight.X - _place.X, fight.Z - _place.Z) * 180 / MathF.PI;
        Walker.Rotation = Walker.Rotation.Nearing(Angles3.ToRotation(0, heading, 0), TurnPace);
        if (Clock.Time < _nextHop) return;
        _nextHop = Clock.Time + BetweenHops;
        Walker.Object.Require<PlayerCharacterVisuals>().AnimJump();
    }

    private void Lean(Vector3? fight)
    {
        var wanted = Vector3.Zero;
        if (fight is { } there)
        {
            wanted = (there - Walker.Position) / 2;
            float length = wanted.Length();
            if (length > MostLean) wanted *= MostLean / length;
            wanted -= Camera.Transform.Forward * Math.Clamp((MathF.Abs(wanted.X) - Narrow) * StepBack, 0, MostBack);
        }

        var before = _lean;
        _lean = _lean.Nearing(wanted, LeanPace);
        Camera.FollowOffset += _lean - before;
        float farther = Vector3.Dot(before - _lean, Camera.Transform.Forward);
        (_air.FogFrom, _air.FogTo) = (_air.FogFrom + farther, _air.FogTo + farther);        // whoever is looked at stands in clear air
    }

    /// <summary>Between the nearest two who are at each other.</summary>
    private Vector3? FindFight()
    {
        Vector3? found = null;
        float nearest = Sight;
        foreach (var pet in _pets)
        {
            if (pet == null || pet.AttackTarget == null) continue;
            Vector3 here = pet.Transform.Position, there = pet.AttackTarget.Transform.Position;
            if (Vector3.Distance(here, there) > Fray || Vector3.Distance(here, Walker.Position) is var distance && distance > nearest) continue;
            (found, nearest) = ((here + there) / 2, distance);
        }

        return found;
    }
}
