namespace Quandrel.Runtime;

/// <summary>A clip that a source has played: in which frame, at which pitch factor and volume.</summary>
public readonly record struct PlayedSound(SoundClip Clip, long Frame, float Pitch, float Volume);
