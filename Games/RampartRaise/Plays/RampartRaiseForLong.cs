/*
 * Plays ten battles on each field and notes the length, the winner, the changes of lead and the
 * number of things in the scene. The battle opened after the tenth is left to itself, to see how
 * long an idle player lasts. Leads watches the forts during a battle through a frame callback.
 */
namespace Quandrel.Playtest;

using Quandrel.RampartRaise;
using Quandrel.Runtime;

/// <summary>
/// Battle after battle on both fields, for an hour: how long each takes, who wins, how often the lead changes, and what stays in memory.
/// </summary>
public sealed class RampartRaiseForLong : Playthrough
{
    private const int Battles = 10;

    public override async Task Play(Player player)
    {
        await player.Press("Accept all");
        foreach (string game in (string[])["Atoll Bastions", "Harbor Bastions"])
        {
            await player.PickGame(game);
            for (int i = 0; i < Battles; i++)
            {
                await player.Until(static () => Scenes.Find<RampartRaiseEngine>() != null && Sight.Find("Loading") is null, "a battle");
                await player.Rest(.5);
                float begun = Clock.Time;
                // Disposed at the end of each round, so its callback does not go on counting in
                // the next battle.
                using var leads = new Leads();
                await Bastion.Fight(player);
                bool hasWon = Bastion.Hero.Alive;
                string outcome = $"{(hasWon ? "won" : "lost")} after {Clock.Time - begun:0} s, the lead changed {leads.Changes} times";
                Player.Note($"{game} {i + 1}", $"{outcome}, {ArcadeDoor.CountThings()} things; {Bastion.Describe()}");
                await player.Press(hasWon ? "Next level" : "Try again", 30);
            }

            // Gives the battle just asked for time to show its loading screen; otherwise the next
            // wait could pass too early.
            await player.Rest(3);
            await player.Until(static () => Sight.Find("Loading") is null, "a battle");
            float idle = Clock.Time;
            await player.Until(static () => Bastion.Battle.HasEnded, "an end without the player", 900);
            Player.Note(game, $"who only stands there {(Bastion.Hero.Alive ? "wins" : "loses")} after {Clock.Time - idle:0} s");
            await player.Press("Leave");
            await player.See("Choose a game");
        }
    }

    /// <summary>Counts how often another side has the most blocks.</summary>
    private sealed class Leads : IDisposable
    {
        /// <summary>
        /// Kept so that the callback is taken off the same world it was put on.
        /// </summary>
        private readonly World world = World.Current;
        /// <summary>
        /// Below zero until some side has a block; the first leader is no change.
        /// </summary>
        private int leader = -1;

        public Leads() => world.On(FramePhase.Layout, Look);

        public int Changes { get; private set; }

        public void Dispose() => world.Off(FramePhase.Layout, Look);

        private void Look()
        {
            var engine = Scenes.Find<RampartRaiseEngine>();
            if (engine == null) return;
            // One sum per side, over all its forts; fort ids must lie between 0 and 4.
            var blocks = new int[5];
            foreach (var fort in engine.LevelForts) blocks[fort.Id] += fort.Blocks.Count;
            int most = Array.IndexOf(blocks, blocks.Max());
            // A tie leaves the lead where it is. If side 1 leads and the count becomes 4 to 4,
            // IndexOf names side 0, yet nothing changes until side 0 has 5.
            if (blocks[most] == 0 || most == leader || (leader >= 0 && blocks[leader] == blocks[most])) return;
            if (leader >= 0) Changes++;
            leader = most;
        }
    }
}
