namespace Quandrel.Slicing.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// It comes down to the mouth in an arc that never passes before the face, and becomes a mouthful on its way: below the teeth, on the
/// tongue, there is room for no more.
/// </summary>
internal sealed class Morsel : Component
{
    private const float Served = .4f, Teeth = .75f, Tongue = .42f, Mouthful = .68f;

    /// <summary>How early on its way it falls: with 1 it would come down in a straight line.</summary>
    private const float Fall = 2.2f;

    private float since, high, away;

    public required Transform Mouth { get; init; }

    /// <summary>In the air; in the mouth it is smaller.</summary>
    public required float Size { get; init; }

    protected override void OnLateUpdate()
    {
        if ((since += Clock.Delta) < Served) return;
        var (place, mouth) = (Transform.Position, Mouth.Position - Mouth.Up * Tongue);
        float left = Vector2.Distance(new(place.X, place.Z), new(mouth.X, mouth.Z));
        if (away == 0) (high, away) = (place.Y - mouth.Y, left);
        place.Y = mouth.Y + high * MathF.Pow(MathF.Min(left / away, 1), Fall);
        float before = Vector3.Dot(place - mouth, Mouth.Forward);
        if (before < Teeth) place += Mouth.Forward * (Teeth - before);
        Transform.Position = place;
        Transform.LocalScale = Vector3.Min(Transform.LocalScale, new(Size * float.Lerp(Mouthful, 1, MathF.Min(left / away, 1))));
    }
}
