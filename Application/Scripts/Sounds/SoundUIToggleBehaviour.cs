using Quandrel.Application.Sounds;
using Quandrel.Runtime;

/// <summary>Lets its toggle sound like a tap when it goes on and like something that closes when it goes off.</summary>
public sealed class SoundUIToggleBehaviour : Component
{
    protected override void OnStarted()
    {
        if (Get<Toggle>() is { } toggle) toggle.Changed += Play;
    }

    private void Play(bool isOn)
    {
        if (Get<SoundGeneratorBehaviour>() is not { } generator) return;
        if (isOn) generator.PlayButtonTapSound();
        else generator.PlayButtonCloseSound();
    }
}
