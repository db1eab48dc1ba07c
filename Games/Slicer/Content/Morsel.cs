namespace Quandrel.Slicing.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>On its way into the mouth it never passes before the eyes, and it is eaten between the teeth, where one sees it.</summary>
internal sealed class Morsel : Component
{
    private const float Served = .4f, OverLip = .55f, Steep = .7f, Teeth = .75f;

    private float since;

    public required Transform Mouth { get; init; }

    protected override void OnLateUpdate()
    {
        if ((since += Clock.Delta) < Served) return;
        var place = Transform.Position;
        float away = Vector2.Distance(new(place.X, place.Z), new(Mouth.Position.X, Mouth.Position.Z));
        float highest = Mouth.Position.Y + OverLip + away * Steep;
        if (place.Y > highest) place.Y = highest;
        float before = Vector3.Dot(place - Mouth.Position, Mouth.Forward);
        if (before < Teeth) place += Mouth.Forward * (Teeth - before);
        Transform.Position = place;
    }
}
