/*
 * Drives a countdown that its caller times: Begin sets the full heart without animation, each Show
 * moves it to the share that is left, and Vanish shrinks it away. It keeps no time of its own.
 */
namespace Quandrel.Shared.Rounds;

using System.Numerics;
using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <summary>A heart that runs empty, beat by beat, while the player decides whether to go on.</summary>
public sealed class HeartClock : Component
{
    private const float FillSeconds = 0.8f, PunchSeconds = 1, ShrinkSeconds = 0.4f;

    private static readonly Vector3 HeartPunch = new(0.1f), TextPunch = new(0.2f);

    public required Image _heartFill;
    public required Label _remainingTimeText;

    /// <summary>A full heart.</summary>
    public void Begin(int seconds)
    {
        _heartFill.FillAmount = 1;
        _remainingTimeText.Text = seconds.ToInvariantString();
    }

    /// <summary>One beat.</summary>
    public void Show(int seconds, int of)
    {
        // The cast prevents integer division: 3 of 5 gives 0.6, where whole numbers would give 0
        // on every beat but the full one.
        _heartFill.TweenFill(seconds / (float)of, FillSeconds).Ease(Ease.Linear);
        Punch(Transform, HeartPunch);
        Punch(_remainingTimeText.Transform, TextPunch);
        _remainingTimeText.Text = seconds.ToInvariantString();
    }

    /// <summary>The choice is made.</summary>
    public Task Vanish(CancellationToken ct)
    {
        // A punch from the last beat also works on this scale, and would otherwise compete with
        // the shrinking.
        Transform.KillTweens();
        return Transform.TweenScale(0, ShrinkSeconds).Finished(ct);
    }

    private static void Punch(Transform part, Vector3 by)
    {
        // Ends a punch that still runs, so that the next one starts from the resting scale and not
        // from a swollen one.
        part.CompleteTweens();
        part.TweenPunchScale(by, PunchSeconds, 1, 1);
    }
}
