/*
 * Gives the player's figure a gasping mouth, shown while any raider is alive.
 */
namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The player's jaw drops as long as somebody is after his cake.</summary>
public sealed class CakeWorry : Component
{
    private SceneObject? mouth;

    public required Raids Raids { get; init; }
    public required SceneObject Look { get; init; }

    protected override void OnUpdate()
    {
        // The head may not be there yet, so this tries again each frame until it is found, and
        // then makes the mouth once.
        if (mouth == null)
        {
            if (Look.FindDeep("Head") is not { } head) return;
            head.Add(mouth = new SceneObject("Mouth", new Vector3(0, Figure.HeadMiddle, 0), active: false) { Faces.Gasp.Airy() });
        }

        mouth.SetActive(Raids.Alive > 0);
    }
}
