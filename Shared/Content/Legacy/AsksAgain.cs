namespace Quandrel.Shared.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>
/// On the last screen of a small game: once it has been seen for a moment, the arcade asks whether to begin again. Not under the finger of
/// somebody who still steers or taps: each touch begins the moment anew.
/// </summary>
public sealed class AsksAgain : Component
{
    private float seen;

    public float Pause { get; init; } = 1.1f;

    protected override void OnStarted() => Transform.TweenPunchScale(new(.25f), .5f, 3, .6f);

    protected override void OnUpdate()
    {
        seen = Input.Pointer.IsHeld ? 0 : seen + Clock.Delta;
        if (seen < Pause) return;
        ArcadeVisit.Current.IsOver = true;
        Enabled = false;
    }
}
