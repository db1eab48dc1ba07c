/*
 * Plays its clip through the scene's Ears each time it is enabled, fainter with distance; without
 * Ears nothing is heard.
 */
namespace Quandrel.GrillRush.Content;

using Quandrel.Runtime;

/// <summary>Calls the player whenever its object appears.</summary>
public sealed class Announcing : Component
{
    private const float Volume = 0.5f;

    public required SoundClip Clip { get; init; }

    protected override void OnEnabled()
    {
        if (Scenes.Find<Ears>() is { } ears) ears.Hear(Clip, Transform.Position, Volume);
    }
}
