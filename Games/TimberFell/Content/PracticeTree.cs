namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// The tree of the apprentice. Nobody else can fell it, and it leaves no wood; when it has lain for a while it is gone, and the next one comes up
/// where he wants it.
/// </summary>
internal sealed class PracticeTree : Component
{
    private const float GrowSeconds = .35f, FallSeconds = 1.1f, Flat = 82, LieSeconds = .8f, VanishSeconds = .25f, ClearSeconds = .12f;
    private const float Size = .9f, Shudder = 14, ShudderSeconds = .3f, CrownAt = 1.2f, Sideways = .6f;
    /// <summary>Its notch is there from the beginning, so that everybody sees what will happen to it.</summary>
    private const int Begun = 1;

    private const int ChipsPerBlow = 9, LeavesPerBlow = 2, AllLeaves = 10;

    private int blows;

    /// <summary>The crown, from whole to almost through; it turns about the notch.</summary>
    public required SceneObject[] States { get; init; }

    public required Transform Crown { get; init; }
    public required Particles Chips { get; init; }
    public required Particles Leaves { get; init; }

    /// <summary>It is there, and has not begun to fall.</summary>
    public bool IsStanding { get; private set; }

    /// <summary>Also while it falls and lies.</summary>
    public bool IsThere { get; private set; }

    public void Grow(Vector3 place)
    {
        Clear();
        Transform.KillTweens();
        (blows, IsStanding, IsThere) = (Begun, true, true);
        Show();
        (Transform.Position, Transform.LocalScale, Crown.LocalRotation) = (place, default, Quaternion.Identity);
        Transform.TweenScale(Size, GrowSeconds).Ease(Ease.OutBack);
    }

    /// <summary>Nobody sees it any more, or somebody comes through here.</summary>
    public void Clear()
    {
        Crown.KillTweens();
        Transform.KillTweens();
        Transform.TweenScale(0, ClearSeconds);
        IsStanding = IsThere = false;
    }

    /// <param name="from">Where he stands who strikes.</param>
    public void Strike(Vector3 from)
    {
        if (!IsStanding) return;
        var way = (Transform.Position - from) with { Y = 0 };
        Chips.Transform.Rotation = Angles3.Look(way);
        Chips.Emit(ChipsPerBlow);
        Leaves.Emit(LeavesPerBlow);
        Crown.KillTweens(complete: true);
        if (++blows < States.Length)
        {
            Show();
            Crown.TweenPunchRotation(Vector3.Transform(new(Shudder, 0, 0), Angles3.Look(way)), ShudderSeconds, 6, 3);
        }
        else Fall(way);
    }

    private void Show()
    {
        for (int i = 0; i < States.Length; i++) States[i].SetActive(i == blows);
    }

    private void Fall(Vector3 way)
    {
        IsStanding = false;
        way = new(way.X * Sideways, 0, MathF.Abs(way.Z));       // beyond him, where the picture has room for it
        var tipping = Quaternion.CreateFromAxisAngle(Vector3.Normalize(Vector3.Cross(Vector3.UnitY, way)), Flat * (MathF.PI / 180));
        Tweens.Sequence().Append(Crown.TweenRotate(tipping * Crown.Rotation, FallSeconds).Ease(Ease.InCubic)).Call(Land).Wait(LieSeconds)
            .Append(Transform.TweenScale(0, VanishSeconds).Ease(Ease.InBack)).OnComplete(Clear).For(Crown);
    }

    private void Land()
    {
        var crown = Crown.ToWorld(new(0, CrownAt, 0)) with { Y = .1f };
        Leaves.Emit(AllLeaves);
        TreeFeel.Landing.Create(crown, Quaternion.Identity);
    }
}
