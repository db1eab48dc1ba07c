namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using static Quandrel.GameHub.Content.DollHouse;

/// <summary>Runs the game of a room: there before the first guest comes, and glad of everybody.</summary>
internal static class RoomHost
{
    /// <summary>At the door, where he hides neither his own game nor whoever plays in the room behind.</summary>
    private const float X = 1.6f, Z = .8f, Wide = .5f, BesidePost = .35f;

    /// <param name="side">-1 is left of the hallway, 1 right of it.</param>
    public static SceneObject Create(RoomStyle style, int side)
    {
        int look = Array.IndexOf(RoomStyle.All, style) + 1;
        var host = Figure.Create(
            new(Palette.Skins[look % Palette.Skins.Length], Palette.Hairs[(look * 3 + 1) % Palette.Hairs.Length],
                Palette.Jumpers[(look + 2) % Palette.Jumpers.Length], Palette.BlueDark) { Hair = Hairs.Short, Hat = style.Hat },
            "Host");
        host.Transform.LocalAngles = new(0, 180, 0);
        host.Add(new Animator(Welcome.Moves));
        host.Add(new Welcome());
        host.Add(new ContactShade { Radius = .42f });
        return new("Host's Place")
        {
            new SceneObject("Spot", new Vector3(-side * X, 0, Z))
            {
                new SceneObject("Stance") { new GivesView { Most = BesidePost }, host },
            },
            Solid(-side * X, Z, Wide, Wide),
        };
    }
}
