/*
 * Builds pet clips for special gaits and gestures: Hop, Waddle, Flutter and Prance loop, while
 * Joy, RollOver and Pounce play once. Each clip is a formula that takes the joints and the time in
 * seconds and hands angles to Set, Head, Eyes, Tail, Wings and Leg. The formulas keep no state, so
 * a pose follows from the time alone. In the loops the curves meet at both ends, so a change of
 * length needs a change of the periods within.
 */
namespace Quandrel.Art;

using Quandrel.Runtime;
using static Quandrel.Art.Rhythm;

/// <content>Ways to get along that only some kinds have.</content>
public static partial class PetClips
{
    /// <summary>In leaps, ears first.</summary>
    public static readonly Clip Hop = Pet("Hop", .52f, true, static (parts, t) =>
    {
        // The sine falls to zero after four fifths of the clip and Max cuts off the rest: airborne
        // until .416 s, highest at .208 s, then on the ground until .52 s. Squash is gone once air
        // reaches .25, so the stretch runs from .88 on the ground to 1.06 at the top.
        float air = MathF.Max(0, MathF.Sin(t / .52f * MathF.PI * 1.25f)), squash = 1 - MathF.Min(1, air * 4);
        Set(parts, air * .26f, -11 * Wave(t, .52f), 1 + air * .06f - squash * .12f);
        Head(parts, -air * 10, 0, 0);
        Eyes(parts, 1);
        Tail(parts, 0, -air * 30);
        Wings(parts, 10 + air * 50);
        for (int leg = 0; leg < 4; leg++) Leg(parts, leg, air * (leg < 2 ? -42 : 56));
    });

    /// <summary>From foot to foot, as on ice.</summary>
    public static readonly Clip Waddle = Pet("Waddle", .56f, true, static (parts, t) =>
    {
        float sway = Wave(t, .56f);
        Set(parts, MathF.Abs(sway) * .03f, 4, 1, roll: sway * 13);
        Head(parts, 2, -sway * 8, -sway * 9);
        Eyes(parts, 1);
        Tail(parts, sway * 20, 0);
        Wings(parts, 26 + sway * 12);
        // Even legs are the left ones, so both legs of a side swing together. The quarter period
        // of shift has them upright when the sway is greatest, at .14 s.
        for (int leg = 0; leg < 4; leg++) Leg(parts, leg, (leg % 2 == 0 ? 1 : -1) * Wave(t, .56f, .25f) * 34);
    });

    /// <summary>Off the ground on busy wings.</summary>
    public static readonly Clip Flutter = Pet("Flutter", .9f, true, static (parts, t) =>
    {
        Set(parts, .34f + Wave(t, .9f) * .05f, 12, 1, roll: Wave(t, .9f, .25f) * 5);
        Head(parts, -8 + Wave(t, .9f) * 3, 0, 0);
        Eyes(parts, 1);
        Tail(parts, Wave(t, .45f) * 14, -12);
        // Five beats fit into .9 s, which closes the loop.
        Wings(parts, 30 + Wave(t, .18f) * 46);
        for (int leg = 0; leg < 4; leg++) Leg(parts, leg, 34 + Wave(t, .9f, leg * .2f) * 8);
    });

    /// <summary>One leap for joy.</summary>
    public static readonly Clip Joy = Pet("Joy", .6f, false, static (parts, t) =>
    {
        float hop = MathF.Sin(Rise(t, .08f, .52f) * MathF.PI), squash = 1 - MathF.Min(1, hop * 4);
        Set(parts, hop * .20f, -hop * 10, 1 + hop * .07f - squash * .09f);
        Head(parts, -hop * 12, 0, hop * 10);
        Eyes(parts, hop > .4f ? 0 : 1);
        Tail(parts, Wave(t, .2f) * 34, 8);
        Wings(parts, 24 + hop * 44);
        for (int leg = 0; leg < 4; leg++) Leg(parts, leg, hop * (leg < 2 ? -34 : 30));
    });

