namespace Quandrel.SomerHop.Content;

using Quandrel.Runtime;

/// <summary>Lets a screen wait a moment before it covers what has just happened.</summary>
internal sealed class Breath : Component
{
    private const float Seconds = .85f;

    protected override void OnEnabled()
    {
        foreach (var part in Object.Children) part.SetActive(false);
        Tweens.After(Seconds, () =>
        {
            foreach (var part in Object.Children) part.SetActive(true);
        }).For(this);
    }
}
