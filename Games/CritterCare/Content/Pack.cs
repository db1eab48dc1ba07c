namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Nobody fights alone. The pets charge at the boar that the player walks up to, all together; boars come to each other's help.
/// </summary>
public sealed class Pack : Component
{
    private const float Command = 5, Call = 6;

    public required Transform Walker { get; init; }
    public required Inhabitants Field { get; init; }

    internal static bool IsFighting(PetBehavior pet) => pet.AttackTarget != null && pet.AttackTarget._health > 0;

    protected override void OnUpdate()
    {
        Rally(Field.Pets, FindQuarry());
        Rally(Field.Boars, null);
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
}
