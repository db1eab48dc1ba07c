namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// The puppet that plays everybody: 1.5 units tall, looking along +z, each rigid part turning about its joint.
/// <code>
/// Rig                          all of it; lies down, hops, tumbles
///   Hips                       breathes and leans
///     Arm.L, Arm.R/Slot.R      what the hand holds: its y points away from the thumb, up when the arm is stretched forward
///     Neck                     free for game code: turn it towards whoever matters
///       Head                   Eyes, Hair, "Prop Slot" for hats
///   Leg.L, Leg.R
///   Load                       carried things stand here and stack upwards
/// </code>
/// </summary>
public static class Figure
{
    public const float Height = 1.5f, Hip = .27f, Neck = .41f, Shoulder = .34f, ShoulderWide = .225f, LegWide = .115f;

    /// <summary>The middle of the head above the neck: there hats and hair are at home.</summary>
    public const float HeadMiddle = .34f;

    /// <summary>Faces are seen from above, so they tip back a little.</summary>
    public static readonly Vector3 HeadTip = new(-7, 0, 0);

    /// <summary>Where a stack in the hands begins, from the feet.</summary>
    public static readonly Vector3 Load = new(0, .44f, .55f);

    public static SceneObject Create(Outfit outfit, string name = "Figure") => new(name)
    {
        new SceneObject("Rig")
        {
            new SceneObject("Hips", position: new(0, Hip, 0))
            {
                Worn(outfit.Clothes.Drawn(outfit.Shirt, outfit.Trousers), Tints.Both),
                Scarf(outfit),
                Arm(outfit, -1),
                Arm(outfit, 1),
                new SceneObject("Neck", position: new(0, Neck, 0)) { new SceneObject("Head", Vector3.Zero, angles: HeadTip) { Face(outfit) } },
            },
            Leg(outfit, -1),
            Leg(outfit, 1),
            new SceneObject("Load", Load),
        },
    };

    private static IEnumerable<SceneObject> Scarf(Outfit outfit)
    {
        if (outfit.Scarf is { } colour) yield return new SceneObject("Scarf") { FigureParts.Scarf.Drawn(colour) };
    }

    private static SceneObject Arm(Outfit outfit, int side) =>
        new(side < 0 ? "Arm.L" : "Arm.R", position: new(side * ShoulderWide, Shoulder, 0), angles: new(0, 0, side * 17))
    {
        Worn(FigureParts.Arm.Drawn(outfit.Shirt, outfit.Skin), Tints.First),
        new SceneObject(side < 0 ? "Slot.L" : "Slot.R", position: new(0, -.29f, 0), angles: new(90, 0, 0)),
    };

    private static SceneObject Leg(Outfit outfit, int side) => new(side < 0 ? "Leg.L" : "Leg.R", position: new(side * LegWide, Hip, 0))
    {
        Worn(FigureParts.Leg.Drawn(outfit.Shoes, outfit.Trousers), Tints.Second),
    };

    private static MeshRenderer Worn(MeshRenderer part, Tints coated)
    {
        part.Coated = coated;
        return part;
    }

    private static IEnumerable<SceneObject> Face(Outfit outfit)
    {
        var middle = new Vector3(0, HeadMiddle, 0);
        yield return new SceneObject("Face", middle) { FigureParts.Head.Drawn(outfit.Skin) };
        var eyes = middle + new Vector3(0, FigureParts.EyeHeight, 0);
        yield return new SceneObject("Eyes", eyes) { FigureParts.Eyes.Drawn() };
        yield return new SceneObject("Shut Eyes", eyes, scale: 0) { FigureParts.ShutEyes.Drawn() };
        var hair = outfit.Hair is { } style ? style.Drawn(outfit.HairColour) : null;
        if (hair != null) yield return new SceneObject("Hair", middle) { hair };
        var hat = new SceneObject("Hat", middle);
        if (outfit.Hat is { } worn) hat.Add(worn.Drawn(outfit.HatColour));
        yield return hat;
        yield return new SceneObject("Prop Slot", middle)
        {
            new HatRack { Hat = hat, Hair = hair, IsPlayers = ReferenceEquals(outfit, Outfit.Player) }
        };
    }
}
