/*
 * Turns what happens in the field into messages, sounds, cheering and petals. OnCreated subscribes
 * to boars, herds and pets that come or go, and those handlers set the news and the flags.
 * OnUpdate looks for the nearest boar, moves the guide to it and, for a while after all has gone
 * quiet, repeats the petals and the cheers. Advice only reads this state: fresh news goes first,
 * then hints for a beginner until the first boar has left.
 */
namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.WaypointGuide;
using R3;

/// <summary>
/// Tells the player what he came for, and leads him from boar to boar. Whenever one has gone, the pets are glad; after the last one petals fly.
/// </summary>
public sealed class Hunt : Component
{
    private const float FirstStep = .8f, FirstLine = 3.5f, Short = 2.6f, Long = 4, Praise = 7, BetweenShowers = 1.1f, InSight = 3.5f;
    private const int Petals = 80, Stars = 5;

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

    private readonly ReactiveProperty<bool> _isFar = new(false);
    private Particles _petals = null!, _joy = null!;
    private Vector3 _start;
    private string _news = "";
    private float _walked, _newsUntil, _quietSince, _nextShower;
    private bool _hasMoved, _hasBeatenOne, _hasHealed;

    public required Transform Walker { get; init; }
    public required Inhabitants Field { get; init; }

    /// <summary>Stands where the nearest boar is, and guides to it while that is far away.</summary>
    public required WaypointGuideTarget Guide { get; init; }

    /// <summary>The nearest boar; none while all is quiet.</summary>
    public PetBehavior? Next { get; private set; }

    protected override void OnCreated()
    {
        Object.Add(new SceneObject("Petals", angles: new(-90, 0, 0)) { (_petals = new() { Style = PetalStyle }) });
        Object.Add(new SceneObject("Joy", angles: new(-90, 0, 0)) { (_joy = new() { Style = JoyStyle }) });
        Field.BoarLeft += Rejoice;
        Field.HerdCame += Warn;
        Field.PetLeft += name => Tell($"The {name.ToLowerInvariant()} needs a rest!", Long);
        Field.PetCame += name => Tell($"The {name.ToLowerInvariant()} is back!", Short);
    }

    protected override void OnStarted()
    {
        _start = Walker.Position;
        // The guide gets the property itself, so what OnUpdate writes to it later needs no further
        // call.
        Guide.Setup(_isFar);
    }

    protected override void OnUpdate()
    {
        if (!_hasMoved && Vector3.Distance(Walker.Position, _start) > FirstStep) _hasMoved = true;
        // Counts seconds since the first step, pauses included, and not distance; Advice changes
        // its line at 3.5.
        if (_hasMoved) _walked += Clock.Delta;
        Next = null;
        float nearest = float.MaxValue;
        foreach (var boar in Field.Boars)
            if (Vector3.Distance(boar.Transform.Position, Walker.Position) is var distance && distance < nearest) (Next, nearest) = (boar, distance);
        // Without a boar the guide keeps its last place, and the next line marks it as not far.
        if (Next != null) Guide.Transform.Position = Next.Transform.Position;
        // On an empty field nearest is still float.MaxValue, which would pass for far away if Next
        // weren't checked too.
        _isFar.Value = Next != null && nearest > InSight;
        // Showers come at least 1.1 seconds apart and end 7 seconds after quiet began: at about 0,
        // 1.1, 2.2 and so on to 6.6, some seven in all.
        if (!Field.IsQuiet || Clock.Time > _quietSince + Praise || Clock.Time < _nextShower) return;
        _nextShower = Clock.Time + BetweenShowers;
        _petals.Transform.Position = Walker.Position + Vector3.UnitY;
        _petals.Emit(Petals);
        CheerUp();
    }

    /// <summary>What is to be said at this moment.</summary>
    public string Advice() =>
        Clock.Time < _newsUntil ? _news
        : _hasBeatenOne ? ""
        : Field.Pets.Exists(static pet => pet.IsFighting) ? "Your pets fight for you!"
        : !_hasMoved ? ""
        : _walked < FirstLine ? "Boars in the lavender!" : "Walk right up to them!";

    /// <summary>
    /// There is room for one message only: a new one replaces the old at once, even if that had
    /// time left.
    /// </summary>
    private void Tell(string news, float seconds) => (_news, _newsUntil) = (news, Clock.Time + seconds);

    private void Warn()
    {
        // Until a boar has left, a herd comes unannounced, and the beginner's hints stay in view.
        if (!_hasBeatenOne) return;
        Tell(Field.IsLastHerd ? "Old Tusker is here!" : $"Herd {Field.Herd} of {Field.Herds.Length}!", Long);
        Object.Require<SoundSource>().Play(SoundBook.Roar);
    }

    private void Rejoice()
    {
        _hasBeatenOne = true;
        // Taken as those who remain, so the boar that left must be off the list before BoarLeft is
        // raised.
        int left = Field.Boars.Count;
        if (Field.IsQuiet)
        {
            _quietSince = Clock.Time;
            Tell("All quiet. Good pets!", Praise);
        }
        else if (left > 0) Tell(left == 1 ? "One boar left!" : $"{left} boars left!", Short);
        else
        {
            // Reached when no boar is left but the field isn't quiet yet; the tip about healing
            // comes the first time only.
            Tell(_hasHealed ? "Well done!" : "Stay close: they get well!", Long);
            _hasHealed = true;
        }

        Object.Require<SoundSource>().Play(Field.IsQuiet ? SoundBook.Victory : SoundBook.Success);
        GlancesBack.Now();
        CheerUp();
    }

    /// <summary>Whoever fights on or is on his way has no time for it.</summary>
    private void CheerUp()
    {
        foreach (var pet in Field.Pets)
        {
            if (pet.IsFighting || pet._agent.Destination is not null) continue;
            pet._animator.Trigger(Critters.Cheer);
            // All pets share this one emitter, so it has to move to each pet before it emits
            // there.
            _joy.Transform.Position = pet.Transform.Position + Vector3.UnitY;
            _joy.Emit(Stars);
        }
    }
}
