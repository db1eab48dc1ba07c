namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Tells the player what he came for, and leads him from boar to boar. Whenever one has gone, the pets are glad; after the last one petals fly.
/// </summary>
public sealed class Hunt : Component
{
    private const float FirstStep = .8f, FirstLine = 3.5f, Count = 2.6f, Praise = 7, BetweenShowers = 1.1f;
    private const int Petals = 80, Hearts = 5;

    private static readonly ParticleStyle PetalStyle = new()
    {
        Mesh = Treasure.Confetti[0], Colours = [0xC9B4FF, 0xAE90FA, 0xFFC2DC, Palette.White], Size = 2.2f, SizeSpread = .4f, Speed = 8,
        SpeedSpread = .5f, Spread = 60,
        Gravity = 5, Drag = .8f, Life = 2.6f, Radius = 1.4f, Spin = 260, Glow = .3f,
    };

    private static readonly ParticleStyle JoyStyle = new()
    {
        Mesh = Treasure.StarShape, Colours = [Palette.Yellow, Palette.YellowLight, Palette.Pink], Size = .34f, Speed = 4, Spread = 60, Gravity = 5,
        Life = .9f, Radius = .4f, Glow = .5f,
    };

    private readonly List<PetBehavior> _boars = [], _pets = [];
    private Particles _petals = null!, _joy = null!;
    private Vector3 _start;
    private float _walked, _quietSince, _nextShower, _praisedUntil;
    private bool _hasMoved, _hasBeatenOne;

    public required Transform Walker { get; init; }

    /// <summary>The nearest boar that still lives; none when all is quiet.</summary>
    public PetBehavior? Next { get; private set; }

    public static IEnumerable<SceneObject> Build(Transform walker)
    {
        var hunt = new Hunt { Walker = walker };
        yield return new SceneObject("Hunt") { hunt, new SoundSource() };
        yield return HintLine.While(hunt.Advice);
        yield return BoarCompass.Build(hunt);
    }

    protected override void OnCreated()
    {
        Object.Add(new SceneObject("Petals", angles: new(-90, 0, 0)) { (_petals = new() { Style = PetalStyle }) });
        Object.Add(new SceneObject("Joy", angles: new(-90, 0, 0)) { (_joy = new() { Style = JoyStyle }) });
    }

    protected override void OnStarted()
    {
        _start = Walker.Position;
        foreach (var pet in Scenes.FindAll<PetBehavior>())
            if (pet.MyTeam == PetBehavior.Team.Wild) _boars.Add(pet);
            else if (pet.MyTeam == PetBehavior.Team.Player) _pets.Add(pet);
    }

    protected override void OnUpdate()
    {
        if (!_hasMoved && Vector3.Distance(Walker.Position, _start) > FirstStep) _hasMoved = true;
        if (_hasMoved) _walked += Clock.Delta;
        if (_boars.RemoveAll(static boar => boar == null) > 0) Rejoice();
        Next = null;
        float nearest = float.MaxValue;
        foreach (var boar in _boars)
            if (Vector3.Distance(boar.Transform.Position, Walker.Position) is var distance && distance < nearest) (Next, nearest) = (boar, distance);
        if (_boars.Count > 0 || Clock.Time > _quietSince + Praise || Clock.Time < _nextShower) return;
        _nextShower = Clock.Time + BetweenShowers;
        _petals.Transform.Position = Walker.Position + Vector3.UnitY;
        _petals.Emit(Petals);
        CheerUp();
    }

    private string Advice() =>
        _boars.Count == 0 ? _quietSince > 0 && Clock.Time < _quietSince + Praise ? "All quiet. Good pets!" : ""
        : _hasBeatenOne ? Clock.Time < _praisedUntil ? _boars.Count == 1 ? "Only one boar left!" : $"Well done! {_boars.Count} boars left" : ""
        : !_hasMoved ? "" : _walked < FirstLine ? "Boars in the lavender!" : "Lead your pets to them!";

    private void Rejoice()
    {
        _hasBeatenOne = true;
        _praisedUntil = Clock.Time + Count;
        if (_boars.Count == 0) _quietSince = Clock.Time;
        Object.Require<SoundSource>().Play(_boars.Count == 0 ? SoundBook.Victory : SoundBook.Success);
        GlancesBack.Now();
        CheerUp();
    }

    /// <summary>Whoever fights on has no time for it.</summary>
    private void CheerUp()
    {
        foreach (var pet in _pets)
        {
            if (pet == null || pet.AttackTarget != null) continue;
            pet._animator.Trigger(Critters.Cheer);
            _joy.Transform.Position = pet.Transform.Position + Vector3.UnitY;
            _joy.Emit(Hearts);
        }
    }
}
