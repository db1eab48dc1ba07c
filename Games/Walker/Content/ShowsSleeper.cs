namespace Quandrel.Walker;

using Quandrel.Runtime;

/// <summary>Leads the picture to the middle between who sneaks and whom he must not wake next, so that both are whole in it.</summary>
internal sealed class ShowsSleeper : Component
{
    private const float Passed = .9f, MostAhead = 2.1f, MostBehind = .4f, PerSecond = 1.6f;

    private System.Numerics.Vector3 offset;
    private float ahead = float.NaN;

    public required Transform Walker { get; init; }
    public required VirtualCamera Shot { get; init; }

    /// <summary>Along the way, in its order.</summary>
    public required float[] Sleepers { get; init; }

    protected override void OnCreated() => offset = Shot.FollowOffset;

    protected override void OnLateUpdate()
    {
        float at = Walker.Position.Z, next = Array.Find(Sleepers, place => place > at - Passed);
        float wanted = next == 0 ? 0 : Math.Clamp((next - at) / 2, -MostBehind, MostAhead);
        ahead = float.IsNaN(ahead) ? wanted : ahead.Nearing(wanted, PerSecond);
        Shot.FollowOffset = offset with { Z = offset.Z + ahead };
    }
}
