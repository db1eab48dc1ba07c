namespace Quandrel.Application.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>While it is switched on, a label has the outline that belongs to this ground.</summary>
public sealed class Inked : Component
{
    public required Label Label;
    public required Tone Tone;

    protected override void OnEnabled() => Label.Style = Label.Style with { Outline = Tone.Line };
}
