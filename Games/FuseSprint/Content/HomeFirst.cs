/*
 * Checks Key once, on starting, and lays a hint over its own object if the key is not interactable
 * at that moment.
 */
namespace Quandrel.FuseSprint.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Tells why a key can't be pressed.</summary>
internal sealed class HomeFirst : Component
{
    public required Button Key { get; init; }

    protected override void OnStarted()
    {
        if (!Key.Interactable)
            Object.Add(new SceneObject("Text", RectTransform.Fill()) { new Label("Look in at home first!", Theme.Floating(56, Theme.Video)) });
    }
}
