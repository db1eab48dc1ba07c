namespace Quandrel.BlasterRally.Content;

using Quandrel.Runtime;

/// <summary>
/// The wall at the end of the alley and all who watch from there: it rolls along before the race, so near that one sees them, and stays where the
/// lanes end. Pins rise from the boards once it has passed.
/// </summary>
internal sealed class FarEnd : Component
{
    /// <summary>How far it keeps from whoever leads.</summary>
    private const float Ahead = 25.5f;

    /// <summary>From the middle of the stand to where there is room for pins.</summary>
    private const float Deep = 1.8f;

    private Transform[] racers = [];

    /// <summary>Where the lanes end.</summary>
    public required float Last { get; init; }

    public bool HasPassed(Transform thing) => thing.Position.Z < Transform.Position.Z - Deep;

    protected override void OnStarted() => racers = [.. Racers.All()];

    /// <summary>Never back: something stands there by now.</summary>
    protected override void OnUpdate()
    {
        float place = Transform.Position.Z;
        foreach (var racer in racers) place = MathF.Max(place, MathF.Min(racer.Position.Z + Ahead, Last));
        Transform.Position = Transform.Position with { Z = place };
    }
}
