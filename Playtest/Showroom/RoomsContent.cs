/*
 * Shows each room style of the hub as a furnished room, two to a row, with a seated guest on every
 * seat. Build adds the style for the default value to the listed ones and takes the places from
 * the index. Seats are children of their room, so their coordinates are relative to it.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GameHub.Content;
using Quandrel.Runtime;

/// <summary>All that rooms of the hub may be furnished with, and guests on the seats.</summary>
public sealed class RoomsContent : Content
{
    public const string Key = "Showroom/Game Rooms";

    private const int Columns = 2;
    private const float Gap = .5f;

    public override void Register() => Assets.RegisterScene(Key, Build);

    private static IEnumerable<SceneObject> Build()
    {
        const float step = DollHouse.RoomSize + Gap;
        var pose = CameraPose.Orbit(new(0, 0, step * 1.35f), 0, 50, 33);
        yield return new SceneObject("Camera", pose.Position, new(50, 0, 0)) { new OutputCamera { FieldOfView = 30 } };
        yield return new SceneObject("Air") { new Mood { SunAside = -32, SunHeight = 58 } };
        RoomStyle[] styles = [.. RoomStyle.All, RoomStyle.Of(default)];
        for (int i = 0; i < styles.Length; i++)
        {
            var style = styles[i];
            // The two columns lie half a step either side of the middle; style 3 is on the right
            // of row 1.
            var room = new SceneObject(style.Name, new Vector3((i % Columns - (Columns - 1) / 2f) * step, 0, i / Columns * step))
            {
                style.Furniture.Drawn(), style.Toy(),
            };
            // The child count grows with each seat added, which gives neighbours in a room
            // different outfits.
            foreach (var (x, y, z, heading) in style.Seats)
                room.Add(new SceneObject("Seat", new Vector3(x, y, z), new(0, heading, 0)) { Sitting(Outfit.Guest(i * 2 + room.Children.Count)) });
            yield return room;
        }
    }

    private static SceneObject Sitting(Outfit outfit)
    {
        var guest = Figure.Create(outfit with { Hair = Hairs.Short });
        guest.Add(new ClipPlayer(FigureClips.Sit) { PlaysAtOnce = true });
        return guest;
    }
}
