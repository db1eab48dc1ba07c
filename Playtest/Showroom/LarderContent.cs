/*
 * Lays out all things in rows of eleven and puts six creatures in a line in front of them, under
 * one tilted camera. Build gets each place from a running number, so things added to Things.All
 * fill further places without changes here. The creatures have a fixed line of their own, which
 * does not move as the rows grow.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>All loose things on one shelf, and creatures of every build beside them, for whoever looks for something to use.</summary>
public sealed class LarderContent : Content
{
    private const int Columns = 11;
    private const float Apart = 2.1f, Height = 52, Distance = 40;

    private static readonly CreatureLook[] Guests =
    [
        new(0x8A5CF5, 0xD9C2FF), new(Palette.Mint, 0xEFFFF4, CreatureBuild.Wide, CreatureCrest.Feelers, 3),
        new(Palette.Red, Palette.YellowLight, CreatureBuild.Tall, CreatureCrest.Spikes),
        new(0x4F9BE8, 0xDDF2FF, CreatureBuild.Wide, CreatureCrest.Fin), new(0xFFB347, 0xFFF3DC, Crest: CreatureCrest.Ears),
        new(Palette.Pink, Palette.White, CreatureBuild.Tall, CreatureCrest.Tuft, 1),
    ];

    private static readonly MeshRecipe Shelf = new("Larder Shelf", 100, static () => Kit.Sheet(30, 4).Paint(0xBFE3F2));

    public override void Register() => Assets.RegisterScene("Showroom/Larder", Build);

    private static IEnumerable<SceneObject> Build()
    {
        // Steps back 40 units against the view direction from the point 0, 0, .5, so that this
        // point stays in the centre of the picture when Height or Distance changes.
        yield return new SceneObject("Camera",
            new Vector3(0, 0, .5f) - Vector3.Transform(Vector3.UnitZ, Angles3.ToRotation(Height, 0, 0)) * Distance, new(Height, 0, 0))
        {
            new OutputCamera { FieldOfView = 32 },
        };
        yield return new SceneObject("Air") { new Mood { Clouding = 0, SkyTop = 0xFFD9A0, SkyHorizon = 0xFFEFD9, FogFrom = 90, FogTo = 150 } };
        yield return new SceneObject("Shelf") { Shelf.Drawn() };
        int number = 0;
        foreach (var thing in Things.All)
        {
            // Evens out the sizes: a thing of size 2 is scaled by .575, while one of size .5 would
            // need 2.3 and is held at 1.6.
            float size = MathF.Min(1.6f, 1.15f / thing.Size);
            // Thing 0 is at x -6.51 and thing 5 in the middle; thing 11 begins the second row at z
            // 7.9, nearer the camera.
            yield return thing.Create(new((number % Columns - Columns / 2f + .5f) * Apart * .62f, 0, 10 - number / Columns * Apart),
                new(0, 200, 0), size);
            number++;
        }

        for (int i = 0; i < Guests.Length; i++)
        {
            // The 2.5 below centres exactly six guests, from x -5.75 to 5.75, and must change with
            // their number.
            var guest = Creature.Create(Guests[i]);
            (guest.Transform.LocalPosition, guest.Transform.LocalAngles, guest.Transform.LocalScale) =
                (new((i - 2.5f) * 2.3f, 0, -9.5f), new(0, 185, 0), new(2));
            guest.Add(CreatureClips.Animator());
            guest.Add(new ContactShade { Radius = .6f });
            yield return guest;
        }
    }
}
