namespace Quandrel.CritterCare.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Shows both fillings of a bar as one, in the colour of its side.</summary>
public sealed class HurtLook : Component
{
    /// <summary>Over the tail of a small one as of a giant: there it lies on nobody's face, whichever way it turns.</summary>
    private const float PetsTail = .26f, BoarsTail = .42f, Back = .74f, Turned = .3f;

    private StickTo _place = null!;
    private float _size, _side;

    public required HurtFace Face { get; init; }
    public required HealthBar Bar { get; init; }

    protected override void OnStarted()
    {
        _place = Bar.Get<StickTo>()!;
        _size = _place.Target!.Object.Find("Look") is { } look ? look.Transform.LocalScale.Y : 1;
        _side = Bar.IsEnemy ? 1 : -1;
    }

    protected override void OnUpdate()
    {
        (Face.Share, Face.Before) = (Bar._slider.Value, Bar._damageSlider.Value);
        Face.Tone = Bar.IsEnemy ? Theme.Stop : Theme.Go;
        var creature = _place.Target!;
        if (creature.Object == null) return;
        float ahead = creature.Forward.X;
        if (MathF.Abs(ahead) > Turned) _side = -MathF.Sign(ahead);
        _place.Offset = new(_size * (Bar.IsEnemy ? BoarsTail : PetsTail) * _side, _size * Back, 0);
    }
}
