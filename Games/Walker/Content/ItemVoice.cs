namespace Quandrel.Walker;

using Quandrel.Runtime;

/// <summary>What a thing says when somebody steps on it.</summary>
public sealed class ItemVoice : Component
{
    public required SoundSource Source { get; init; }

    public void Speak() => Source.Play();
}
