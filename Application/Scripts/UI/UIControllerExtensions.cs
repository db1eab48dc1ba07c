/*
 * Awaits a screen until it has closed, then returns the answer stored in its handle.
 */
namespace Quandrel.Application.UI;

using Quandrel.Utils;

/// <summary>Screens that end with an answer.</summary>
public static class UIControllerExtensions
{
    public static async Task<TResult> ShowUIWithResult<TUIHandle, TResult>(this IUIController uiController, TUIHandle handle, CancellationToken ct)
        where TUIHandle : UIHandleWithResult<TResult>
    {
        await uiController.ShowUI(handle, ct);
        // Returns at the first value; an empty option skips the loop and reaches the throw.
        foreach (var result in handle.Result) return result;
        throw new InvalidOperationException("Unexpected empty result after UI is closed.");
    }
}
