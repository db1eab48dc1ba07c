namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Those between the player and the nearest crew that has a quarrel with him.</summary>
internal sealed class WarningShots : WarningShots<RaftBehaviour, Cannon>
{
    /// <summary>Farther than they hit: these fall short anyway.</summary>
    private const float Reach = 8;

    private const float FromSwimmers = 1.9f;

    private readonly List<Cannon> guns = [];

    protected override (RaftBehaviour Player, RaftBehaviour Rival)? FindDuel()
    {
        if (Scenes.FindAll<Projectile>().Count > 0) return null;
        var rafts = Scenes.FindAll<RaftBehaviour>();
        var player = rafts.Find(static raft => raft.IsPlayerRaft);
        if (player == null || player.CurrentSize == 0) return null;
        var (rival, least) = ((RaftBehaviour?)null, Company.Rivalry);
        foreach (var raft in rafts)
        {
            float away = Vector2.Distance(raft.Position, player.Position);
            bool canFight = Company.IsManned(raft) && player.CannonCount + raft.CannonCount > 0;
            if (raft != player && away < least && canFight) (rival, least) = (raft, away);
        }

        return rival == null ? null : (player, rival);
    }

    protected override IReadOnlyList<Component> PlanksOf(RaftBehaviour raft) => raft.Pieces;

    /// <summary>A gun that has somebody in reach is charged for a shot that counts: one into the water would look like a miss.</summary>
    protected override IReadOnlyList<Cannon> GunsOf(RaftBehaviour raft)
    {
        guns.Clear();
        foreach (var gun in raft.Object.GetAllInChildren<Cannon>())
            if (gun.IsReady && !gun.CurrentTargetInReach.HasValue) guns.Add(gun);
        return guns;
    }

    protected override float ReachOf(Cannon gun) => Reach;

    protected override (SceneObject Ball, Vector3 Muzzle) Fire(Cannon gun, Vector3 goal) => CannonTemplates.FireBlank(gun, goal);

    protected override void Startle(RaftBehaviour raft, Vector3 goal, float seconds) => raft.Object.Require<Spirits>().Flinch(goal);

    protected override bool IsFree(Vector3 water) => !Scenes.FindAll<CharacterResourceBehaviour>()
        .Exists(one => !one.IsCollected && Vector3.Distance(one.Transform.Position, water) < FromSwimmers);
}
