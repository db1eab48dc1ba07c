using System.Numerics;
using Quandrel.Runtime;

/// <summary>Keeps another object with this one, or this one with the other; can let go of it and fetch it again.</summary>
public sealed class MatchPosition : Component
{
    private const float MatchesPerSecond = 2;

    /// <summary>Given, or found by <see cref="matchPlayerPosition"/>.</summary>
    public Transform other = null!;

    /// <summary>The other is the player of the older games.</summary>
    public bool matchPlayerPosition;

    /// <summary>The other follows this object; else this one follows the other.</summary>
    public bool matchOtherToThis;
    public bool matchRotation;

    /// <summary>How fast the other comes when this is switched on; 0 brings it at once.</summary>
    public float startTweenSpeed = 10;

    /// <summary>From who leads to who follows.</summary>
    public Vector3 offset;

    private Vector3 otherOriginalPos;
    private bool ready;

    /// <summary>Brings the other here within half a second, and keeps it.</summary>
    public void StartMatchingPosition() => Match(DisableToken).Forget();

    /// <summary>Lets the other go, back to where it was when this was switched on.</summary>
    public void ResetPosition()
    {
        ready = false;
        Reset(DisableToken).Forget();
    }

    protected override void OnEnabled()
    {
        if (other is not null) Begin();
    }

    protected override void OnStarted()
    {
        if (!matchPlayerPosition || !PlayerController.Exists(out var player)) return;
        other = player.Transform;
        Begin();
    }

    protected override void OnDisabled() => ready = false;

    /// <summary>Late, when clips and tweens have moved whoever leads.</summary>
    protected override void OnLateUpdate()
    {
        if (!ready || other.Object == null) return;
        var (leader, follower) = matchOtherToThis ? (Transform, other) : (other, Transform);
        follower.Position = leader.Position + offset;
        if (matchRotation) follower.Rotation = leader.Rotation;
    }

    private void Begin()
    {
        otherOriginalPos = other.LocalPosition;
        if (matchOtherToThis && startTweenSpeed > 0) Fetch(DisableToken).Forget();
        else ready = true;
    }

    private async Task Fetch(CancellationToken ct)
    {
        for (float progress = 0; progress < 1; progress += startTweenSpeed * Clock.Delta)
        {
            other.Position = Vector3.Lerp(other.Position, Transform.Position, progress);
            await Wait.NextFrame(ct);
        }

        ready = true;
    }

    private async Task Match(CancellationToken ct)
    {
        var start = Transform.Position;
        for (float progress = 0; progress < 1; progress += MatchesPerSecond * Clock.Delta)
        {
            other.Position = Vector3.Lerp(start, Transform.Position + offset, progress);
            await Wait.NextFrame(ct);
        }

        ready = true;
    }

    private async Task Reset(CancellationToken ct)
    {
        var start = other.LocalPosition;
        for (float progress = 0; progress < 1; progress += Clock.Delta)
        {
            other.LocalPosition = Vector3.Lerp(start, otherOriginalPos, progress);
            await Wait.NextFrame(ct);
        }

        other.LocalPosition = otherOriginalPos;
    }
}
