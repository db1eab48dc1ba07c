namespace Quandrel.Playtest;

using Quandrel.Rafts;
using Quandrel.Rafts.Content;
using Quandrel.Runtime;

/// <summary>Gathers wood, people and powder, sinks the nearest rival, and leaves by the arcade's own key.</summary>
public sealed class Rafts : Playthrough
{
    public override async Task Play(Player player)
    {
        await ArcadeDoor.Enter(player, "Rafts", "Grab all that floats!");
        await player.Picture("rafts-1-start");
        var raft = Skipper.Raft;
        Player.Expect((5, 2, 1), (raft.Blocks.Count, raft.Crew.Count, raft.Cannons.Count), "Blocks, crew and cannons at the start");
        await Skipper.Gather(player, () => raft.Blocks.Count > 6, "two more blocks");
        await player.Picture("rafts-2-larger");
        await Skipper.Gather(player, () => raft.Cannons.Count > 2, "three cannons");
        await player.Picture("rafts-3-armed");
        var prey = Scenes.FindAll<Raft>().FindAll(static rival => rival.NPC && !rival.Dead).MinBy(static rival => rival.Blocks.Count)!;
        float start = Clock.Time;
        Photograph(player).Forget();
        await Skipper.Hunt(player, prey);
        Player.Note("Seconds to sink a rival", MathF.Round(Clock.Time - start));
        Player.Expect((true, false), (prey.Dead, raft.Dead), "The rival has sunk, and not the player");
        await player.Rest(.6);
        await player.Picture("rafts-5-sunk");
        await player.Rest(4);
        Player.Expect(true, prey.Transform.Position.Y < -3.9f, "Nothing is left above the water");
        await ArcadeDoor.Leave(player);
    }

    /// <summary>The moment in which a raft breaks in two.</summary>
    private static async Task Photograph(Player player)
    {
        var breaking = Scenes.FindAll<Breaking>();
        int before = breaking.Sum(static raft => raft.Count);
        await player.Until(() => breaking.Sum(static raft => raft == null ? 0 : raft.Count) > before, "a raft to break in two", 200);
        await player.Rest(.12);
        await player.Picture("rafts-4-in-two");
    }
}
