namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Comes up where else there would be only water, goes along with whom it keeps company, and dives when there is no room for it.
/// </summary>
public sealed class Surfacing : Component
{
    private const float Every = .3f, Rising = 7, Pace = 6.5f, Astray = 2.2f;

    private Vector3? goal;
    private Vector3 drift;
    private float depth, next;

    /// <summary>So far below the water nothing is seen of it; negative.</summary>
    public required float Deep { get; init; }

    /// <summary>Where there is room for it beside its friend, on the side on which it is if possible; none: nowhere.</summary>
    public required Func<Vector3, Vector3?> FindRoom { get; init; }

    /// <summary>From its middle to what has to be in the picture, too.</summary>
    public Vector3[] Outline { get; init; } = [Vector3.Zero];

    public bool IsUp => depth > Deep / 2;

    /// <summary>0 in the deep, 1 at the surface.</summary>
    public float Risen => 1 - depth / Deep;

    protected override void OnCreated() => depth = Deep;

    protected override void OnUpdate()
    {
        var place = Transform.Position with { Y = 0 };
        if (Clock.Time >= next)
        {
            next = Clock.Time + Every;
            var found = FindRoom(place);
            // Whom it keeps company goes on meanwhile.
            if (found is { } now) drift = goal is { } before && Vector3.Distance(now, before) < Astray ? drift + (now - before) / Every : default;
            goal = found;
        }
        else goal += drift * Clock.Delta;

        bool isThere = goal is { } near && Vector3.Distance(near, place) < Astray;
        depth = depth.Nearing(isThere ? 0 : Deep, Rising);
        if (goal is { } wanted)
        {
            if (!isThere && depth < Deep * .9f) place = wanted;       // nobody sees how it gets there
            var way = wanted - place;
            place += way.Direction() * MathF.Min(way.Length(), Pace * Clock.Delta);
        }
        else if (IsUp) place += drift * Clock.Delta;     // or its friend would run over it while it dives

        Transform.Position = place with { Y = depth };
    }
}
