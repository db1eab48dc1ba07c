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
    private const float Near = 150, Beside = 1.7f, OverHeads = 1.7f;

    public required LiftableUI Counts { get; init; }
    public required CanvasGroup Face { get; init; }

    protected override void OnCreated() => Face.Alpha = 0;

    protected override void OnLateUpdate() => Face.Alpha = Face.Alpha.Blinking(IsWanted(Counts.MyLiftable));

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
