namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>
/// Tells how many a thing needs only while somebody wants to know: the pointer or the player is near it, or people gather there and some are missing.
/// Ten numbers at once would hide those who carry.
/// </summary>
internal sealed class CountsWhenAsked : Component
{
    private const float Near = 150, Beside = 1.7f;

    public required LiftableUI Counts { get; init; }
    public required CanvasGroup Face { get; init; }

    protected override void OnCreated() => Face.Alpha = 0;

    protected override void OnLateUpdate() => Face.Alpha = Face.Alpha.Blinking(IsWanted(Counts.MyLiftable));

    private static bool IsWanted(Liftable? thing)
    {
        if (thing == null) return false;
        if (thing.IsCalledFor) return !thing.BeingLifted;
        if (thing._playerTransform is { } player) return Vector3.Distance(player.Position, thing.Transform.Position) < Beside;
        var place = Stage.Current.CurvedScreenPoint(thing.Model.Position);
        return Vector2.Distance(new(place.X, place.Y), Input.Pointer.Position) < Near * GameView.ScaleFactor;
    }
}
