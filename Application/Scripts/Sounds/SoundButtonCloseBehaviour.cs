namespace Quandrel.Application.Sounds;

using Quandrel.Runtime;

/// <summary>Lets its button sound like something that closes.</summary>
public sealed class SoundButtonCloseBehaviour : Component
{
    protected override void OnCreated()
    {
        if (Get<Button>() is { } button && Get<SoundGeneratorBehaviour>() is { } generator) button.Clicked += generator.PlayButtonCloseSound;
    }
}
