namespace Quandrel.CritterCare.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Shows both fillings of a bar as one.</summary>
public sealed class HurtLook : Component
{
    public required HurtFace Face { get; init; }
    public required SliderBar Share { get; init; }
    public required SliderBar Before { get; init; }

    protected override void OnUpdate()
    {
        (Face.Share, Face.Before) = (Share.Value, Before.Value);
        Face.Tone = Face.Colour.R > Face.Colour.G ? Theme.Stop : Theme.Go;
    }
}
