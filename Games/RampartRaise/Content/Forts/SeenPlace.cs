namespace Quandrel.RampartRaise.Content;

using System.Numerics;

/// <summary>The player may be drawn a little beside where he really is: <see cref="OffTheWall"/>.</summary>
internal static class SeenPlace
{
    /// <summary>Where one sees him: at the ring around his feet.</summary>
    public static Vector3 Of(RampartRaiseCharacter fighter) =>
        (fighter._renderer == null ? fighter.Transform.Position : fighter._renderer.Transform.Position) with { Y = 0 };

    /// <summary>How far that is from where he is.</summary>
    public static Vector3 AsideOf(RampartRaiseCharacter fighter) => Of(fighter) - fighter.Transform.Position with { Y = 0 };
}
