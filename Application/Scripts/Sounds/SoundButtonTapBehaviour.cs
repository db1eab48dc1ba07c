namespace Quandrel.Application.Sounds;

using Quandrel.Runtime;

/// <summary>Lets its button sound like a tap.</summary>
public sealed class SoundButtonTapBehaviour : Component
{
    protected override void OnCreated()
    {
        if (Get<Button>() is { } button && Get<SoundGeneratorBehaviour>() is { } generator) button.Clicked += generator.PlayButtonTapSound;
    }
}
