namespace Quandrel.CritterCare.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Shows both fillings of a bar as one, in the colour of its side.</summary>
public sealed class HurtLook : Component
{
    /// <summary>Over the ears of a small one as of a giant, and towards its tail: there it lies on nobody's face.</summary>
    private const float Above = .2f, Tall = .95f, Aside = .12f;

    public required HurtFace Face { get; init; }
    public required HealthBar Bar { get; init; }

    protected override void OnStarted()
    {
        var place = Bar.Get<StickTo>()!;
        if (place.Target!.Object.Find("Look") is not { } look) return;
        float size = look.Transform.LocalScale.Y;
        place.Offset = new(size * (Bar.IsEnemy ? Aside : -Aside), Above + size * Tall, 0);
    }

    protected override void OnUpdate()
    {
        (Face.Share, Face.Before) = (Bar._slider.Value, Bar._damageSlider.Value);
        Face.Tone = Bar.IsEnemy ? Theme.Stop : Theme.Go;
    }
}
