/*
 * Plays the desk for other playthroughs: Work taps one thing after another until the caller's
 * condition holds. Choose picks from what the crowd can lift at that moment, and Describe puts the
 * state of the desk into the message when patience runs out.
 */
namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>Taps whatever there are enough people for, the heaviest first.</summary>
internal static class Foreman
{
    private const float Pause = .4f, Patience = 240;

    public static FollowersEngine Crowd => FollowersEngine.Exists(out var crowd) ? crowd : throw new PlayException("Nobody is at the desk");

    /// <summary>Goes on until something has come of it.</summary>
    /// <param name="most">Leaves alone what takes more people.</param>
    public static async Task Work(Player player, Func<bool> isDone, string what, int most = int.MaxValue)
    {
        // The condition is tested before the deadline and before any tap, so nothing is touched if
        // it already holds.
        for (float end = Clock.Time + Patience; !isDone(); await player.Rest(Pause))
        {
            if (Clock.Time > end) throw new PlayException($"Waited too long for {what}: {Describe()}");
            // If nothing fits, the round passes without a tap and waits for people to come free.
            if (Choose(most) is { } thing) await Tap(player, thing);
        }
    }

    public static Task Tap(Player player, Liftable thing)
    {
        // Aims slightly above the model's position, as the camera shows it now.
        var pixel = Stage.Current.ScreenPoint(thing.Model.Position + new Vector3(0, .2f, 0));
        return player.Tap(new(pixel.X, pixel.Y));
    }

    public static string Describe() => $"{Crowd._followers.Count} people, {Crowd._availableFollowers.Count} free, "
        + $"{Scenes.Find<Construction>()!.Blocks.Count} blocks; {string.Join(", ", Scenes.FindAll<Liftable>().Select(Tell))}";

    private static string Tell(Liftable thing)
    {
        string state = thing.BeingLifted ? " on its way" : thing.IsCalledFor ? " waits" : "";
        return $"{thing.Object.Name} at {thing.Transform.Position:0.0} with {thing.Lifters.Count} of {thing.LiftSlots.Count}{state}";
    }

    private static Liftable? Choose(int most)
    {
        Liftable? best = null;
        foreach (var thing in Crowd.Liftables)
        {
            int people = thing.LiftSlots.Count;
            // With 12 free people and things for 3, 10 and 20, the one for 10 wins. Among equals
            // the first found stays.
            if (!thing.ConstructionPart && people <= most && people <= Crowd._availableFollowers.Count
                && (best == null || people > best.LiftSlots.Count)) best = thing;
        }

        return best;
    }
}
