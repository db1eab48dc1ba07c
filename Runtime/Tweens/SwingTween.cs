namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>Swings a value about where it was and brings it back there exactly. Its ease shapes each single swing.</summary>
internal sealed class SwingTween : ValueTween<Transform, Vector3>
{
    private readonly Vector3[] turns;       // the offsets at which it turns back; the last is always zero

    public SwingTween(Transform transform, Func<Transform, Vector3> read, Action<Transform, Vector3> write, Vector3[] turns, float seconds)
        : base(transform, ValueKind.Vector3, read, write, default, seconds) => this.turns = turns;

    /// <summary>Out by the full strength, back beyond the rest by elasticity, ever weaker.</summary>
    public static Vector3[] Punch(Vector3 by, float seconds, int vibrato, float elasticity)
    {
        // However short, it swings through its rest once, unless it is not elastic at all.
        var turns = new Vector3[Math.Max(Count(seconds, vibrato), elasticity > 0 ? 3 : 2)];
        for (int i = 0; i < turns.Length - 1; i++)
            turns[i] = by * ((i & 1) == 0 ? 1 : -Math.Clamp(elasticity, 0, 1)) * (1 - i / (turns.Length - 1f));
        return turns;
    }

    /// <summary>Anywhere within the strength, ever weaker.</summary>
    public static Vector3[] Shake(Vector3 by, float seconds, int vibrato)
    {
        var turns = new Vector3[Count(seconds, vibrato)];
        for (int i = 0; i < turns.Length - 1; i++)
            turns[i] = by * new Vector3(Dice.Range(-1, 1f), Dice.Range(-1, 1f), Dice.Range(-1, 1f)) * (1 - i / (turns.Length - 1f));
        return turns;
    }

    private static int Count(float seconds, int vibrato) => Math.Clamp((int)(seconds * vibrato), 2, 1000);

    /// <summary>Punched again while it still swings, it comes to rest where it did before.</summary>
    private protected override void Begin()
    {
        base.Begin();
        if (World.Current.Get<TweenSystem>().FindOther(this) is { } earlier) Start = earlier.Start;
    }

    internal override SwingTween? FindSwing(SwingTween like) =>
        this != like && IsActive && HasBegun && !IsAtEnd && ReferenceEquals(Item, like.Item) && Writes(like) ? this : null;

    private protected override Vector3 At(float share)
    {
        if (share <= 0 || share >= 1) return Start;
        float place = share * turns.Length;
        int i = Math.Min((int)place, turns.Length - 1);
        var last = i == 0 ? Vector3.Zero : turns[i - 1];
        return Start + last + (turns[i] - last) * Eased(place - i);
    }
}
