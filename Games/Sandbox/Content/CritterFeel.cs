namespace SandBox.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A monster flashes under a hit, chews so that one hears it, and leaves with a puff.</summary>
public sealed class CritterFeel : Component
{
    /// <summary>Its colours stay to be seen: whoever is pale seems to vanish.</summary>
    private const float Flash = .4f, FlashSeconds = .12f;

    private readonly SoundSource source = new() { Volume = .55f };
    private readonly Coat coat = new();

    public required NPC Critter { get; init; }

    protected override void OnStarted()
    {
        Object.Add(source);
        Object.Add(coat);
        Critter.Hurt += () =>
        {
            source.Play(Critter.dead ? SoundBook.Vanish : SoundBook.Punch);
            coat.Flash = Flash;
            coat.TweenFlash(0, FlashSeconds);
        };
    }
}
