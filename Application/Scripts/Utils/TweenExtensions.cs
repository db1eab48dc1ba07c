namespace Quandrel.Application.Utils;

using Quandrel.Runtime;

/// <summary>Waits for tweens that may be missing.</summary>
public static class TweenExtensions
{
    /// <summary>Ends with the tween, at once when there is none or it is over. Cancelling kills the tween.</summary>
    public static Task ToTask(this Tween? tween, CancellationToken ct) => tween?.Finished(ct) ?? Task.CompletedTask;
}
