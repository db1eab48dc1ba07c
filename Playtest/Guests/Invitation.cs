namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.WaypointGuide;

/// <summary>What the game shows somebody who doesn't know what to do, and how he follows it.</summary>
internal static class Invitation
{
    private const float Step = .5f, Near = .3f, Pace = 5;

    /// <summary>A little of the way to where an arrow points, or a drag that a hand shows. False when nothing invites him, or something holds him back.</summary>
    public static async Task<bool> Follow(Player player)
    {
        if (await Imitate(player)) return true;
        if (Scenes.Find<PlayerCharacterVisuals>() is not { } character) return false;
        if (Scenes.FindAll<WaypointGuideTarget>().Find(static target => target.IsActive.CurrentValue) is not { } target) return false;
        var way = target.Position - character.Transform.Position;
        way.Y = 0;
        if (way.Length() < Near)
        {
            await player.Pause(Step);
            return true;
        }

        var before = character.Transform.Position;
        Player.Steer(way);
        await player.Pause(Math.Min(Step, way.Length() / Pace));
        Player.Steer(default);
        if (character == null) return true;
        bool walks = character.Transform.Position != before;
        if (walks) Guest.Tell($"follows the arrow to {target.Position:0.0}");
        return walks;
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
        await player.Pause(Step);
        return true;
    }
}
