/*
 * Counts the kills since the line last grew and shows a word when the count meets an entry of
 * Words. Show sets the time left, from which OnUpdate derives the opacity of the word and, as its
 * opposite, that of the other group.
 */
namespace Quandrel.ClashPair.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A word for a long walk, larger the longer it gets.</summary>
public sealed class Cheers : Component
{
    private const float Seconds = 1.2f, Fade = .1f, Larger = .02f;
    private static readonly (int Kills, string Word)[] Words = [(5, "Good!"), (7, "Great!"), (9, "Super!"), (12, "Incredible!")];

    private int kills;
    private float left;

    public required GridManager Grid { get; init; }
    public required Label Text { get; init; }
    public required CanvasGroup Face { get; init; }

    /// <summary>Gives way to the word.</summary>
    public required CanvasGroup Other { get; init; }

    protected override void OnCreated()
    {
        Grid.LineGrown += _ => kills = 0;
        Grid.Happened += (what, _) =>
        {
            if (what != GridManager.Happening.Killed) return;
            kills++;
            foreach (var (from, word) in Words)
                if (kills == from) Show(word);
        };
    }

    protected override void OnUpdate()
    {
        left = MathF.Max(left - Clock.Delta, 0);
        // Full until the last .1 s, then falling: with .05 s left it is .5.
        Face.Alpha = MathF.Min(left / Fade, 1);
        Other.Alpha = 1 - Face.Alpha;
    }

    private void Show(string word)
    {
        (Text.Text, left) = (word, Seconds);
        // A tween still running from the last word would go on writing the scale that is set next,
        // 1.1 for five kills.
        Transform.KillTweens();
        Transform.LocalScale = new(1 + kills * Larger);
        Transform.TweenPunchScale(new Vector3(.4f), .4f, vibrato: 1, elasticity: .3f);
    }
}
