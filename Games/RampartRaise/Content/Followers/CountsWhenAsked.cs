namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>
/// Tells how many a thing needs only while somebody wants to know: the pointer or the player is near it, or people gather there and some are missing.
/// Ten numbers at once would hide those who carry; and over something low the number hangs before the player's face, so there it only tells that the
/// thing is too heavy.
/// </summary>
internal sealed class CountsWhenAsked : Component
{
    private const float Near = 150, Beside = 1.7f, OverHeads = 1.7f, Aside = 1.5f;

    /// <summary>From the middle of the player's face to that of a number beside it or above it, in canvas units.</summary>
    private static readonly Vector2 BesideFace = new(185, 125);

    public required LiftableUI Counts { get; init; }
    public required CanvasGroup Face { get; init; }

    protected override void OnCreated() => Face.Alpha = 0;

    /// <summary>Those who gather there are seen as well; that it is too heavy must be said, but beside his face.</summary>
    protected override void OnLateUpdate()
    {
        var thing = Counts.MyLiftable;
        bool isWanted = IsWanted(thing), isInHisWay = isWanted && HidesPlayer(thing!);
        Face.Alpha = Face.Alpha.Blinking(isWanted && !(isInHisWay && thing!.IsCalledFor));
        if (thing == null) return;
        float side = thing._playerTransform is { } player && player.Position.X > thing.Transform.Position.X ? -1 : 1;
        Counts._place.Offset = new(isInHisWay ? side * Aside : 0, thing.UIOffset, 0);
    }

    private static bool HidesPlayer(Liftable thing)
    {
        if (!FollowersEngine.Exists(out var engine) || engine.PlayerTransform is not { } player) return false;
        var off = Stage.Current.CurvedScreenPoint(thing.Model.Position + thing.UIOffset * Vector3.UnitY)
            - Stage.Current.CurvedScreenPoint(player.Position + Crowd.LeadersHead * Vector3.UnitY);
        return MathF.Abs(off.X) < BesideFace.X * GameView.ScaleFactor && MathF.Abs(off.Y) < BesideFace.Y * GameView.ScaleFactor;
    }

    private static bool IsWanted(Liftable? thing)
    {
        if (thing == null) return false;
        if (thing._playerTransform is { } player && thing.UIOffset < OverHeads)
            return !thing.IsCalledFor && IsTooHeavy(thing) && IsBeside(player, thing);
        if (thing.IsCalledFor) return !thing.BeingLifted && thing.Lifters.Count > 0;
        if (thing._playerTransform is { } near) return IsBeside(near, thing);
        var place = Stage.Current.CurvedScreenPoint(thing.Model.Position);
        return Vector2.Distance(new(place.X, place.Y), Input.Pointer.Position) < Near * GameView.ScaleFactor;
    }

    private static bool IsBeside(Transform player, Liftable thing) => Vector3.Distance(player.Position, thing.Transform.Position) < Beside;

    private static bool IsTooHeavy(Liftable thing) =>
        FollowersEngine.Exists(out var engine) && engine._availableFollowers.Count < thing.LiftSlots.Count;
}
