namespace Quandrel.Application.TweenedIcons;

using Quandrel.Runtime;

/// <summary>Lets the counter tick without a text of its own.</summary>
public sealed class TweenedIconsUITargetSoundExtension : CountingExtension
{
    public SoundClip? _animateStepClip;

    protected override SoundClip? Tick => _animateStepClip;
}
