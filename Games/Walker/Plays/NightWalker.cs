/*
 * Plays the walker for a test by holding the screen just long enough for each step. WalkTo repeats
 * Step until the hips reach a given z, and StepOn does so until one swing can reach the named
 * item. Step picks a length that misses dangerous items, and Swing turns that length into a hold
 * time. Positions are read afresh before each step, so Swing rests for the foot to settle before
 * it returns.
 */
namespace Quandrel.Playtest;

using Quandrel.Runtime;
using Quandrel.Walker;

/// <summary>Looks before he steps: the longest step that ends on free boards.</summary>
public static class NightWalker
{
    private const float Foot = .17f, Near = .06f, Shorter = .04f, Settling = .45f;

    private static WalkerCharacter Found => Scenes.Find<WalkerCharacter>() is var walker
        && walker != null ? walker : throw new PlayException($"Nobody walks here. On the screen: {Sight.Describe()}");

    public static async Task WalkTo(Player player, float z)
    {
        var walker = Found;
        while (walker._hips.Position.Z < z)
        {
            await Step(player, walker, static (item, _) => item._reaction is ReactionType.die or ReactionType.slip);
            Player.Expect(false, walker.IsDead, $"Lost at {walker._hips.Position.Z:0.0}");
        }
    }

    /// <summary>Walks on until he has put his foot on such a thing.</summary>
    public static async Task StepOn(Player player, string name)
    {
        var walker = Found;
        // Only his death ends the loop, so the name must belong to something that kills or trips
        // him; an exception follows if none lies ahead.
        while (!walker.IsDead)
        {
            var goal = Scenes.FindAll<StepableItem>().Find(item => item.Object.Name == name && item.Transform.Position.Z > walker._hips.Position.Z)
                ?? throw new PlayException($"No {name} ahead");
            float rest = goal.Transform.Position.Z - Ahead(walker);
            if (rest < walker._stepDistance) await Swing(player, walker, rest);
            else await Step(player, walker, static (item, _) => item._reaction is ReactionType.die or ReactionType.slip);
        }
    }

    private static float Ahead(WalkerCharacter walker) => MathF.Max(walker._leftFoot.Position.Z, walker._rightFoot.Position.Z);

    private static async Task Step(Player player, WalkerCharacter walker, Func<StepableItem, float, bool> isBad)
    {
        float from = Ahead(walker), step = walker._stepDistance;
        // Starts at the longest step and shortens it by .04 until the foot meets nothing bad.
        // Camera zones are passed over, since they do no harm. If no length is free, the last one,
        // at most .04, is taken all the same.
        while (step > Shorter && Scenes.FindAll<StepableItem>().Exists(item => item._zoneCamera == null && isBad(item, step)
            && Meets(item, from + step))) step -= Shorter;
        await Swing(player, walker, step);
    }

    private static bool Meets(StepableItem item, float z)
    {
        var (min, max) = item.Object.Require<BoxCollider>().Bounds;
        // The sole's box reaches .17 either way from a centre .06 ahead of the foot, and Near
        // widens both ends: for z = 10 it covers 9.83 to 10.29.
        return z + Foot + .06f + Near > min.Z && z - Foot + .06f - Near < max.Z;
    }

    /// <summary>The foot behind swings past the other one, by so much.</summary>
    private static async Task Swing(Player player, WalkerCharacter walker, float step)
    {
        float behind = MathF.Min(walker._leftFoot.Position.Z, walker._rightFoot.Position.Z), ahead = Ahead(walker),
        way = ahead + walker._stepDistance - behind;
        // A full swing lasts 1 / _stepSpeed, and a shorter one its share of the way. With feet at
        // 0 and .6, a _stepDistance of .8, a step of .4 and a speed of 1.25, that is 1 / 1.4 /
        // 1.25 ≈ .57 seconds.
        await player.Hold(Player.At(.5f, .4f), (ahead + step - behind) / way / walker._stepSpeed);
        await player.Rest(Settling);
    }
}
