namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// A round place that shall be seen, such as a face. Nothing flies past before it: particles go round it by themselves, and other things if their
/// flight is told to, with <see cref="TweenOptions.RoundFaces"/>.
/// </summary>
public sealed class KeptFree : Component
{
    /// <summary>From so many radii on things are led aside.</summary>
    private const float Reach = 1.8f;

    /// <summary>What is only half before it gives way only half.</summary>
    private const float Behind = .5f;

    /// <summary>What comes straight towards the middle goes round one side of it instead of changing sides at a stroke.</summary>
    private const float Sinks = .3f;

    /// <summary>The shares of a flight in which it leaves its straight way, and comes back to it.</summary>
    private const float Leaves = .15f, Returns = .2f;

    public float Radius { get; init; } = .5f;

    protected override void OnEnabled() => Stage.Current.Add(this);

    protected override void OnDisabled() => Stage.Current.Remove(this);

    /// <summary>Leads something of a size that would be seen before it to its side.</summary>
    internal Vector3 Pass(Vector3 place, float size, in CameraPose camera)
    {
        Vector3 middle = Transform.Position, toUs = camera.Position - middle, way = place - middle;
        float far = toUs.Length(), radius = Radius * Transform.Scale.X + size;
        toUs /= far;
        float before = Vector3.Dot(way, toUs);
        if (before < -radius * Behind || before > far) return place;
        radius *= 1 - before / far;         // nearer to us it needs less room for the same picture
        var aside = way - toUs * before;
        float from = aside.Length(), reach = radius * Reach;
        if (from >= reach) return place;
        var outwards = aside - (camera.Up + camera.Right) * (radius * Sinks * (1 - from / reach));
        outwards = outwards.LengthSquared() < 1e-8f ? camera.Right : Vector3.Normalize(outwards);
        float share = Math.Clamp(before / (radius * Behind) + 1, 0, 1);
        return place + outwards * ((radius - from * (radius / reach)) * share);
    }

    /// <summary>Leads what hops or moves round faces; it still begins and ends where it should.</summary>
    public static void Lead(Transform thing, float size, double share)
    {
        float free = (float)Math.Min(share / Leaves, (1 - share) / Returns);
        if (free <= 0) return;
        var place = thing.Position;
        thing.Position = Vector3.Lerp(place, Stage.Current.PastFaces(place, size), MathF.Min(free, 1));
    }
}
