namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.TimberFell.PlayerCharacter;
using Quandrel.TimberFell.Trees;

/// <summary>Turns what is seen of the lumberjack softly: to where he walks, and while he stands and chops, to the nearest tree.</summary>
public sealed class Facing : Component
{
    private const float TurnSeconds = 0.16f, Remainder = 0.01f;

    public required PlayerCharacterBehaviour Character { get; init; }
    public required TreeEngine Trees { get; init; }
    public required Animator Moves { get; init; }

    private Quaternion rotation = Quaternion.Identity;

    protected override void OnLateUpdate()
    {
        var goal = Transform.Parent!.Rotation;
        if (!Character.IsMoving && Moves.IsOn("harvesting") && NearestTree() is { } way) goal = Angles3.Look(way);
        rotation = Quaternion.Slerp(goal, rotation, MathF.Pow(Remainder, Clock.Delta / TurnSeconds));
        Transform.Rotation = rotation;
    }

    private Vector3? NearestTree()
    {
        Vector3? nearest = null;
        var range = Trees.TreesInPlayerRange;
        for (int i = 0; i < range.Count; i++)
            foreach (var place in Trees.GetTreePosition(range[i]))
            {
                var way = (place - Transform.Position) with { Y = 0 };
                if (nearest is not { } other || way.LengthSquared() < other.LengthSquared()) nearest = way;
            }

        return nearest;
    }
}
