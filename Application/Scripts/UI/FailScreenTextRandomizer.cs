/*
 * Puts one randomly drawn text into a label on creation; an empty list leaves the label as it is.
 */
namespace Quandrel.Application.UI;

using Quandrel.Runtime;

/// <summary>Says something different each time.</summary>
public sealed class FailScreenTextRandomizer : Component
{
    public required Label _text;
    public required IReadOnlyList<string> _possibleTexts;

    protected override void OnCreated()
    {
        if (_possibleTexts.Count > 0) _text.Text = _possibleTexts[Dice.Next(_possibleTexts.Count)];
    }
}
