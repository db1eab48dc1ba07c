namespace Quandrel.SplashChute;

using Quandrel.Runtime;

/// <summary>The surroundings of a race. At the start the mist is near; with the race the view opens.</summary>
public sealed class SlideWorld : Component
{
    /// <summary>What this world adds to the start; it goes to where the track begins.</summary>
    public required Transform StartArea { get; init; }

    /// <summary>The light whose mist moves.</summary>
    public required Mood Air { get; init; }

    public bool UseFog { get; init; } = true;
    public Rgba WorldFogColor { get; init; } = Rgba.White;
    public float StartAreaFogStartDistace { get; init; } = 7.5f;
    public float StartAreaFogEndDistance { get; init; } = 52.7f;
    public float RaceFogStartDistance { get; init; } = 100;
    public float RaceFogEndDistance { get; init; } = 3000;
}
