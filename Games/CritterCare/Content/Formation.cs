namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Lets each be seen. Pets stand around a boar, and nobody in anybody else. A fight keeps beside the player, and in peace no pet stays before or
/// behind him, where one of the two would be hidden.
/// </summary>
internal sealed class Formation : Component
{
    private const float Near = 3, Sidestep = 6;

    /// <summary>From whom he fights to where somebody stands: at least, at most, and by how wide both are.</summary>
    private const float Ring = 1.5f, LongestArm = 1.9f, RingPerWidth = 1.25f;

    /// <summary>How far aside a pet keeps from the player and from the others, and from how far before or behind them.</summary>
    private const float Elbow = .98f, BetweenPets = .85f, Line = 2.2f, StepsAside = 4.5f;

    /// <summary>A fight drifts aside until it has so much room beside the player, who would hide it.</summary>
    private const float Arena = 1.95f, Slim = .55f, FightLine = 4.5f, Drift = 3;

    /// <summary>So far from the middle of the field a fight drifts back towards it, whoever stands there: nobody is chased off the field.</summary>
    private const float Outskirts = 5;

    /// <summary>Of two bodies that touch, how much farther apart they stand; never so far that no blow lands. How fast they part.</summary>
    private const float BetweenFoes = 1.22f, BetweenFriends = 1.42f, MostApart = 1.75f, Parting = 5;

    /// <summary>Where they stand around a boar, seen from its middle. The side towards the viewer stays free.</summary>
    private static readonly Vector3[] Places = [new(-.95f, 0, .1f), new(.95f, 0, .05f), new(.15f, 0, .95f)];

    private readonly List<PetBehavior> _all = [];

    public required Transform Walker { get; init; }
    public required Inhabitants Field { get; init; }

    protected override void OnUpdate()
    {
        for (int i = 0; i < Field.Pets.Count; i++) Surround(Field.Pets[i], Places[i % Places.Length]);
        for (int i = 0; i < Field.Pets.Count; i++)
        {
            var pet = Field.Pets[i];
            if (pet.AttackTarget != null) continue;
            KeepClear(pet, Walker.Position, Elbow, Line, StepsAside, i);
            for (int other = 0; other < i; other++) KeepClear(pet, Field.Pets[other].Transform.Position, BetweenPets, Line, StepsAside, i);
        }

        for (int i = 0; i < Field.Boars.Count; i++)
            if (Pack.IsFighting(Field.Boars[i]))
                KeepClear(Field.Boars[i], Walker.Position, Arena + MathF.Max(Field.Boars[i]._agent.Radius - Slim, 0), FightLine, Drift, i);
        Part();
    }

    /// <summary>Nobody is pushed into the sea, and whoever lies there is left alone.</summary>
    private static void Push(PetBehavior pet, Vector3 by)
    {
        if (pet._agent.IsRunning) pet._agent.Push(by);
    }

    private static void Surround(PetBehavior pet, Vector3 side)
    {
        pet._animator.Set(Critters.Won, pet.AttackTarget != null && !Pack.IsFighting(pet));
        if (!Pack.IsFighting(pet) || pet._agent.HasPath) return;
        float wide = pet.AttackTarget!.Pet == null ? 0 : pet.AttackTarget.Pet._agent.Radius + pet._agent.Radius;
        var place = pet.AttackTarget.Transform.Position + side * Math.Clamp(wide * RingPerWidth, Ring, LongestArm);
        var way = (place - pet.Transform.Position) with { Y = 0 };
        if (way.Length() is > .05f and < 2 * Near) Push(pet, way * Clock.Share(Sidestep));
    }

    private static void KeepClear(PetBehavior pet, Vector3 from, float elbow, float line, float pace, int number)
    {
        const float undecided = .1f;
        var way = pet.Transform.Position - from;
        if (MathF.Abs(way.X) >= elbow || MathF.Abs(way.Z) > line) return;
        float side = MathF.Abs(pet.Transform.Position.X) > Outskirts ? -MathF.Sign(pet.Transform.Position.X)
            : MathF.Abs(way.X) > undecided ? MathF.Sign(way.X) : number % 2 * 2 - 1;
        Push(pet, new(side * pace * Clock.Delta, 0, 0));
    }

    /// <summary>Whoever fights stands in nobody else: in a heap of backs there is nothing to see.</summary>
    private void Part()
    {
        _all.Clear();
        _all.AddRange(Field.Pets);
        _all.AddRange(Field.Boars);
        for (int i = 0; i < _all.Count; i++)
            for (int other = 0; other < i; other++)
            {
                PetBehavior one = _all[i], two = _all[other];
                var way = (one.Transform.Position - two.Transform.Position) with { Y = 0 };
                float touch = one._agent.Radius + two._agent.Radius, apart = way.Length();
                float room = one.MyTeam == two.MyTeam ? touch * BetweenFriends : MathF.Min(touch * BetweenFoes, MostApart);
                if (apart >= room) continue;
                var push = (apart > .01f ? way / apart : Vector3.UnitX) * ((room - apart) / 2 * Clock.Share(Parting));
                Push(one, push);
                Push(two, -push);
            }
    }
}
