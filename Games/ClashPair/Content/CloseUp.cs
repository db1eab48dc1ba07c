namespace Quandrel.ClashPair.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Lies below what places the camera, and carries it: comes near to somebody for as long as the player has nothing to aim at, and goes back to
/// the whole board then.
/// </summary>
public sealed class CloseUp : Component
{
    private const float Still = .002f, Following = 1.6f;

    private Vector3 subject;
    private float share;

    /// <summary>Who acts now; none while the player needs to see all.</summary>
    public required Func<Vector3?> Whom { get; init; }

    public required float Distance { get; set; }

    /// <summary>Degrees by which it looks down at him, and past him to the right.</summary>
    public required float Pitch { get; init; }

    public float Heading { get; set; }

    /// <summary>What it looks at, from his feet.</summary>
    public Vector3 Aim { get; set; } = new(0, .6f, .4f);

    public float PerSecond { get; init; } = 3.2f;

    protected override void OnLateUpdate()
    {
        var wanted = Whom();
        if (wanted is { } place) subject = share < Still ? place : subject.Nearing(place, PerSecond * Following);
        share = share.Nearing(wanted is null ? 0 : 1, PerSecond);
        if (wanted is null && share < Still) share = 0;
        var (rotation, from) = (Angles3.ToRotation(Pitch, Heading, 0), Transform.Parent!);
        var goal = subject + Aim - Vector3.Transform(Vector3.UnitZ, rotation) * Distance;
        Transform.Position = Vector3.Lerp(from.Position, goal, share);
        Transform.Rotation = Quaternion.Slerp(from.Rotation, rotation, share);
    }
}
