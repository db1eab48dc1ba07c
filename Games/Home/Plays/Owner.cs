namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.GameHub.Content;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.WaypointGuide;

/// <summary>
/// How the owner of a house of games gets about: he follows the arrow, and presses what there is to press. So he finishes a lesson from
/// wherever it stands.
/// </summary>
public static class Owner
{
    private const float LongestLesson = 240, DoorWidth = 1.2f, LevelUpPause = 2;

    /// <summary>In the order in which he prefers them.</summary>
    private static readonly string[] Buttons = ["Continue", "Let's play!", "Open!", "Open now", "Build!", "Visit", "Play!", "Add a game"];

    private static Transform Character =>
        Scenes.Find<PlayerCharacterEngine>() is { } engine ? engine.GetCharacterTransform()
            : throw new PlayException($"Nobody is at home. On the screen: {Sight.Describe()}");

    public static async Task Enter(Player player)
    {
        await player.See("Game House");
        await player.Rest(LevelUpPause);
        while (Sight.FindButton("Game House") is null || Sight.FindButton("Continue") is not null)
        {
            if (Sight.FindButton("Continue") is not null) await player.Press("Continue");
            await player.Rest(LevelUpPause);
        }

        await player.Press("Game House");
        await player.Until(static () => Scenes.Find<PlayerCharacterEngine>() != null && Sight.Find("Loading") is null, "the house", 20);
        await player.Rest(1);
    }

    /// <summary>Does what is asked, one thing after the other, until something has happened.</summary>
    /// <param name="game">What he takes from the shelf; nothing when there is none for him.</param>
    public static async Task Learn(Player player, Func<bool> until, string what, string? game = "Pile Delve")
    {
        double latest = Clock.RealTime + LongestLesson;
        while (!until())
        {
            if (Clock.RealTime > latest) throw new PlayException($"The lesson does not lead to {what}. On the screen: {Sight.Describe()}");
            if (Scenes.Find<Quandrel.GameHub.GameRoom.GameSelectionUIRoot>() != null && Sight.FindButton(game ?? "Cross") is not null) await player.Press(game ?? "Cross");
            else if (Array.Find(Buttons, name => (game is not null || name != "Add a game") && Sight.FindButton(name) is not null) is { } button)
                await player.Press(button);
            else if (
                Scenes.Find<PlayerCharacterEngine>() != null
                    && Scenes.FindAll<WaypointGuideTarget>().Find(static way => way.IsActive.CurrentValue) is { } way)
                await Follow(player, way.Position);
            await player.Rest(.2);
        }
    }

    /// <summary>Through the hallway, as the rooms only open towards it.</summary>
    public static async Task Go(Player player, Vector3 to, float near = .4f)
    {
        if (IsInRoom(Character.Position) && (Character.Position.X * to.X < 0 || !IsInSameRow(Character.Position, to)))
            await player.Walk(Character, Hall(Character.Position), .35f);
        if (IsInRoom(to) && MathF.Abs(Character.Position.X) < DoorWidth + 4 && !IsInRoom(Character.Position))
        {
            await player.Walk(Character, new(0, 0, -.4f), .5f);
            await player.Walk(Character, Hall(to), .35f);
        }

        await player.Walk(Character, to, near);
    }

    /// <summary>The same to a place where something comes up.</summary>
    public static async Task GoAndSee(Player player, Vector3 to, string sign)
    {
        await Go(player, to with { X = 0 });
        await player.WalkInto(Character, to, sign);
    }

    /// <summary>A little of the way: on the way something may come up that is more important.</summary>
    private static async Task Follow(Player player, Vector3 to)
    {
        var at = Character.Position;
        var next = to;
        if (IsInRoom(at) && !(IsInRoom(to) && IsInSameRow(at, to) && at.X * to.X > 0)) next = Hall(at);
        else if (IsInRoom(to) && !IsInRoom(at) && MathF.Abs(at.Z - Hall(to).Z) > .4f)
            next = at.Z < -.3f && MathF.Abs(at.X) > .4f ? new(0, 0, -.6f) : Hall(to);
        else if (at.Z > -.3f && to.Z < 0) next = MathF.Abs(at.X) > .3f ? Hall(at) : new(0, 0, -.6f);
        Player.Steer(next - at);
        await player.Rest(.1);
        Player.Steer(default);
    }

    private static bool IsInRoom(Vector3 place) => place.Z > 0 && MathF.Abs(place.X) > DoorWidth;

    private static bool IsInSameRow(Vector3 a, Vector3 b) => (int)(a.Z / DollHouse.RoomSize) == (int)(b.Z / DollHouse.RoomSize);

    /// <summary>The middle of the hallway before a room's door.</summary>
    private static Vector3 Hall(Vector3 room) => new(0, 0, ((int)(room.Z / DollHouse.RoomSize) + .5f) * DollHouse.RoomSize);
}
