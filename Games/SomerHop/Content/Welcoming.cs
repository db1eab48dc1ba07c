namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Waits at the other shore for whoever comes over the lake: a friend, who stands at his side then, or a picnic before him.</summary>
internal sealed class Welcoming : Component
{
    /// <summary>From the winner, as the picture shows it: to the right, and towards us.</summary>
    public required Vector2 Beside { get; init; }

    /// <summary>Lies on the ground before them all, where the keys may cover it.</summary>
    public bool IsBefore { get; init; }

    /// <param name="heading">In which the picture is taken.</param>
    public void Join(Transform winner, float heading)
    {
        var place = winner.Position + Vector3.Transform(new(Beside.X, 0, -Beside.Y), Angles3.ToRotation(0, heading, 0));
        (Transform.Position, Transform.Angles) = (place with { Y = Transform.Position.Y }, new(0, heading + 180, 0));
    }
}
