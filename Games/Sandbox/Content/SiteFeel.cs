namespace SandBox.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Lets a building site be heard, each block a note higher, and what it becomes be seen.</summary>
public sealed class SiteFeel : Component
{
    private const float RiseSeconds = .55f, Behind = .45f, NewSeconds = 2.5f;

    private readonly SoundSource notes = new(), fanfare = new();
    private readonly ImpulseSource jolt = new();
    private int built;
    private float newUntil;

    public required Construction Site { get; init; }

    /// <summary>It has just been built: that is what everybody wants to see, whoever stands behind it.</summary>
    public bool IsNew => Clock.Time < newUntil;

    protected override void OnStarted()
    {
        Object.Add(notes);
        Object.Add(fanfare);
        Object.Add(jolt);
        Site.Completed += Rise;
    }

    protected override void OnUpdate()
    {
        int now = Site.buildBlocks.Count;
        if (now == built) return;
        built = now;
        notes.TuneTo(built);
        notes.Play(SoundBook.Hammer);
    }

    /// <summary>The finished thing grows out of the blocks that fly apart.</summary>
    private void Rise()
    {
        newUntil = Clock.Time + NewSeconds;
        jolt.Shake();
        fanfare.Play(SoundBook.Build);
        fanfare.Play(SoundBook.Confetti);
        if (Site.finalBlock == null) return;
        var place = Site.finalBlock.Transform;
        place.LocalScale = new(.01f);
        place.TweenScale(1, RiseSeconds).Delay(Behind).Ease(Ease.OutBack);
    }
}
