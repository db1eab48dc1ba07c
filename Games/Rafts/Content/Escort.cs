/*
 * Picks a spot on the water ahead of the raft, first on the whale's own side and then on the
 * other. The answer is null when both are crowded, or when the raft is dead or has no blocks.
 * Nothing is kept between calls, so each one judges rafts and swimmers as they lie then.
 */
namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Where a whale that likes company has room before the player's raft.</summary>
internal sealed class Escort
{
    private const float Aside = 1.4f, Ahead = 3.8f, FromRafts = 2.9f, FromSwimmers = 2.2f, FromShore = 1.8f;

    public required Raft Raft { get; init; }
    public required IReadOnlyList<Raft> Others { get; init; }
    public required IReadOnlyList<(Vector2 Middle, float Radius)> Lands { get; init; }

    public Vector3? FindRoom(Vector3 whale)
    {
        if (Raft.Dead || Raft.Blocks.Count == 0) return null;
        var own = Raft.Transform.Position;
        float far = float.MinValue;
        // Counted from the foremost block, not the raft's middle: with that block at z = 3 the
        // place lies at z = 6.8, however long the raft is.
        foreach (var block in Raft.Blocks) far = MathF.Max(far, block.Transform.Position.Z);
        float side = whale.X < own.X ? -Aside : Aside;
        foreach (float aside in (ReadOnlySpan<float>)[side, -side])
        {
            var place = new Vector3(own.X + aside, 0, far + Ahead);
            if (!IsCrowded(place)) return place;
        }

        return null;
    }

    private bool IsCrowded(Vector3 place)
    {
        foreach (var other in Others)
            foreach (var block in other.Blocks)
                if (Vector3.Distance(block.Transform.Position, place) < FromRafts) return true;
        foreach (var person in Scenes.FindAll<RaftCharacter>())
            if (person.MyRaftBlock == null && Vector3.Distance(person.Transform.Position, place) < FromSwimmers) return true;
        foreach (var (middle, radius) in Lands)
            if (Vector2.Distance(middle, new(place.X, place.Z)) < radius + FromShore) return true;
        return false;
    }
}
