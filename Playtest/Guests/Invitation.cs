namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Home.Grid;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.WaypointGuide;

/// <summary>What the game shows somebody who doesn't know what to do, and how he follows it.</summary>
internal static class Invitation
{
    private const float Step = .5f, Near = .3f, Pace = 5, Seen = .5f, StandsFor = 2;

    /// <summary>He is still shown somewhere to go.</summary>
    public static bool IsOpen => Scenes.Find<PlayerCharacterVisuals>() is { } character && FindGoal(character.Transform.Position) is not null;

    /// <summary>
    /// Does as a hand on the screen does, or walks a little of the way to where an arrow points or a ring lies. False when nothing invites him, or
    /// something holds him back.
    /// </summary>
    public static async Task<bool> Follow(Player player)
    {
        if (await Imitate(player)) return true;
        if (Scenes.Find<PlayerCharacterVisuals>() is not { } character || FindGoal(character.Transform.Position) is not { } goal) return false;
        var (before, way) = (character.Transform.Position, (goal - character.Transform.Position) with { Y = 0 });
        if (way.Length() < Near)
        {
            await player.Pause(StandsFor);
            return true;
        }

        Player.Steer(way);
        await player.Pause(Math.Min(Step, way.Length() / Pace));
        Player.Steer(default);
        if (character == null) return true;
        bool walks = character.Transform.Position != before;
        if (walks) Guest.Tell($"is led to {goal:0.0}");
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

    private static Vector3? FindGoal(Vector3 from)
    {
        if (Scenes.FindAll<WaypointGuideTarget>().Find(static target => target.IsActive.CurrentValue) is { } target) return target.Position;
        var rings = Scenes.FindAll<GridSectionVisualBehaviour>().Select(static land => land.Object.FindDeep("Stand Here")?.Transform)
            .Where(static ring => ring is { LocalScale.X: > Seen }).Select(static ring => ring!.Position).ToList();
        if (rings.Count > 0) return rings.MinBy(ring => Vector3.Distance(ring, from));
        if (Scenes.FindObject("Way Ahead") is not { } arrow || arrow.Require<CanvasGroup>().Alpha < Seen) return null;
        var (camera, way) = (Stage.Current.Camera, ((RectTransform)arrow.Transform).ScreenRect.Centre - GameView.Size / 2);
        return from + Vector3.Normalize(camera.Right * way.X + (camera.Forward with { Y = 0 }) * way.Y) * Pace;
    }
}
