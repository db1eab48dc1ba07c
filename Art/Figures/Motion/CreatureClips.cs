namespace Quandrel.Art;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>How creatures move. Gaits move the rig and the limbs, the mouth has a table of its own: who runs can eat.</summary>
public static class CreatureClips
{
    private static readonly string[] Limbs = ["Rig", "Arm.L", "Arm.R", "Leg.BL", "Leg.BR", "Eyes", "Shut Eyes"];

    /// <summary>Breathes, looks about, blinks.</summary>
    public static readonly Clip Idle = new Clip("Creature Idle", 3.6f, loops: true) { FadeIn = .12f }.Pose(Limbs, static (parts, t) =>
    {
        float breath = Rhythm.Wave(t, 1.8f);
        Stand(parts, 0, new(0, Rhythm.Wave(t, 3.6f) * 7, Rhythm.Wave(t, 3.6f, .25f) * 2),
            new(1 - breath * .012f, 1 + breath * .022f, 1 - breath * .012f));
        Wave(parts, breath * 8, breath * 8);
        Step(parts, 0, 0);
        Look(parts, Rhythm.Blink(t, 1.2f));
    });

    /// <summary>A waddle in a hurry: from one foot to the other, arms in the air.</summary>
    public static readonly Clip Run = new Clip("Creature Run", .34f, loops: true) { FadeIn = .08f }.Pose(Limbs, static (parts, t) =>
    {
        float swing = Rhythm.Wave(t, .34f), hop = MathF.Abs(swing), squash = (1 - hop) * .05f;
        Stand(parts, hop * .07f, new(7, swing * 6, swing * 7), new(1 + squash, 1 - squash + hop * .03f, 1 + squash));
        Wave(parts, 34 + swing * 26, 34 - swing * 26);
        Step(parts, swing * 46, -swing * 46);
        Look(parts, 1);
    });

    /// <summary>Sits down with a bump, its head in its neck, and stays there: one still sees its face.</summary>
    public static readonly Clip Faint = new Clip("Creature Faint", .9f) { FadeIn = .05f }.Pose(Limbs, static (parts, t) =>
    {
        float over = Rhythm.Rise(t, .05f, .45f), bounce = Rhythm.Rise(t, .45f, .55f) * (1 - Rhythm.Rise(t, .55f, .75f));
        Stand(parts, MathF.Sin(over * MathF.PI) * .30f + over * .04f + bounce * .06f, new(over * -38 + bounce * 10, 0, over * 9),
            new(1 + bounce * .05f, 1 - bounce * .05f, 1));
        Wave(parts, over * 60, over * 60);
        Step(parts, over * -24, over * -38);
        Look(parts, 1 - over * 2);
    });

    /// <summary>Jumps for joy.</summary>
    public static readonly Clip Cheer = new Clip("Creature Cheer", .7f, loops: true) { FadeIn = .1f }.Pose(Limbs, static (parts, t) =>
    {
        float hop = MathF.Abs(Rhythm.Wave(t, 1.4f)), squash = MathF.Max(0, .3f - hop) * .5f;
        Stand(parts, hop * .36f, new(-hop * 8, 0, Rhythm.Wave(t, .7f) * 5), new(1 + squash, 1 - squash + hop * .05f, 1 + squash));
        Wave(parts, 50 + hop * 40, 50 + hop * 40);
        Step(parts, hop * 20, hop * 30);
        Look(parts, hop > .5f ? 0 : 1);
    });

    private static readonly Clip Shut = new Clip("Creature Mouth", 1).Scale("Body", [(0, 1), (1, 1)]);

    /// <summary>One bite: wide open, snap, and the lump goes down.</summary>
    public static readonly Clip Chew = new Clip("Creature Chew", .26f)
        .Scale("Body", [(0, Vector3.One), (.22f, new(.95f, 1.12f, .97f)), (.5f, new(1.11f, .86f, 1.09f)),
            (.8f, new(.98f, 1.03f, .98f)), (1, Vector3.One)]);

    /// <summary>Switch "moving", triggers "Eat", "Die" and "Cheer".</summary>
    public static Animator Animator() => new(Gaits, Mouth);

    private static readonly StateTable Gaits = new StateTable().Add("Idle", Idle).Add("Run", Run).Add("Faint", Faint).Add("Cheer", Cheer)
        .Go("Idle", "Run", When.On("moving")).Go("Run", "Idle", When.Off("moving")).GoFromAny("Faint", When.Trigger("Die"))
        .GoFromAny("Cheer", When.Trigger("Cheer"));

    private static readonly StateTable Mouth = new StateTable().Add("Shut", Shut).AddTriggered("Eat", Chew, next: "Shut");

    private static void Stand(ReadOnlySpan<Transform> parts, float height, Vector3 angles, Vector3 size) =>
        (parts[0].LocalPosition, parts[0].LocalAngles, parts[0].LocalScale) = (new(0, height, 0), angles, size);

    private static void Wave(ReadOnlySpan<Transform> parts, float left, float right) =>
        (parts[1].LocalAngles, parts[2].LocalAngles) = (new(0, 0, -left), new(0, 0, right));

    private static void Step(ReadOnlySpan<Transform> parts, float left, float right) =>
        (parts[3].LocalAngles, parts[4].LocalAngles) = (new(left, -14, 0), new(right, 14, 0));

    /// <param name="open">Below 0 the eyes stay shut.</param>
    private static void Look(ReadOnlySpan<Transform> parts, float open)
    {
        bool isOpen = open > .1f;
        (parts[5].LocalScale, parts[6].LocalScale) = isOpen ? (new(1, open, 1), Vector3.Zero) : (Vector3.Zero, Vector3.One);
    }
}
