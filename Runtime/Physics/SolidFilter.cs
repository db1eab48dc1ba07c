namespace Quandrel.Runtime;

using Jitter2.Collision;

/// <summary>Decides which colliders push each other.</summary>
internal sealed class SolidFilter : IBroadPhaseFilter
{
    public static Collider Of(IDynamicTreeProxy proxy) => ((IColliderShape)proxy).Owner;

    /// <summary>
    /// Asked once for each pair of shapes that come near each other. Two that nothing moves have nothing to say: thousands of blocks
    /// side by side would cost time in every step.
    /// </summary>
    public static bool CanEverTouch(IDynamicTreeProxy a, IDynamicTreeProxy b)
    {
        Collider one = Of(a), other = Of(b);
        return !one.IsTrigger && !other.IsTrigger && (one.Body != null || other.Body != null) && Jitter2.World.DefaultDynamicTreeFilter(a, b);
    }

    public static bool WantEachOther(Collider a, Collider b) =>
        Layers.Contains(a.Meets, b.Object.Layer) && Layers.Contains(b.Meets, a.Object.Layer);

    public bool Filter(IDynamicTreeProxy proxyA, IDynamicTreeProxy proxyB) => WantEachOther(Of(proxyA), Of(proxyB));
}
