namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>
/// Casts and overlaps against the colliders of the current world. They see solid colliders on the layers of the mask, and
/// triggers only when asked. What encloses the start of a cast is not hit.
/// </summary>
public static class Physics
{
    public const float Unlimited = 10_000;

    /// <summary>Acceleration of all bodies that use gravity.</summary>
    public static Vector3 Gravity
    {
        get => Current.Gravity;
        set => Current.Gravity = value;
    }

    /// <summary>
    /// Touching bodies push each other in the order of their making, which costs a little time. Otherwise every process draws an order of
    /// its own, and a heap falls another way each time.
    /// </summary>
    public static bool SolvesInOrder
    {
        get => Current.World.SolveMode == Jitter2.SolveMode.Deterministic;
        set => Current.World.SolveMode = value ? Jitter2.SolveMode.Deterministic : Jitter2.SolveMode.Regular;
    }

    private static PhysicsSystem Current => World.Current.Get<PhysicsSystem>();

    /// <summary>The first collider on a ray. The direction may have any length.</summary>
    public static bool Raycast(Vector3 origin, Vector3 direction, out CastHit hit, float distance = Unlimited, int layers = Layers.Pickable,
        bool triggers = false) =>
        Current.Queries.Ray(origin, direction, distance, new(layers, triggers), out hit);

    /// <summary>Everything on a ray, nearest first; the nearest ones when the buffer is too short. Returns how many.</summary>
    public static int RaycastAll(
        Vector3 origin, Vector3 direction, Span<CastHit> hits, float distance = Unlimited, int layers = Layers.Pickable, bool triggers = false) =>
        Current.Queries.RayAll(origin, direction, distance, new(layers, triggers), hits);

    /// <summary>The first collider that a box meets on its way.</summary>
    public static bool BoxCast(
        Vector3 centre, Vector3 halfSize, Quaternion rotation, Vector3 direction, out CastHit hit, float distance = Unlimited,
        int layers = Layers.Pickable, bool triggers = false) =>
        Current.Queries.Sweep(CastShape.Box(halfSize), centre, rotation, direction, distance, new(layers, triggers), out hit);

    /// <summary>The first collider that a sphere meets on its way.</summary>
    public static bool SphereCast(
        Vector3 centre, float radius, Vector3 direction, out CastHit hit, float distance = Unlimited, int layers = Layers.Pickable,
        bool triggers = false) =>
        Current.Queries.Sweep(CastShape.Sphere(radius), centre, Quaternion.Identity, direction, distance, new(layers, triggers), out hit);

    /// <summary>Everything that a sphere meets on its way, nearest first.</summary>
    public static int SphereCastAll(
        Vector3 centre, float radius, Vector3 direction, Span<CastHit> hits, float distance = Unlimited, int layers = Layers.Pickable,
        bool triggers = false) =>
        Current.Queries.SweepAll(CastShape.Sphere(radius), centre, Quaternion.Identity, direction, distance, new(layers, triggers), hits);

    /// <summary>The colliders that a sphere touches, oldest first, as far as the buffer reaches. Returns how many.</summary>
    public static int OverlapSphere(Vector3 centre, float radius, Span<Collider> found, int layers = Layers.Pickable, bool triggers = false) =>
        Current.Queries.Overlap(CastShape.Sphere(radius), centre, Quaternion.Identity, new(layers, triggers), found);

    /// <summary>The colliders that a box touches, oldest first, as far as the buffer reaches. Returns how many.</summary>
    public static int OverlapBox(Vector3 centre, Vector3 halfSize, Quaternion rotation, Span<Collider> found, int layers = Layers.Pickable,
        bool triggers = false) =>
        Current.Queries.Overlap(CastShape.Box(halfSize), centre, rotation, new(layers, triggers), found);
}
