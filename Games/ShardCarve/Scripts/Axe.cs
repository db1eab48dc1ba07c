namespace Quandrel.ShardCarve;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Slicing;

/// <summary>
/// Swings by itself at whatever stands before the player, and cuts across its longest side: cars like loaves, trees like trees. Everything in
/// reach is cut by the same blow.
/// </summary>
public sealed class Axe : Component
{
    public const string SwingDown = "Swing Down", SwingAcross = "Swing Across";

    /// <summary>From the beginning of a blow until the blade arrives, and until the next one.</summary>
    public const float HitSeconds = .2f, BlowSeconds = .5f;

    private const float Ahead = .95f, Height = .6f, Radius = .75f, Lean = .3f, Middle = .55f, Square = .72f, LookSeconds = .07f;
    private const int MostSlices = 2;

    /// <summary>Parts smaller than this are good to eat as they are: their volume in cubes of one unit, for each unit of his size.</summary>
    private const float Mouthful = 1.1f;

    private float sinceBlow = BlowSeconds, nextLook;
    private bool hasHit = true;

    /// <summary>Whose arms move.</summary>
    public required CharacterVisuals Look { get; init; }

    /// <summary>The layers on which it looks for something to cut, as bits.</summary>
    public int Cuts { get; init; } = Layers.Pickable;

    /// <summary>The blade is on its way.</summary>
    public bool IsSwinging => !hasHit;

    /// <summary>Something was cut: where, and how many things.</summary>
    public event Action<Vector3, int>? Hit;

    /// <summary>Where the blade falls.</summary>
    private Vector3 Edge => Transform.Position + (Transform.Forward * Ahead + Vector3.UnitY * Height) * Transform.LocalScale.X;

    protected override void OnUpdate()
    {
        sinceBlow += Clock.Delta;
        if (!hasHit && sinceBlow >= HitSeconds) Strike();
        if (sinceBlow < BlowSeconds || Clock.Time < nextLook) return;
        nextLook = Clock.Time + LookSeconds;
        if (Find() is not [var first, ..]) return;
        (sinceBlow, hasHit) = (0, false);
        if (Look.animator != null) Look.animator.Trigger(MathF.Abs(BladeFor(first).Normal.Y) > Square ? SwingAcross : SwingDown);
    }

    private List<Sliceable> Find()
    {
        var things = Blade.Reach(Edge, Radius * Transform.LocalScale.X, Cuts);
        things.RemoveAll(IsMouthful);
        return things;
    }

    private bool IsMouthful(Sliceable thing)
    {
        if (!thing.Object.TryGet<SliceObject>(out var slice) || slice.timesSliced == 0
            || !thing.Object.TryGet<MeshRenderer>(out var look)) return false;
        var size = look.Mesh!.Size * thing.Transform.Scale;
        return slice.timesSliced >= MostSlices || size.X * size.Y * size.Z < Mouthful * Transform.LocalScale.X;
    }

    private void Strike()
    {
        hasHit = true;
        int cut = 0;
        foreach (var thing in Find())
            if (thing.Cut(BladeFor(thing))) cut++;
        if (cut > 0) Hit?.Invoke(Edge, cut);
    }

    /// <summary>Near the place that the axe meets, but never so near to an end that only a sliver comes off.</summary>
    private Plane BladeFor(Sliceable thing)
    {
        var place = thing.Transform;
        if (!thing.Object.TryGet<MeshRenderer>(out var look) || look.Mesh is not { } mesh) return Blade.Through(place.Position, Vector3.UnitX);
        var size = mesh.Size * place.Scale;
        Span<(float Length, Vector3 Way)> sides = [(size.X, place.Right), (size.Y, place.Up), (size.Z, place.Forward)];
        sides.Sort(static (one, other) => other.Length.CompareTo(one.Length));
        var (longest, second) = (sides[0], sides[1]);

        // What is nearly as wide as it is long is cut aslant; the others lean a little, each shape its own way.
        bool isNearlySquare = second.Length > longest.Length * Square, leansBack = mesh.Vertices.Length % 2 == 0;
        var normal = Vector3.Normalize(longest.Way + second.Way * (isNearlySquare ? Square : leansBack ? -Lean : Lean));

        float half = (Along(longest) + Along(second)) / 2;
        var middle = place.ToWorld((mesh.Min + mesh.Max) / 2);
        float aside = Math.Clamp(Vector3.Dot(Edge - middle, normal), -half * Middle, half * Middle);
        return Blade.Through(middle + normal * aside, normal);

        float Along((float Length, Vector3 Way) side) => side.Length * MathF.Abs(Vector3.Dot(side.Way, normal));
    }
}
