namespace Quandrel.CritterCare.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Shows both fillings of a bar as one, in the colour of its side.</summary>
public sealed class HurtLook : Component
{
    public required HurtFace Face { get; init; }
    public required HealthBar Bar { get; init; }

    protected override void OnUpdate()
    {
        (Face.Share, Face.Before) = (Bar._slider.Value, Bar._damageSlider.Value);
        Face.Tone = Bar.IsEnemy ? Theme.Stop : Theme.Go;
    }
}
