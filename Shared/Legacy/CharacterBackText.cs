/*
 * Passes text and visibility on to its label; enabling sets the visibility back to _startVisible,
 * whatever was set before.
 */
using Quandrel.Runtime;

/// <summary>A text on a character's back.</summary>
public sealed class CharacterBackText : Component
{
    public bool _startVisible;
    public required Label _text;

    public string Text { set => _text.Text = value; }
    public bool Visible { set => _text.Enabled = value; }

    protected override void OnEnabled() => Visible = _startVisible;
}
