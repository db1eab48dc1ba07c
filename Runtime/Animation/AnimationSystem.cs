namespace Quandrel.Runtime;

/// <summary>Moves all animations once a frame, then delivers the events that they passed.</summary>
internal sealed class AnimationSystem : IWorldSystem
{
    private readonly ComponentList players = new(static (player, slot) => ((AnimationPlayer)player).Slot = slot);
    private readonly List<(AnimationPlayer Player, ClipEvent Event)> reached = [];
    private readonly HashSet<string> unknownNames = [];
    private World world = null!;
    private int next = int.MaxValue;        // the event to be delivered next, while they are

    public void Attach(World to)
    {
        world = to;
        world.On(FramePhase.Animators, Update);
    }

    public void Join(AnimationPlayer player) => players.Add(player);

    public void Leave(AnimationPlayer player)
    {
        if (player.Slot >= 0) players.Remove(player.Slot);
        // Who is switched off by an event hears no more of them; who was hidden by its own clip still hears how that ended.
        for (int i = next; i < reached.Count; i++)
            if (ReferenceEquals(reached[i].Player, player)) reached[i] = default;
    }

    public void Note(AnimationPlayer player, ClipEvent passed) => reached.Add((player, passed));

    /// <summary>Whether nobody has written this unknown name before.</summary>
    public bool IsNew(string unknownName) => unknownNames.Add(unknownName);

    private void Update()
    {
        players.Run<Advance>();
        for (next = 0; next < reached.Count;)
        {
            var (player, passed) = reached[next++];
            if (passed is null) continue;
            try { player.Deliver(passed); }
            catch (Exception error) { Log.Error(error, $"Event \"{passed.Name}\" of \"{player.Object.Path}\""); }
        }

        next = int.MaxValue;
        reached.Clear();
    }

    private readonly struct Advance : IStation
    {
        public static Hooks Hook => Hooks.Update;

        public static void Call(Component player) => ((AnimationPlayer)player).Advance(Clock.Delta * ((AnimationPlayer)player).Speed);
    }
}
