namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.WaypointGuide;

/// <summary>What the game shows somebody who doesn't know what to do, and how he follows it.</summary>
internal static class Invitation
{
    private const float Step = .5f, Near = .3f;

    /// <summary>A little of the way to where an arrow points, or a drag that a hand shows. False when nothing invites him.</summary>
    public static async Task<bool> Follow(Player player)
    {
        if (await Imitate(player)) return true;
        if (Scenes.Find<PlayerCharacterVisuals>() is not { } character) return false;
        if (Scenes.FindAll<WaypointGuideTarget>().Find(static target => target.IsActive.CurrentValue) is not { } target) return false;
        var way = target.Position - character.Transform.Position;
        way.Y = 0;
        Guest.Tell($"follows the arrow to {target.Position:0.0}");
        Player.Steer(way.Length() < Near ? default : way);
        await player.Rest(Math.Min(Step, way.Length() / 5));
        Player.Steer(default);
        return true;
    }

    /// <summary>Drags as a hand on the screen does.</summary>
    public static async Task<bool> Imitate(Player player)
    {
        if (Scenes.Find<DraggingHand>() is not { } hand) return false;
        await player.Until(() => hand == null || hand.Transform.LocalScale.X < 1, "the hand to take hold");
        if (hand == null) return true;
        Guest.Tell("drags as the hand does");
        var from = ((RectTransform)hand.Transform).ScreenRect.Centre;
        await player.Drag(from, from + hand.Way * GameView.ScaleFactor, .6f);
        await player.Rest(.5);
        return true;
    }
}
