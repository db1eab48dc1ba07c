namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The joints of a puppet while a clip moves them. Angles in degrees; sides are -1 (left) and 1.</summary>
internal readonly ref struct PuppetPose(ReadOnlySpan<Transform> parts)
{
    public static readonly string[] Parts = ["Rig", "Hips", "Head", "Arm.L", "Arm.R", "Leg.L", "Leg.R", "Load", "Eyes", "Shut Eyes"];

    /// <summary>Only what holds something, to be played over the legs of another clip.</summary>
    public static readonly string[] Arms = ["Arm.L", "Arm.R"];

    private readonly ReadOnlySpan<Transform> parts = parts;

    /// <summary>Moves and turns all of it about the feet.</summary>
    public void Rig(Vector3 place = default, Vector3 angles = default)
    {
        parts[0].LocalPosition = place;
        parts[0].LocalAngles = angles;
    }

    /// <summary>Raises and turns the upper body; a stretch above 1 makes it longer and thinner.</summary>
    public void Hips(float raise = 0, Vector3 angles = default, float stretch = 1)
    {
        parts[1].LocalPosition = new(0, Figure.Hip + raise, 0);
        parts[1].LocalAngles = angles;
        float wide = 1 - (stretch - 1) * .5f;
        parts[1].LocalScale = new(wide, stretch, wide);
    }

    public void Head(float nod = 0, float turn = 0, float tilt = 0) => parts[2].LocalAngles = Figure.HeadTip + new Vector3(nod, turn, tilt);

    /// <summary>Forward swing about the shoulder, and how far the arm stands off to its side.</summary>
    public void Arm(int side, float forward, float off = 17, float length = 1) => Arm(parts[side < 0 ? 3 : 4], side, forward, off, length);

    public void Leg(int side, float angle, float raise = 0, float forward = 0)
    {
        var leg = parts[side < 0 ? 5 : 6];
        leg.LocalPosition = new(side * Figure.LegWide, Figure.Hip + raise, forward);
        leg.LocalAngles = new(angle, 0, 0);
    }

    public void Load(float raise = 0, float sway = 0)
    {
        parts[7].LocalPosition = Figure.Load + new Vector3(0, raise, 0);
        parts[7].LocalAngles = new(0, 0, sway);
    }

    /// <summary>Moves the load once more, for instance from before the chest to over the head.</summary>
    public void Load(Vector3 further) => parts[7].LocalPosition += further;

    /// <summary>1 = open, 0 = shut, in the arcs of a laugh or of a dream.</summary>
    public void Eyes(float open, bool asleep = false) => Eyes(parts[8], parts[9], open, asleep);

    internal static void Eyes(Transform eyes, Transform shut, float open, bool asleep)
    {
        bool isShut = open < .35f;
        eyes.LocalScale = isShut ? Vector3.Zero : new(1, open, 1);
        shut.LocalScale = isShut ? Vector3.One : Vector3.Zero;
        shut.LocalAngles = new(0, 0, asleep ? 180 : 0);
    }

    internal static void Arm(Transform arm, int side, float forward, float off, float length)
    {
        arm.LocalAngles = new(-forward, 0, side * off);
        arm.LocalScale = new(1, length, 1);
    }
}
