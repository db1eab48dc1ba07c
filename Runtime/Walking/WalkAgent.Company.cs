namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>How agents pass each other: they look ahead, step aside to their right, and never stop for good.</summary>
public sealed partial class WalkAgent
{
    /// <summary>So near to his goal nobody is pushed any more, or seats side by side would never be reached.</summary>
    private const float Yielding = .5f;

    private const float Lookout = .7f, Aside = 1.3f, Right = .25f, Carefree = .15f, Careful = 1.8f, Pushing = 4;

    /// <summary>Once there, it steps aside for whoever stands in the same place: for crowds. Who has a seat or a place in a queue stays.</summary>
    public bool MakesRoom { get; set; }

    private void MakeRoom(WalkGround? ground)
    {
        var at = Transform.Position;
        var push = Vector3.Zero;
        for (int i = 0; i < system.Agents.Count; i++)
        {
            var other = system.Agents[i];
            if (ReferenceEquals(other, this)) continue;
            var between = Flat(at - other.Transform.Position);
            float room = Radius + other.Radius, distance = between.Length();
            if (distance >= room) continue;
            if (distance < 1e-3f) (between, distance) = (new(MathF.Sin(i), 0, MathF.Cos(i)), 1);      // on the very same spot: each to another side
            push += between / distance * (room - distance);
        }

        if (push != Vector3.Zero) Place(ground, Slide(ground, at, at + push * MathF.Min(Pushing * Clock.Delta, .5f)));
    }

    private Vector3 GiveWay(Vector3 at, Vector3 direction)
    {
        var right = new Vector3(direction.Z, 0, -direction.X);
        float aside = 0;
        foreach (var other in system.Agents)
        {
            if (ReferenceEquals(other, this)) continue;
            var between = Flat(other.Transform.Position - at);
            float reach = Radius + other.Radius + Lookout, distance = between.Length();
            if (distance >= reach || distance < 1e-4f) continue;
            float ahead = Vector3.Dot(between, direction) / distance;
            if (ahead < 0) continue;
            float side = Vector3.Dot(between, right) / distance, weight = (1 - distance / reach) * (ahead + .3f);
            if (other.HasPath && other.Priority > Priority) weight *= Carefree;     // that one steps aside
            else if (other.Priority < Priority) weight *= Careful;
            aside += side > Right ? -weight : weight;      // who meets somebody head-on keeps to the right
        }

        return aside == 0 ? direction : Vector3.Normalize(direction + right * Math.Clamp(aside * Aside, -1.5f, 1.5f));
    }

    /// <summary>Where the ground ends, it goes along the edge. Somebody who already stands where nobody can is let out.</summary>
    private static Vector3 Slide(WalkGround? ground, Vector3 at, Vector3 to)
    {
        if (ground == null || ground.Grid.AreaOf(ground.Grid.CellAt(at)) == 0 || CanStand(to)) return to;
        Vector3 across = at with { X = to.X }, along = at with { Z = to.Z };
        return CanStand(across) ? across : CanStand(along) ? along : at;

        bool CanStand(Vector3 point) => ground.Grid.AreaOf(ground.Grid.CellAt(point)) != 0;
    }
}
