namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Shows both fillings of a bar as one, in the colour of its side. A pet's stays until it is well, for the player can help it; a boar's is seen
/// from the first blow on as long as it fights.
/// </summary>
public sealed class HurtLook : Component
{
    /// <summary>Over the tail of a small one as of a giant: there it lies on nobody's face, whichever way it turns.</summary>
    private const float PetsTail = .26f, BoarsTail = .42f, Back = .74f, Turned = .3f;

    private StickTo _place = null!;
    private PetBehavior _fighter = null!;
    private float _size, _side, _share = 1;

    public required HurtFace Face { get; init; }
    public required HealthBar Bar { get; init; }

    protected override void OnStarted()
    {
        _place = Bar.Get<StickTo>()!;
        _fighter = _place.Target!.Object.Require<PetBehavior>();
        _size = _fighter.Object.Find("Look") is { } look ? look.Transform.LocalScale.Y : 1;
        _side = Bar.IsEnemy ? 1 : -1;
    }

    protected override void OnUpdate()
    {
        (Face.Share, Face.Before) = (Bar._slider.Value, Bar._damageSlider.Value);
        Face.Tone = Bar.IsEnemy ? Theme.Stop : Theme.Go;
        if (_fighter == null) return;
        float ahead = _fighter.Transform.Forward.X;
        if (MathF.Abs(ahead) > Turned) _side = -MathF.Sign(ahead);
        _place.Offset = new(_size * (Bar.IsEnemy ? BoarsTail : PetsTail) * _side, _size * Back, 0);
        ShowBlows();
    }

    private void ShowBlows()
    {
        if (Face.Share < _share && Face.Share > 0) Bar.ShowBar();
        else if (Bar.IsEnemy && !Pack.IsFighting(_fighter)) Bar.HideBar();

        _share = Face.Share;
    }
}
