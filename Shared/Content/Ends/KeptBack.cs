namespace Quandrel.Shared.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Words that tell how it has ended: they spring up when the picture has come over to the hero, not across his face.</summary>
internal sealed class KeptBack : Component
{
    private const float Seconds = .6f;

    private float time;

    public required CanvasGroup Group { get; init; }

    protected override void OnEnabled() => (time, Group.Alpha) = (0, 0);

    protected override void OnUpdate()
    {
        if (Group.Alpha > 0 || (time += WorldClock.FrameSeconds) < Seconds) return;
        Group.Alpha = 1;
        foreach (var part in Object.GetAllInChildren<Appearing>())
        {
            part.Enabled = false;
            part.Enabled = true;
        }
    }
}
