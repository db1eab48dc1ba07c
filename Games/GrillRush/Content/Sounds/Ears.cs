namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The player's ears: what happens beside him is loud, what happens at the other end of the room is not heard.</summary>
public sealed class Ears : Component
{
    private const float Reach = 9;

    public required SoundSource Source { get; init; }

    public void Hear(SoundClip clip, Vector3 place, float volume)
    {
        float nearness = 1 - Vector3.Distance(place, Transform.Position) / Reach;
        if (nearness > 0) Source.Play(clip, nearness * volume);
    }
}
