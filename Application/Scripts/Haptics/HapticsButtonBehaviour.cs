/*
 * Subscribes to the button when created and passes each click to the HapticsGeneratorBehaviour on
 * the same object, with the strength set in _type.
 */
namespace Quandrel.Application.Haptics;

using Quandrel.Runtime;

/// <summary>Vibrates at each click on the button beside it.</summary>
public sealed class HapticsButtonBehaviour : Component
{
    public Type _type;

    /// <summary>How strongly it vibrates.</summary>
    public enum Type { Light, Medium, Heavy }

    protected override void OnCreated()
    {
        // Both components must be present by now; if either is missing, no handler is attached and
        // clicks stay silent.
        if (Object.Get<Button>() is { } button && Object.Get<HapticsGeneratorBehaviour>() is { } generator) button.Clicked += () => Play(generator);
    }

    private void Play(HapticsGeneratorBehaviour generator)
    {
        // Read at each click, so a changed _type counts from the next one.
        switch (_type)
        {
            case Type.Light: generator.LightFeedback(); break;
            case Type.Medium: generator.MediumFeedback(); break;
            case Type.Heavy: generator.HeavyFeedback(); break;
            default: Log.Warning($"{nameof(HapticsButtonBehaviour)}: Not supported type: {_type}"); break;
        }
    }
}
