namespace Quandrel.HamletCraft.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Whoever lives here and stands still cheers to us for each task that is done, and for the whole village. At rest and at work as well he lets
/// us see his face.
/// </summary>
public sealed class Rejoicing : Component
{
    public const string Glad = "Glad";

    private const float TurnPace = 6, MostAway = 24;

    private HamletCraftEngine _village = null!;
    private float _turn;

    public required Animator Animator { get; init; }
    public required Transform Figure { get; init; }

    protected override void OnStarted() => _village = Scenes.Find<HamletCraftEngine>()!;

    protected override void OnUpdate()
    {
        bool isGlad = _village.IsCelebrating && !Tweens.IsTweening(Transform);      // nobody cheers in the air
        Animator.Set(Glad, isGlad);
        float wanted = 0;
        if (!Animator.IsOn(HamletCraftCharacter.MOVING))
        {
            var toUs = Stage.Current.Camera.Position - Transform.Position;
            wanted = Angles3.Difference(Transform.Angles.Y, MathF.Atan2(toUs.X, toUs.Z) * 180 / MathF.PI);
            if (!isGlad) wanted = MathF.CopySign(MathF.Max(0, MathF.Abs(wanted) - MostAway), wanted);
        }

        _turn = _turn.Nearing(wanted, TurnPace);
        Figure.LocalAngles = new(0, _turn, 0);
    }
}
