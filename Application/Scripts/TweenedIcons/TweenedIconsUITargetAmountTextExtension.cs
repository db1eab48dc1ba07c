/*
 * Writes the running count into a label, as a compact number or in plain invariant form, and hands
 * an optional clip to its counting base through Tick.
 */
namespace Quandrel.Application.TweenedIcons;

using Quandrel.Application.Utils;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>Lets the counter's text run.</summary>
public sealed class TweenedIconsUITargetAmountTextExtension : CountingExtension
{
    public required Label _textField;
    public SoundClip? _textUpdateClip;
    public bool _useCompactNumberFormat;

    protected override SoundClip? Tick => _textUpdateClip;

    protected override void Show(int amount) => _textField.Text = _useCompactNumberFormat ? amount.ToCompactNumber() : amount.ToInvariantString();
}
