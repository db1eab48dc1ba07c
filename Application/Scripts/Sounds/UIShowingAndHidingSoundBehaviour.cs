using Quandrel.Application.Sounds;
using Quandrel.Application.UI;
using Quandrel.Runtime;

/// <summary>Lets its screen be heard when it comes and when it goes.</summary>
public sealed class UIShowingAndHidingSoundBehaviour : Component, IShowableUIComponent, IHideableUIComponent
{
    public Task Show(CancellationToken ct)
    {
        Get<SoundGeneratorBehaviour>()?.PlayShowSound();
        return Task.CompletedTask;
    }

    public Task Hide(CancellationToken ct)
    {
        Get<SoundGeneratorBehaviour>()?.PlayHideSound();
        return Task.CompletedTask;
    }
}
