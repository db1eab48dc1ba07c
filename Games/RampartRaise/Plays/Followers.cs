/*
 * Plays one whole night from the pencil to the tidy desk, then begins again and checks that the
 * crowd is back to its first size. Foreman does the tapping until a stage's condition holds; the
 * stages build on one another, since heavier things need the people won earlier. Pictures and
 * notes are taken between them.
 */
namespace Quandrel.Playtest;

using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>
/// A night at the desk: fifteen people become thirty, their house is finished, twenty carry the alarm clock away, and
/// nothing is left to do.
/// </summary>
public sealed class Followers : Playthrough
{
    public override async Task Play(Player player)
    {
        await ArcadeDoor.Enter(player, "Followers", "Tap the pencil!");
        await player.Picture("followers-1-desk");
        int first = Foreman.Crowd._followers.Count;
        await Foreman.Work(player, static () => Scenes.FindAll<Liftable>().Exists(static thing => thing.BeingLifted && !thing.ConstructionPart),
            "something on its way");
        await player.Picture("followers-2-carried");
        // Waits without tapping, so the newcomer must come from what is already under way.
        await player.Until(() => Foreman.Crowd._followers.Count > first, "somebody new");
        await player.Rest(.3);
        await player.Picture("followers-3-shredded");
        // The limit of 19 keeps the things for 20 and 22 people on the desk; otherwise Foreman,
        // who prefers the heaviest, could send them off before their pictures.
        await Foreman.Work(player, () => Foreman.Crowd._followers.Count >= first * 2, "twice as many people", most: 19);
        Player.Note("Seconds until the crowd has doubled", MathF.Round(Clock.Time));
        await player.Picture("followers-4-crowd");
        await Foreman.Work(player, static () => Scenes.Find<Construction>()!.IsComplete, "the house", most: 19);
        await player.Rest(.5);
        await player.Picture("followers-5-house");
        // Without a limit now, the heaviest thing that the free people can lift goes first.
        await Foreman.Work(player, static () => Scenes.FindAll<Liftable>().Exists(static thing => thing.BeingLifted && thing.LiftSlots.Count == 20),
            "twenty people below the clock");
        await player.Rest(1.5);
        await player.Picture("followers-6-clock");
        await Foreman.Work(player, static () => Scenes.FindAll<Liftable>().Exists(static thing => thing.BeingLifted && thing.LiftSlots.Count == 22),
            "twenty-two people below the teapot");
        await player.Rest(.5);
        await player.Picture("followers-7-largest");
        await Foreman.Work(player, static () => Sight.Find("All tidy!") is not null, "the end of the night");
        await player.Rest(1);
        await player.Picture("followers-8-tidy");
        Player.Note("People in the end", Foreman.Crowd._followers.Count);
        Player.Note("Seconds of the night", MathF.Round(Clock.Time));
        await player.See("Begin Again");
        await player.Press("Begin Again");
        await player.See("Tap the pencil!");
        // The new night must start with as many people as the first, none carried over.
        Player.Expect(first, Foreman.Crowd._followers.Count, "People at the next beginning");
        await ArcadeDoor.Leave(player);
    }
}
