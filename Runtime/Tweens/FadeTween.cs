namespace Quandrel.Runtime;

/// <summary>
/// A fade of what is read: whole as long as it lasts, whatever that is. It comes in the first blink of its time, and goes in the last.
/// </summary>
internal sealed class FadeTween<TTarget>(TTarget item, Func<TTarget, float> read, Action<TTarget, float> write, float to, float seconds)
    : ValueTween<TTarget, float>(item, ValueKind.Number, read, write, to, seconds) where TTarget : class
{
    private protected override float At(float share)
    {
        if (share is <= 0 or >= 1 || Duration <= Pursuit.Blink) return base.At(share);
        float begins = Goal > Start ? 0 : Duration - Pursuit.Blink;
        return float.Lerp(Start, Goal, Math.Clamp((share * Duration - begins) / Pursuit.Blink, 0, 1));
    }
}
