namespace Quandrel.Shared.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A quiet bed of sound, for as long as its object is there.</summary>
public sealed class Ambience : Component
{
    private float next;

    public required SoundSource Source { get; init; }

    /// <param name="clip">One of those that are made to repeat.</param>
    public static SceneObject Of(SoundClip clip)
    {
        var source = new SoundSource { Clip = clip };
        return new("Ambience") { source, new Ambience { Source = source } };
    }

    protected override void OnUpdate()
    {
        if (Clock.RealTime < next) return;
        next = Clock.RealTime + SoundBook.AmbienceSeconds;
        Source.Play();
    }
}
