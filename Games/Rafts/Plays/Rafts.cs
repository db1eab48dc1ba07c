namespace Quandrel.Playtest;

using Quandrel.Rafts;
using Quandrel.Rafts.Content;
using Quandrel.Runtime;

/// <summary>
/// Gathers wood, people and powder, sinks the rival who is nearest, and leaves by the arcade's own key. Whoever is sunk himself begins
/// again, as he would at home.
/// </summary>
public sealed class Rafts : Playthrough
{
    private const int MostTries = 6;

    public override async Task Play(Player player)
    {
        await ArcadeDoor.Enter(player, "Rafts", "Grab all that floats!");
        await player.Picture("rafts-1-start");
        var raft = Skipper.Raft;
        Player.Expect((5, 2, 1), (raft.Blocks.Count, raft.Crew.Count, raft.Cannons.Count), "Blocks, crew and cannons at the start");
        int tries = 1;
        while (!await Battle(player))
        {
            if (tries++ == MostTries) throw new PlayException($"Sunk {MostTries} times by the others");
            await player.Press("Begin Again", 20);
            await player.See("Grab all that floats!");
            await player.Rest(1);
        }

        Player.Note("Battles until one was won", tries);
        await ArcadeDoor.Leave(player);
    }

    /// <returns>Whether a rival has sunk before the player.</returns>
    private static async Task<bool> Battle(Player player)
    {
        var raft = Skipper.Raft;
        await Skipper.Gather(player, () => raft.Blocks.Count > 6, "two more blocks");
        await player.Picture("rafts-2-larger");
        await Skipper.Gather(player, () => raft.Cannons.Count > 2, "three cannons");
        await player.Picture("rafts-3-armed");
        if (raft.Dead) return false;
        float start = Clock.Time;
        Photograph(player).Forget();
        var prey = await Skipper.Hunt(player);
        if (prey == null) return false;
        Player.Note("Seconds to sink a rival", MathF.Round(Clock.Time - start));
        await player.Rest(.6);
        await player.Picture("rafts-5-sunk");
        await player.Rest(4);
        Player.Expect(true, prey.Transform.Position.Y < -3.9f, "Nothing is left above the water");
        return true;
    }

    /// <summary>The moment in which a raft breaks in two, if there is one while this battle lasts.</summary>
    private static async Task Photograph(Player player)
    {
        var rafts = Scenes.FindAll<Breaking>();
        int before = rafts.Sum(static raft => raft.Count);
        while (rafts.TrueForAll(static raft => raft != null) && rafts.Sum(static raft => raft.Count) == before) await Wait.NextFrame(player.End);
        if (rafts.Exists(static raft => raft == null)) return;
        await player.Rest(.12);
        await player.Picture("rafts-4-in-two");
    }
}
