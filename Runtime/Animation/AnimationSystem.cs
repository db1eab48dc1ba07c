namespace Quandrel.Runtime;

/// <summary>Moves all animations once a frame, then delivers the events that they passed.</summary>
internal sealed class AnimationSystem : IWorldSystem
{
    private readonly ComponentList players = new(static (player, slot) => ((AnimationPlayer)player).Slot = slot);
    private readonly List<(AnimationPlayer Player, ClipEvent Event)> reached = [];
    private readonly HashSet<string> unknownNames = [];
    private World world = null!;

    public void Attach(World to)
    {
        world = to;
        world.On(FramePhase.Animators, Update);
    }

    public void Join(AnimationPlayer player) => players.Add(player);

    public void Leave(AnimationPlayer player)
    {
        if (player.Slot >= 0) players.Remove(player.Slot);
    }

    public void Note(AnimationPlayer player, ClipEvent passed) => reached.Add((player, passed));

    /// <summary>Whether nobody has written this unknown name before.</summary>
    public bool IsNew(string unknownName) => unknownNames.Add(unknownName);

    private void Update()
    {
        players.Run(static component =>
        {
            var player = (AnimationPlayer)component;
            try { player.Advance(Clock.Delta * player.Speed); }
            catch (Exception error) { Log.Error(error, $"The animation of \"{player.Object.Path}\""); }
        });

        for (int i = 0; i < reached.Count; i++)
        {
            var (player, passed) = reached[i];
            if (!player.IsRunning) continue;
            try { player.Deliver(passed); }
            catch (Exception error) { Log.Error(error, $"Event \"{passed.Name}\" of \"{player.Object.Path}\""); }
        }

        reached.Clear();
    }
}
