namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// With whom a player fights at sea: the nearest rival is carried to a free place before the player's guns, and never behind his back while there
/// is room elsewhere. Once there, he does as he likes.
/// </summary>
/// <typeparam name="T">A raft.</typeparam>
public sealed class Opponent<T>
    where T : Component
{
    private const float PerUnit = 1.5f, Slack = .35f, Hurry = 3;

    /// <summary>From the player, in the order in which the rival is looked for; x counts from where he is already.</summary>
    private static readonly Vector2[] Places =
    [
        new(.02f, 1), new(-.28f, 1), new(.45f, .9f), new(-.5f, .9f), new(.7f, .7f), new(-.7f, .7f),
        new(.45f, -.9f), new(-.45f, -.9f), new(1, 0), new(-1, 0),
    ];

    private T? rival;

    /// <summary>Units a second.</summary>
    public required float Pace { get; init; }

    /// <summary>Between the two, from where the one ends to where the other begins.</summary>
    public required float Apart { get; init; }

    /// <summary>How far a raft goes from its place in a direction.</summary>
    public required Func<T, Vector2, float> Reach { get; init; }

    /// <summary>Whether a raft can lie there: no coast is near, and the sea doesn't end.</summary>
    public required Func<Vector2, bool> IsFree { get; init; }

    /// <summary>So much nearer another must be to take his place.</summary>
    public float StaysWith { get; init; } = 3;

    /// <summary>Stays with whom it has chosen, unless another is clearly nearer.</summary>
    public T? Choose(T player, IReadOnlyList<T> rivals)
    {
        T? nearest = null;
        float least = float.MaxValue;
        for (int i = 0; i < rivals.Count; i++)
        {
            var one = rivals[i];
            float away = Vector2.Distance(Flat(one), Flat(player));
            if (one == rival) away -= StaysWith;
            if (away < least) (nearest, least) = (one, away);
        }

        return rival = nearest;
    }

    /// <summary>The speed with which the rival gets to his place while the player sails on; none once he is there.</summary>
    public Vector2? Steer(T player, Vector2 playerSpeed)
    {
        if (rival == null || FindPlace(player, rival) is not { } place) return null;
        var way = place - Flat(rival);
        float length = way.Length();
        if (length < Slack) return null;
        var course = FindCourse(player, way / length, out bool isAround);
        var speed = playerSpeed + course * ((isAround ? Hurry : length - Slack) * PerUnit);
        return speed * MathF.Min(1, Pace / MathF.Max(speed.Length(), .01f));
    }

    /// <summary>Whether they lie so close together that they would be one heap to us.</summary>
    private bool IsTooClose(T player)
    {
        if (rival == null) return false;
        var way = Flat(rival) - Flat(player);
        float length = MathF.Max(way.Length(), .01f);
        return length < Apart - Slack + Reach(player, way / length) + Reach(rival, -way / length);
    }

    /// <summary>Around the player if he lies in the way: nobody leans on his raft.</summary>
    private Vector2 FindCourse(T player, Vector2 way, out bool isAround)
    {
        var toPlayer = Flat(player) - Flat(rival!);
        toPlayer /= MathF.Max(toPlayer.Length(), .01f);
        isAround = IsTooClose(player) && Vector2.Dot(way, toPlayer) > 0;
        if (!isAround) return way;
        var aside = new Vector2(-toPlayer.Y, toPlayer.X);
        return Vector2.Normalize((Vector2.Dot(aside, way) < 0 ? -aside : aside) - toPlayer);
    }

    private Vector2? FindPlace(T player, T foe)
    {
        var own = Flat(player);
        float side = Flat(foe).X < own.X ? -1 : 1;
        foreach (var place in Places)
        {
            var way = Vector2.Normalize(place * new Vector2(side, 1));
            var point = own + way * (Apart + Reach(player, way) + Reach(foe, -way));
            if (IsFree(point)) return point;
        }

        return null;
    }

    private static Vector2 Flat(T raft) => new(raft.Transform.Position.X, raft.Transform.Position.Z);
}
