namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>Words that tell how it has ended: they come up when the picture has come over to the hero, and not across his face on the way.</summary>
internal sealed class KeptBack : Component
{
    public const float Seconds = .6f;

    private float time;

    public required CanvasGroup Group { get; init; }

    protected override void OnEnabled() => (time, Group.Alpha) = (0, 0);

    protected override void OnUpdate()
    {
        time += WorldClock.FrameSeconds;
        if (time > Seconds) Group.Alpha = 1;
    }
}
