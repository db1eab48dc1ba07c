namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Turns to glass, for as long, whatever stands between us and somebody who has to be seen.</summary>
public sealed class ClearView : Component
{
    private const float Every = .1f, Whole = .99f, PerSecond = 9;

    private readonly Dictionary<MeshRenderer, bool> faded = [];
    private readonly List<MeshRenderer> clear = [];
    private float next;

    /// <summary>How much of it stays to be seen. Where nothing does, it goes and comes back at once: nobody shall see a ghost.</summary>
    public float Glass { get; init; } = .3f;

    /// <summary>Where he is; none while nobody has to be seen.</summary>
    public required Func<Vector3?> Hero { get; init; }

    /// <summary>All that could hide him.</summary>
    public required Func<IEnumerable<MeshRenderer>> Things { get; init; }

    protected override void OnLateUpdate()
    {
        if (Clock.Time >= next) Look();
        float share = Glass > 0 ? Clock.Share(PerSecond) : 1;
        foreach (var (thing, hides) in faded)
        {
            thing.Opacity = float.Lerp(thing.Opacity, hides ? Glass : 1, share);
            if (Glass == 0 && thing.Get<ContactShade>() is { } shade) shade.Enabled = !hides;
            if (!hides && thing.Opacity > Whole) clear.Add(thing);
        }

        foreach (var thing in clear)
        {
            thing.Opacity = 1;
            faded.Remove(thing);
        }

        clear.Clear();
    }

    private void Look()
    {
        next = Clock.Time + Every;
        foreach (var thing in faded.Keys) faded[thing] = false;
        if (Hero() is not { } hero) return;
        var way = Stage.Current.Camera.Position - hero;
        foreach (var thing in Things())
            if (Crosses(thing.Bounds, hero, way)) faded[thing] = true;
    }

    private static bool Crosses(in Bounds box, Vector3 from, Vector3 way)
    {
        Vector3 a = (box.Min - from) / way, b = (box.Max - from) / way, near = Vector3.Min(a, b), far = Vector3.Max(a, b);
        return MathF.Max(0, MathF.Max(near.X, MathF.Max(near.Y, near.Z))) < MathF.Min(1, MathF.Min(far.X, MathF.Min(far.Y, far.Z)));
    }
}
