namespace Quandrel.SomerHop.Content;

using Quandrel.Runtime;

/// <summary>
/// Lets a screen wait a moment before it covers what has just happened. Keys that wait longer, until nobody taps any more, are left to themselves.
/// </summary>
internal sealed class Breath : Component
{
    private const float Seconds = .85f;

    protected override void OnEnabled()
    {
        var shown = Object.Children.Where(static part => part.ActiveSelf).ToList();
        foreach (var part in shown) part.SetActive(false);
        Tweens.After(Seconds, () =>
        {
            foreach (var part in shown) part.SetActive(true);
        }).For(this);
    }
}
