namespace Quandrel.GrillRush.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A grill that is heard while it steams. Switched on and off with the steam.</summary>
public sealed class Sizzling : Component
{
    private const float Volume = 0.8f, Shortest = 0.45f, Longest = 1.1f;

    private Ears? ears;
    private float wait;

    protected override void OnStarted() => ears = Scenes.Find<Ears>();

    protected override void OnUpdate()
    {
        wait -= Clock.Delta;
        if (wait > 0) return;
        wait = Dice.Range(Shortest, Longest);
        if (ears != null) ears.Hear(SoundBook.Sizzle, Transform.Position, Volume);
    }
}
