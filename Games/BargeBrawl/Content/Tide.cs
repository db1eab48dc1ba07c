namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Nobody rows for long over empty water: where no enemy is near, the tide carries the nearest thing that the player needs to where he sees it
/// before him. It is for him to fetch it.
/// </summary>
internal sealed class Tide : Component
{
    private const float Every = .5f, Quiet = 11, Far = 4.6f, Pace = 1.3f, UnseenPace = 4.5f, Seen = 9, Surface = .3f, FromShore = 1.6f;

    /// <summary>From the player; x counts from where the thing is already.</summary>
    private static readonly Vector2 Place = new(1.5f, 4.2f);

    private ResourceBehaviour? thing;
    private RaftBehaviour? player;
    private float next;

    /// <summary>How far it is to the next shore.</summary>
    public required Func<Vector2, float> Shore { get; init; }

    protected override void OnUpdate()
    {
        if (Clock.Time >= next) Choose();
        if (thing == null || player == null || thing.IsCollected || MathF.Abs(thing.Transform.Position.Y) > Surface) return;
        var here = Flat(thing);
        var goal = player.Position + Place * new Vector2(here.X < player.Position.X ? -1 : 1, 1);
        float away = Vector2.Distance(here, player.Position);
        if (away < Far) return;
        var step = (goal - here).Direction() * ((away > Seen ? UnseenPace : Pace) * Clock.Delta);
        if (Shore(here + step) < FromShore && Shore(here + step) < Shore(here)) return;
        thing.Transform.Position += new Vector3(step.X, 0, step.Y);
    }

    private void Choose()
    {
        next = Clock.Time + Every;
        var rafts = Scenes.FindAll<RaftBehaviour>();
        player = rafts.Find(static raft => raft.IsPlayerRaft);
        thing = null;
        if (player == null || player.CurrentSize == 0 || Scenes.Find<BargeBrawlMessageUIRoot>() != null) return;
        var here = player.Position;
        if (rafts.Exists(raft => !raft.IsPlayerRaft && raft.CurrentSize > 0 && Vector2.Distance(raft.Position, here) < Quiet)) return;
        var type = Scenes.Find<Rearming>() is not { } need ? ResourceType.Character
            : need.Wood != null ? ResourceType.Wood : need.Metal != null ? ResourceType.Metal : ResourceType.Character;
        float least = float.MaxValue;
        foreach (var one in Scenes.FindAll<ResourceBehaviour>())
        {
            float away = Vector2.Distance(Flat(one), here);
            if (one.Type == type && !one.IsCollected && one._collider.Enabled && away < least) (thing, least) = (one, away);
        }
    }

    private static Vector2 Flat(Component one) => new(one.Transform.Position.X, one.Transform.Position.Z);
}
