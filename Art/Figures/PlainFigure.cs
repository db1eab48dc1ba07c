namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// A puppet for crowds: the joints of a <see cref="Figure"/>, so that every clip, hat slot and hand slot works, at a tenth of its
/// triangles. It does not blink.
/// </summary>
public static class PlainFigure
{
    /// <summary>
    /// Two open shells meet in the same ring, radius .265 at height .10, so trousers and shirt
    /// change colour there without a gap.
    /// </summary>
    public static readonly MeshRecipe Trunk = new("Plain Trunk", 140, () => new Shape(
        Kit.Lathe([(0, -.05f, 0), (.24f, -.05f, 0), (.265f, .10f, 0)], 10, null, 1).TintB(),
        Kit.Lathe([(.265f, .10f, 0), (.245f, .22f, 0), (.15f, .42f, 0)], 10, null, 1).TintA()).Occlude(.5f, .15f, ground: false));

    public static readonly MeshRecipe Head = new("Plain Head", 980, () =>
    {
        var half = HeadForm.Half;
        // Points of the unit ball below a slanting plane are lifted onto it: the hairline is at
        // .55 in front (z 1) and at -.35 behind (z -1). Scaling follows, since the plane is given
        // in units of the ball; the extra .03 keeps the hair outside the head.
        var hair = Kit.Ball(1, 2).Deform(p => new(p.X, MathF.Max(p.Y, .10f + p.Z * .45f), p.Z)).Scale(half.X + .03f, half.Y + .03f, half.Z + .03f);
        var head = new Shape(Kit.Ball(1, 3).Scale(half.X, half.Y, half.Z).TintA(), hair.At(0, 0, -.02f).TintB());
        // The glint's shift of .018 is not multiplied by side, so both eyes are lit from the same
        // direction.
        foreach (int side in FigureParts.Sides)
            head.Add(
                Kit.Button(.054f, .080f, .02f, 7).On(side * .16f, .02f).Paint(Palette.Ink),
                Kit.Button(.020f, .025f, .012f, 4).On(side * .16f + .018f, .055f, .018f).Paint(Palette.White).Glow(1),
                Kit.Button(.060f, .040f, .006f, 6).On(side * .235f, -.085f).Paint(Palette.Blush));
        Span<Vector3> smile = stackalloc Vector3[5];
        for (int i = 0; i < smile.Length; i++)
        {
            float x = (i - 2) / 2f;
            // The corners lie at y -.085, the middle at -.13.
            smile[i] = Face(x * .08f, -.085f - .045f * (1 - x * x));
        }

        // Face and On expect the head's centre at the origin, so it is raised only when all is in
        // place.
        return head.Add(Kit.Tube(smile, .016f, 3, cap: 1).Paint(Palette.Mouth)).At(0, Figure.HeadMiddle, 0).Occlude(.4f, .2f, ground: false);
    });

    public static readonly MeshRecipe Arm = new("Plain Arm", 60, () => Kit.Box(.14f, .36f, .15f, .045f, 1).At(0, -.33f, 0).TintA());

    public static readonly MeshRecipe Leg = new("Plain Leg", 60, () => Kit.Box(.18f, .30f, .23f, .05f, 1).At(0, -.27f, .02f).TintA());

    /// <param name="gear">What shows his trade: a runner's, an archer's, a guard's or a villager's things.</param>
    public static SceneObject Create(Outfit outfit, Gear gear, string name = "Figure")
    {
        var figure = Create(outfit, name);
        gear.PutOn(figure, outfit.Shirt);
        return figure;
    }

    public static SceneObject Create(Outfit outfit, string name = "Figure") => new(name)
    {
        new SceneObject("Rig")
        {
            // Trunk, arms and neck hang from the hips and follow their turns; the legs hang from
            // the rig and stay planted.
            new SceneObject("Hips", position: new(0, Figure.Hip, 0))
            {
                Worn(Trunk.Drawn(outfit.Shirt, outfit.Trousers), Tints.Both),
                Limb("Arm.L", Arm, outfit.Shirt, new(-Figure.ShoulderWide, Figure.Shoulder, 0), -17),
                Limb("Arm.R", Arm, outfit.Shirt, new(Figure.ShoulderWide, Figure.Shoulder, 0), 17),
                new SceneObject("Neck", position: new(0, Figure.Neck, 0))
                {
                    new SceneObject("Head", Vector3.Zero, angles: Figure.HeadTip)
                    {
                        Head.Drawn(outfit.Skin, outfit.HairColour), new SceneObject("Prop Slot", new Vector3(0, Figure.HeadMiddle, 0)),
                    },
                },
            },
            Limb("Leg.L", Leg, outfit.Trousers, new(-Figure.LegWide, Figure.Hip, 0), 0),
            Limb("Leg.R", Leg, outfit.Trousers, new(Figure.LegWide, Figure.Hip, 0), 0),
            new SceneObject("Load", Figure.Load),
        },
    };

    /// <summary>Where his round face is, so far aside and above its middle.</summary>
    private static Vector3 Face(float x, float y)
    {
        var half = HeadForm.Half;
        // Solves the ellipsoid's equation for the front z. The point must lie within the head's
        // outline, or the root is NaN.
        return new(x, y, half.Z * MathF.Sqrt(1 - x * x / (half.X * half.X) - y * y / (half.Y * half.Y)));
    }

    private static Shape On(this Shape part, float x, float y, float lift = 0)
    {
        var (place, half) = (Face(x, y), HeadForm.Half);
        // Dividing by the squared half sizes gives the ellipsoid's normal, which differs from the
        // direction of the point itself.
        var away = Vector3.Normalize(place / (half * half));
        // Pitch first, then yaw: this takes a part facing +z to the normal.
        return part.TurnX(-MathF.Asin(away.Y) * 180 / MathF.PI).TurnY(MathF.Atan2(away.X, away.Z) * 180 / MathF.PI)
            .At(place.X + away.X * lift, place.Y + away.Y * lift, place.Z + away.Z * lift);
    }

    private static SceneObject Limb(string name, MeshRecipe mesh, Rgba colour, Vector3 at, float off)
    {
        var limb = new SceneObject(name, at, new(0, 0, off)) { Worn(mesh.Drawn(colour), Tints.First) };
        // Arms are told from legs by the first letter, and the last one names the slot: Arm.L gets
        // Slot.L.
        if (name[0] == 'A') limb.Add(new SceneObject("Slot." + name[^1], new Vector3(0, -.29f, 0), new(90, 0, 0)));
        return limb;
    }

    private static MeshRenderer Worn(MeshRenderer part, Tints coated)
    {
        part.Coated = coated;
        return part;
    }
}