    /// <summary>Rolls onto its back, wriggles there with all paws in the air, and on round to its feet.</summary>
    public static readonly Clip RollOver = Pet("Roll Over", 1.7f, false, static (parts, t) =>
    {
        // Turned reaches .5 at .42 s, waits there until 1.2 s and gets to 1 at 1.56 s. Back is 0
        // on the feet and 1 at the half turn, so it fades the wriggling in and out.
        float turned = (Rise(t, .08f, .42f) + Rise(t, 1.2f, 1.56f)) / 2, back = (1 - MathF.Cos(turned * MathF.Tau)) / 2;
        // The rig turns about a point at foot level; without the lift of .48 the upturned body
        // would hang below the ground.
        Set(parts, back * .48f, back * -42, 1, roll: turned * 360 + Wave(t, .36f) * 12 * back);
        Head(parts, -back * 12, Wave(t, .36f) * 14 * back, 0);
        Eyes(parts, 1 - back);
        Tail(parts, Wave(t, .24f) * 30, 0);
        Wings(parts, back * 30);
        for (int leg = 0; leg < 4; leg++) Leg(parts, leg, back * ((leg < 2 ? -20 : 20) + Wave(t, .3f, leg * .25f) * 34));
    });

    /// <summary>Shrinks back, flies at somebody, and bounces off again; it lands at <see cref="PounceHits"/>.</summary>
    public static readonly Clip Pounce = Pet("Pounce", .95f, false, static (parts, t) =>
    {
        // At PounceHits the duck is over, there is 1 and so the pet is .62 ahead; it stays for .03
        // s and is home at .82 s.
        float duck = Rise(t, 0, .2f) * (1 - Rise(t, .22f, .3f)), there = Rise(t, .24f, PounceHits) * (1 - Rise(t, PounceHits + .03f, .82f));
        float flight = MathF.Sin(Rise(t, .22f, PounceHits + .06f) * MathF.PI), bounce = MathF.Sin(Rise(t, PounceHits + .06f, .82f) * MathF.PI);
        float hit = Rise(t, PounceHits - .03f, PounceHits) * (1 - Rise(t, PounceHits + .02f, PounceHits + .16f));
        Set(parts, flight * .34f + bounce * .2f - duck * .04f, duck * 12 - flight * 24 + bounce * 10, 1 - duck * .16f + flight * .12f - hit * .18f,
            forward: there * .62f - duck * .16f);
        Head(parts, duck * -10 + flight * 22, 0, 0);
        Eyes(parts, 1 - hit);
        Tail(parts, Wave(t, .2f) * 10 * duck, -flight * 34);
        Wings(parts, flight * 60);
        for (int leg = 0; leg < 4; leg++) Leg(parts, leg, flight * (leg < 2 ? -74 : 58) + bounce * (leg < 2 ? 26 : -20));
    });

    /// <summary>Seconds.</summary>
    public const float PounceHits = .44f;

    /// <summary>Knees up, nose up: everybody may look.</summary>
    public static readonly Clip Prance = Pet("Prance", .62f, true, static (parts, t) =>
    {
        float phase = t / .62f, bounce = MathF.Abs(Wave(t, .62f));
        Set(parts, bounce * .09f, -5, 1 + bounce * .03f);
        Head(parts, -12 + Wave(t, .31f) * 4, Wave(t, 1.24f) * 5, 0);
        Eyes(parts, 1);
        Tail(parts, Wave(t, .62f) * 20, -18);
        Wings(parts, 20);
        // A leg rests at 14 degrees for half the period and swings forward to -48 in the other
        // half, the diagonal pairs by turns.
        for (int leg = 0; leg < 4; leg++) Leg(parts, leg, MathF.Max(0, MathF.Sin((phase + (leg is 0 or 3 ? 0 : .5f)) * MathF.Tau)) * -62 + 14);
    });
}
