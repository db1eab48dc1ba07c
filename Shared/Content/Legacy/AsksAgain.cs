namespace Quandrel.Shared.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Legacy;

/// <summary>On the last screen of a small game: once it has been seen for a moment, the arcade asks whether to begin again.</summary>
public sealed class AsksAgain : Component
{
    private float seen;

    public float Pause { get; init; } = 1.1f;

    protected override void OnUpdate()
    {
        if (seen == 0) Transform.TweenPunchScale(new(.25f), .5f, 3, .6f);
        seen += Clock.Delta;
        if (seen < Pause) return;
        ArcadeVisit.Current.IsOver = true;
        Enabled = false;
    }
}
