/*
 * Passes a runner who crosses the trigger on to his visuals as the end of the run, and logs any
 * other collider as an error.
 */
namespace Quandrel.TitanDash;

using Quandrel.Runtime;

/// <summary>The end of the run.</summary>
public sealed class LevelEndTrigger : Component, ITriggerEnter
{
    public void OnTriggerEnter(Collider other)
    {
        if (other.Get<CharacterCollider>() is { } character) character.CharacterVisuals.OnRunSegmentCompleted();
        else Log.Error($"CharacterCollider not found from the object that collided with level end trigger! collider: {other.Object.Name}");
    }
}
