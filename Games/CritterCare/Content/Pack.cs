namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Nobody fights alone. The pets charge at the boar that the player walks up to, all together, and stand around it so that each is seen;
/// boars come to each other's help. In peace nobody stands before or behind the player, where one of the two would be hidden.
/// </summary>
public sealed class Pack : Component
{
    private const float Command = 5, Call = 6, Ring = 1.5f, Near = 3, Sidestep = 6;

    /// <summary>How far aside a pet keeps from the player and from the others, and from how far before or behind them.</summary>
    private const float Elbow = .98f, BetweenPets = .85f, Line = 2.2f, StepsAside = 4.5f;

    /// <summary>A fight drifts aside until it has so much room beside the player, who would hide it.</summary>
    private const float Arena = 1.95f, Slim = .55f, FightLine = 4.5f, Drift = 3;

    /// <summary>So far from the middle of the field a fight drifts back towards it, whoever stands there: nobody is chased off the field.</summary>
    private const float Outskirts = 5;

    /// <summary>Where they stand around a boar, seen from its middle. The side towards the viewer stays free.</summary>
    private static readonly Vector3[] Places = [new(-.95f, 0, .1f), new(.95f, 0, .05f), new(.15f, 0, .95f)];

    /// <summary>Of two bodies that touch, how much farther apart they stand; never so far that no blow lands. How fast they part.</summary>
    private const float Elbowroom = 1.22f, BetweenFriends = 1.42f, MostApart = 1.75f, Parting = 5;

    /// <summary>The most that somebody stands from whom he fights.</summary>
    private const float LongestArm = 1.9f;

    private readonly List<PetBehavior> _all = [];

    public required Transform Walker { get; init; }
    public required Inhabitants Field { get; init; }

    protected override void OnUpdate()
    {
        Rally(Field.Pets, FindQuarry());
        Rally(Field.Boars, null);
        for (int i = 0; i < Field.Pets.Count; i++) Surround(Field.Pets[i], Places[i % Places.Length]);
        for (int i = 0; i < Field.Pets.Count; i++)
        {
            var pet = Field.Pets[i];
            if (pet.AttackTarget != null) continue;
            KeepClear(pet, Walker.Position, Elbow, Line, StepsAside, i);
            for (int other = 0; other < i; other++) KeepClear(pet, Field.Pets[other].Transform.Position, BetweenPets, Line, StepsAside, i);
        }

        for (int i = 0; i < Field.Boars.Count; i++)
            if (IsFighting(Field.Boars[i]))
                KeepClear(Field.Boars[i], Walker.Position, Arena + MathF.Max(Field.Boars[i]._agent.Radius - Slim, 0), FightLine, Drift, i);
        Part();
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
                float room = one.MyTeam == two.MyTeam ? touch * BetweenFriends : MathF.Min(touch * Elbowroom, MostApart);
                if (apart >= room) continue;
                var push = (apart > .01f ? way / apart : Vector3.UnitX) * ((room - apart) / 2 * Clock.Share(Parting));
                one.Transform.Position += push;
                two.Transform.Position -= push;
            }
    }

    /// <summary>The boar nearest to the player, if he has walked up to it.</summary>
    private Entity? FindQuarry()
    {
        PetBehavior? found = null;
        float nearest = Command;
        foreach (var boar in Field.Boars)
            if (Vector3.Distance(boar.Transform.Position, Walker.Position) is var distance && distance < nearest) (found, nearest) = (boar, distance);
        return found == null ? null : found.Object.Get<Entity>();
    }

    /// <summary>Who is free, or has just beaten somebody, goes for the same one as his companions.</summary>
    private static void Rally(List<PetBehavior> side, Entity? quarry)
    {
        foreach (var fighter in side)
            if (quarry == null && IsFighting(fighter)) quarry = fighter.AttackTarget;
        if (quarry == null) return;
        foreach (var free in side)
        {
            if (IsFighting(free) || Vector3.Distance(free.Transform.Position, quarry.Transform.Position) > Call) continue;
            if (free.AttackTarget == null) free._agent.Destination = null;     // whatever it was strolling to can wait
            free.AttackTarget = quarry;
        }
    }

    private static void KeepClear(PetBehavior pet, Vector3 from, float elbow, float line, float pace, int number)
    {
        const float undecided = .1f;
        var way = pet.Transform.Position - from;
        if (MathF.Abs(way.X) >= elbow || MathF.Abs(way.Z) > line) return;
        float side = MathF.Abs(pet.Transform.Position.X) > Outskirts ? -MathF.Sign(pet.Transform.Position.X)
            : MathF.Abs(way.X) > undecided ? MathF.Sign(way.X) : number % 2 * 2 - 1;
        pet.Transform.Position += new Vector3(side * pace * Clock.Delta, 0, 0);
    }

    private static bool IsFighting(PetBehavior pet) => pet.AttackTarget != null && pet.AttackTarget._health > 0;

    private static void Surround(PetBehavior pet, Vector3 side)
    {
        pet._animator.Set(Critters.Won, pet.AttackTarget != null && !IsFighting(pet));
        if (!IsFighting(pet) || pet._agent.HasPath) return;
        float wide = pet.AttackTarget!.Pet == null ? 0 : pet.AttackTarget.Pet._agent.Radius + pet._agent.Radius;
        var place = pet.AttackTarget.Transform.Position + side * Math.Clamp(wide * 1.25f, Ring, LongestArm);
        var way = (place - pet.Transform.Position) with { Y = 0 };
        if (way.Length() is > .05f and < 2 * Near) pet.Transform.Position += way * Clock.Share(Sidestep);
    }
}
