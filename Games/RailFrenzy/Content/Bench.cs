namespace Quandrel.RailFrenzy.Content;

using Quandrel.Runtime;

/// <summary>A seat in a car. It slides over to where one sees its guest between the others, whichever side of the car that is.</summary>
internal sealed class Bench : Component
{
    private const float Pace = 5;

    /// <summary>From the middle of the car towards us; negative beyond it.</summary>
    public required float TowardsUs { get; init; }

    protected override void OnUpdate()
    {
        var place = Transform.LocalPosition;
        Transform.LocalPosition = place with { X = place.X.Nearing(-TowardsUs * Flank.Far(Transform.Parent!), Pace) };
    }
}
