namespace Quandrel.Walker;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Leads the picture aside to the middle between who sneaks and the nearest whom he must not wake, so that both are whole in it.</summary>
internal sealed class ShowsSleeper : Component
{
    private const float Most = .9f, PerSecond = 2;

    private Vector3 offset;
    private float aside = float.NaN;

    public required Transform Walker { get; init; }
    public required VirtualCamera Shot { get; init; }
    public required Vector3[] Sleepers { get; init; }

    protected override void OnCreated() => offset = Shot.FollowOffset;

    protected override void OnLateUpdate()
    {
        var right = Transform.Right;
        float nearest = float.MaxValue;
        foreach (var place in Sleepers)
        {
            float way = Vector3.Dot(place - Walker.Position, right);
            if (MathF.Abs(way) < MathF.Abs(nearest)) nearest = way;
        }

        float wanted = Math.Clamp(nearest / 2, -Most, Most);
        aside = float.IsNaN(aside) ? wanted : aside.Nearing(wanted, PerSecond);
        Shot.FollowOffset = offset + right * aside;
    }
}
