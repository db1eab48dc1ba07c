namespace Quandrel.Walker;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Leads the picture aside to the nearest whom he must not wake, as far as who sneaks stays in it: both are whole, and no third one is cut.
/// </summary>
internal sealed class ShowsSleeper : Component
{
    private const float MostAhead = 1.6f, MostBack = 1, PerSecond = 3;

    /// <summary>
    /// Before the first steps the nearest one is far ahead: the picture is taken from so much further away, below and to the side, and has come
    /// near when so much of the way is behind him.
    /// </summary>
    private static readonly Vector3 Further = new(.5f, -1.1f, -3.9f);

    private const float HasBegun = 2.6f;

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

        float wanted = Math.Clamp(nearest, -MostBack, MostAhead);
        aside = float.IsNaN(aside) ? wanted : aside.Nearing(wanted, PerSecond);
        float begins = Math.Clamp(1 - Walker.Position.Z / HasBegun, 0, 1);
        Shot.FollowOffset = offset + right * aside + Vector3.Transform(Further, Transform.Rotation) * Ease.InOutSine.At(begins);
    }
}
