/*
 * Limits the open holes under one parent: each hole, as it starts, counts itself and its siblings,
 * and beyond twenty sends the first one down to be destroyed.
 */
namespace Quandrel.CritterCare.Content;

using Quandrel.Runtime;

/// <summary>Keeps a field walkable: for each new hole among many the oldest one sinks away.</summary>
public sealed class FillingUp : Component
{
    public const int MostHoles = 20;

    private const float Seconds = 1.2f, Depth = .35f;

    private bool _isSinking;

    protected override void OnStarted()
    {
        int open = 0;
        FillingUp? oldest = null;
        foreach (var other in Object.Parent!.Children)
        {
            // A sinking hole no longer counts, or the next newcomer would pick the same one again.
            if (other.Get<FillingUp>() is not { _isSinking: false } hole) continue;
            if (oldest == null) oldest = hole;
            open++;
        }

        if (open > MostHoles) oldest!.Sink();
    }

    private void Sink()
    {
        _isSinking = true;
        Transform.TweenMove(Transform.Position with { Y = -Depth }, Seconds).Ease(Ease.InQuad).OnComplete(Object.Destroy);
    }
}
