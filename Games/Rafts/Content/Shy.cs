/*
 * Shrinks its object to nothing while any block of a raft is nearer than 4.5, and lets it grow
 * back afterwards.
 */
namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Is off while a raft is near: nobody looks for it between two crews that fight.</summary>
internal sealed class Shy : Component
{
    private const float Near = 4.5f, Every = .25f, Haste = 9;

    private float size, next;
    private bool isAlone = true;

    /// <summary>
    /// Read before OnUpdate first changes the scale; only X is kept, so the scale must be even.
    /// </summary>
    protected override void OnCreated() => size = Transform.LocalScale.X;

    protected override void OnUpdate()
    {
        // Searching all rafts is costly, so it happens four times a second, while the scale moves
        // every frame.
        if (Clock.Time >= next) (next, isAlone) = (Clock.Time + Every, !Scenes.FindAll<Raft>().Exists(IsNear));
        Transform.LocalScale = new(Transform.LocalScale.X.Nearing(isAlone ? size : 0, Haste));
    }

    private bool IsNear(Raft raft)
    {
        foreach (var block in raft.Blocks)
            if (Vector3.Distance(block.Transform.Position, Transform.Position) < Near) return true;
        return false;
    }
}
